import { asset } from "#core/asset.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { isLogin } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./login_button.module.css";

/** Lets a visitor log in. The shelf follows the log-in by itself. */
export const LoginButton = ({ isEmpty }: { isEmpty: boolean }) => (
  <Reportable data={new ReportableData({ element: "signinenter", pageId: isEmpty ? "0" : "1" })} isVisibleReporter>
    {(node) => (
      <button type="button" className={css.button} onClick={node.onTap(() => isLogin())}>
        <img src={asset("resources/imgs/login_button_bookshelf.png")} alt="" />
        <span>立即登录</span>
      </button>
    )}
  </Reportable>
);
