import { asset } from "#core/asset.ts";
import css from "./loading.module.css";

export const LoadingBody = () => (
  <div className={css.body}>
    <img className={css.picture} src={asset("resources/imgs/scroller-loading.webp")} alt="加载中" />
  </div>
);
