import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { Page } from "#components/page/page.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { device } from "#platform/device.ts";
import css from "./about_screen.module.css";
import { Upgrade } from "./components/upgrade.tsx";
import { policyBadge } from "./services/policy_badge.ts";

/** What this app is, whose it is, and what readers agree to. */
export default observer(function AboutScreen() {
  const navigate = useNavigate();
  // Returns a handler instead of navigating at once; otherwise the page would leave for both links
  // while it renders.
  const open = (url: string) => () => navigate(url);
  return (
    <Page title="关于墨柚读书">
      <div className={css.page}>
        <ZqImage src="resources/imgs/zq_logo.png" width={ppx(80)} height={ppx(80)} />
        <p className={css.name}>墨柚读书 {device.appVersion}</p>
        <p className={css.links}>
          <button type="button" onClick={open("/userAgreement")}>
            《澄枫用户服务协议》
          </button>
          <button type="button" onClick={open("/privacyPolicy")}>
            《隐私政策》
            {policyBadge.isSet && <span className={css.dot} />}
          </button>
        </p>
        <p className={css.notice}>澄枫文化科技有限公司 版权所有</p>
        <p className={css.notice}>Copyright © 2014-{new Date().getFullYear()} Kostra. All Rights Reserved.</p>
        <p className={css.notice}>软件许可服务协议</p>
        <div className={css.bottom}>{device.isAndroid && <Upgrade />}</div>
      </div>
    </Page>
  );
});
