import { observer } from "mobx-react-lite";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";
import { leaveFocus } from "./ugc_inputer_toolbar.tsx";
import { UgcInputerValidator } from "./ugc_inputer_validator.ts";

interface UgcInputerSubmitterProps {
  label: string;
  validators: Parameters<typeof UgcInputerValidator.testAll>[1];
  /** Publishes. Until it has, a further tap does nothing. */
  onSubmit: (text: string) => unknown;
}

/** Publishes the text, or tells what is wrong with it. */
export const UgcInputerSubmitter = observer(function UgcInputerSubmitter(props: UgcInputerSubmitterProps) {
  const { label, validators, onSubmit } = props;
  const inputer = useUgcInputer();
  const context = usePageContext();
  const taps = useOneAtATime();
  const submit = async () => {
    const { text } = inputer.draft.catchUp();
    if (!inputer.length && !inputer.allowEmpty) return inputer.draft.change({ text: "" });
    if (UgcInputerValidator.testAll(inputer, validators, context)) await onSubmit(text);
  };
  const isReady = !taps.isRunning && UgcInputerValidator.testAll(inputer, validators);
  return (
    <button
      type="button"
      onClick={() => void taps.run(submit)}
      onMouseDown={leaveFocus}
      className={`${css.submitter} ${isReady ? css.ready : ""}`}
    >
      {label}
    </button>
  );
});
