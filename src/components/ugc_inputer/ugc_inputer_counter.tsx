import { observer } from "mobx-react-lite";
import css from "./ugc_inputer.module.css";
import { useUgcInputer } from "./ugc_inputer.tsx";

export const UgcInputerCounter = observer(function UgcInputerCounter({ tip }: { tip?: string }) {
  const { length, maxLength } = useUgcInputer();
  const hasLimit = maxLength > 0;
  return (
    <div className={css.counter}>
      <span className={hasLimit && length > maxLength ? css.tooLong : undefined}>{length}</span>/
      {hasLimit ? maxLength : "--"}
      {tip && <span className={css.tip}>{tip}</span>}
    </div>
  );
});
