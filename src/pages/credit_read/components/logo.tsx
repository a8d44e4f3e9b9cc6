import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "../credit_read.module.css";

/** Whose credit it is. */
export const Logo = () => (
  <p className={css.logo}>
    <ZqImage src="resources/imgs/zq_logo.png" width={ppx(16)} height={ppx(16)} />
    墨柚读书 · 先读后付
  </p>
);
