import { useEffect, useState } from "react";
import { ReportableButton } from "#components/button/reportable.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { int, looseText, model } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { myStore } from "../services/my_store.ts";

class Welfare extends model({ status: int.required }) {}
class Tourist extends model({ guid: looseText.required }) {}

/** On iPhones a guest may pay with an account of their phone's alone. */
async function mayRecharge() {
  if (await isLogin({ needLogin: false })) return true;
  if (device.isAndroid || !myStore.visitors?.isVisitorsLogIn) return isLogin();
  const { guid } = await hibridge.ask("/user/touristLogin", Tourist);
  return /^\d*[1-9]\d*$/.test(guid);
}

/** Leads to where coins are bought; with a present while the app gives one. */
export function RechargeButton() {
  const navigate = useNavigate();
  const [hasGift, setHasGift] = useState(false);
  const latest = useLatest();
  const check = async () => {
    try {
      await latest.load(
        () => hibridge.ask("/recharge/welfareStatus", Welfare),
        ({ status }) => setHasGift(status === 1),
      );
    } catch (error) {
      ZqLogger.debug(`no present with the coins: ${error}`);
      setHasGift(false);
    }
  };
  useForgetWithReader(() => setHasGift(false));
  useEffect(() => hibridge.addListener("login", () => void check()), []);
  const recharge = async () => {
    if (await mayRecharge().catch(() => false)) navigate("/recharge");
  };
  return (
    <VisibilityWrapper onVisible={() => void check()}>
      <ReportableButton
        data={new ReportableData({ element: "charge" })}
        mode="linear"
        size="sm"
        skin="primary"
        text="充值"
        width={ppx(68)}
        icon={hasGift && <ZqImage src="resources/imgs/icon_gift_recharge.webp" width={ppx(20)} height={ppx(20)} />}
        onTap={() => void recharge()}
      />
    </VisibilityWrapper>
  );
}
