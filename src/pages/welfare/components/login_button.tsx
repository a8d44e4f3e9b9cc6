import { isLogin } from "#core/user/user.ts";
import css from "./login_banner.module.css";
import { useRefreshCovered } from "./refresh.ts";

interface LoginButtonProps {
  text: string;
  /** Told before the log-in begins, which may never end. */
  onReport?: () => void;
}

/** Lets a guest log in, and shows them what they have then. */
export function LoginButton({ text, onReport }: LoginButtonProps) {
  const refresh = useRefreshCovered();
  const tap = async () => {
    onReport?.();
    if (await isLogin()) await refresh();
  };
  return (
    <button type="button" className={css.login} onClick={() => void tap()}>
      {text}
    </button>
  );
}
