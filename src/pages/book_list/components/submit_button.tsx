import css from "./submit_button.module.css";

/** Sends a form from its header. While something is missing it only looks so: a tap says what. */
export const SubmitButton = ({ isReady, onTap }: { isReady: boolean; onTap: () => void }) => (
  <button type="button" className={`${css.submit} ${isReady ? css.ready : ""}`} onClick={onTap}>
    提交
  </button>
);
