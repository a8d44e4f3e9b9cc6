import { asset } from "#core/asset.ts";
import css from "./toast.module.css";

interface ToastTypeProps {
  message: string;
  icon?: string;
  line?: number;
}

/** The standard toast: a text, or a text under a picture. Touches go through it. */
export function ToastType({ message, icon, line }: ToastTypeProps) {
  if (icon) {
    return (
      <div className={css.result}>
        <img className={css.icon} src={asset(icon)} alt="" />
        <div className={css.message}>{message}</div>
      </div>
    );
  }
  return (
    <div className={css.text}>
      <div className={`${css.message} ${line ? css.cut : ""}`} style={{ WebkitLineClamp: line }}>
        {message}
      </div>
    </div>
  );
}
