import type { ReactElement } from "react";
import css from "./list_heading.module.css";

/** Gives the heading of a long list the height of its books, which sets it apart from the sections above. */
export const asTallAsBooks = (heading: ReactElement) => <div className={css.heading}>{heading}</div>;
