import { COLOR_KEYS, GRADIENT_KEYS } from "#core/theme/data.ts";
import { Sample } from "../components/sample.tsx";
import css from "./colors.module.css";

export default function Colors() {
  return (
    <>
      <Sample>
        {COLOR_KEYS.map((key) => (
          <figure key={key} className={css.color}>
            <div style={{ background: `var(--${key})` }} />
            {key}
          </figure>
        ))}
      </Sample>
      <Sample>
        {GRADIENT_KEYS.map((key) => (
          <figure key={key} className={css.gradient}>
            <div style={{ background: `linear-gradient(to right, var(--${key}))` }} />
            {key}
          </figure>
        ))}
      </Sample>
    </>
  );
}
