import { observer } from "mobx-react-lite";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import css from "./submit_button.module.css";

interface SubmitButtonProps {
  isReady: boolean;
  /** Until it has ended, the button is off: the service may take a minute. */
  submit: () => Promise<unknown>;
}

/** Sends a form from its header. While something is missing it only looks off: a tap says what. */
export const SubmitButton = observer(function SubmitButton({ isReady, submit }: SubmitButtonProps) {
  const taps = useOneAtATime();
  return (
    <button
      type="button"
      className={`${css.submit} ${isReady && !taps.isRunning ? css.ready : ""}`}
      onClick={() => void taps.run(submit)}
    >
      提交
    </button>
  );
});
