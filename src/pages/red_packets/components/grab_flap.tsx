import css from "./grab_flap.module.css";

/** The flap of a red packet that can still be grabbed. The whole row takes the tap. */
export const GrabFlap = () => (
  <span className={css.flap}>
    <span className={css.button}>抢</span>
  </span>
);
