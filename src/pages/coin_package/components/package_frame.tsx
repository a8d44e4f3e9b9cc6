import type { ReactNode } from "react";
import { ZqImage } from "#components/image/image.tsx";
import css from "./package_frame.module.css";

/** The package's card: the mascot looks over its top edge. */
export const PackageFrame = ({ children }: { children: ReactNode }) => (
  <section className={css.frame} aria-label="领币福利包">
    <div className={css.card}>{children}</div>
    <ZqImage className={css.band} src="resources/imgs/membership_title_bg2.png" fit="fill" />
    <ZqImage className={css.mascot} src="resources/imgs/membership_xiaoyou.png" />
    <ZqImage className={css.edge} src="resources/imgs/title_edge.png" fit="fill" />
    <ZqImage className={css.title} src="resources/imgs/membership_gift_text.png" />
    <ZqImage className={css.bow} src="resources/imgs/bow_tie.png" />
  </section>
);
