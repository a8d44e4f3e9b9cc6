import { observer } from "mobx-react-lite";
import { ThrottleGestureDetector } from "#components/gesture/throttle_gesture_detector.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";
import { UgcInputerValidator } from "./ugc_inputer_validator.ts";

interface UgcInputerSubmiterProps {
  label: string;
  validators: Parameters<typeof UgcInputerValidator.testAll>[1];
  onSubmit: (text: string) => void;
}

/** Publishes the text, or tells what is wrong with it. */
export const UgcInputerSubmiter = observer(function UgcInputerSubmiter(props: UgcInputerSubmiterProps) {
  const { label, validators, onSubmit } = props;
  const inputer = useUgcInputer();
  const context = usePageContext();
  const submit = () => {
    if (!inputer.length && !inputer.allowEmpty) inputer.setText("");
    else if (UgcInputerValidator.testAll(inputer, validators, context)) onSubmit(inputer.text);
  };
  const isReady = UgcInputerValidator.testAll(inputer, validators);
  return (
    <ThrottleGestureDetector
      milliseconds={500}
      onTap={submit}
      className={`${css.submiter} ${isReady ? css.ready : ""}`}
    >
      {label}
    </ThrottleGestureDetector>
  );
});
