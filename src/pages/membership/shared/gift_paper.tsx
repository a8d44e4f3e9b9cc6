import type { ReactNode } from "react";
import css from "./gift_paper.module.css";

/** A card in the paper of a present, under its ribbon. */
export const GiftPaper = ({ children }: { children: ReactNode }) => <div className={css.paper}>{children}</div>;
