/*
 * The ready-made nodes for a progress row: the same dot, with an extra class when reached.
 */
import css from "./node_progress.module.css";

export const NodeProgressDefaultNodePrimary = () => <span className={`${css.dot} ${css.reached}`} />;

export const NodeProgressDefaultNodeGray = () => <span className={css.dot} />;
