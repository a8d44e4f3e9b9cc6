import { asset } from "#core/asset.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import css from "./zq_footer.module.css";

/** Only tells; the footer around it takes the tap. */
export function FooterFailed() {
  return (
    <span className={css.failed}>
      <img src={asset("resources/imgs/scroller-footer-refresh.png")} alt="" />
      {DioManager.isOffline ? "网络异常，请检查网络设置" : "出错了，请点击重试"}
    </span>
  );
}
