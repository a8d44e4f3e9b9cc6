import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { defaultOnError, NO_NETWORK } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { AWAITED } from "#core/pay/purchase.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { type Actor, isLogin, whoPays } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { memberApi } from "../services/api.ts";
import { membershipStore } from "../services/membership_store.ts";
import type { MemberPopWinModelData } from "../services/models/member_pop_win.ts";
import { OpenButton } from "./open_button.tsx";
import css from "./pop_win_sheet.module.css";
import { type PopWinPlace, PopWinSheet } from "./pop_win_sheet.tsx";
import { useBoughtElsewhere } from "./use_bought_elsewhere.ts";

const MONTH = { id: "com.velumarnew.month.first.800zqb", path: "/member/month/recharge" } as const;
const CONTRACT = {
  id: "com.velumarnew.continue.month.first.600.1500zqb",
  path: "/member/contract/month/recharge",
} as const;
/** So soon after one tap another is a mistake, in milliseconds. */
const PAUSE = 2000;

/** "small line|title" in its parts. */
function readTitle(text = "") {
  const [first = "", second] = text.split("|");
  return second === undefined ? { title: first } : { title: second, subtitle: first };
}

interface MembershipAutoSubscriptionCardProps {
  model: MemberPopWinModelData;
  place: PopWinPlace;
}

/** Sells the first month at once: with a contract that renews it, unless the reader unticks that. */
export const MembershipAutoSubscriptionCard = observer(function MembershipAutoSubscriptionCard(
  props: MembershipAutoSubscriptionCardProps,
) {
  const { model, place } = props;
  const { bookId, chapterId, inReader } = place;
  const context = usePageContext();
  const taps = useOneAtATime();
  const isBought = useBoughtElsewhere();
  const [autoRenew, setAutoRenew] = useState(true);
  const [last] = useState({ tap: 0 });

  // Before the reader taps: what they are now, to know later what they have bought, and what it costs.
  useEffect(() => {
    for (const load of [membershipStore.load(), membershipStore.loadProducts()])
      load.catch((error) => ZqLogger.error(`the membership's offer: ${error}`));
  }, []);

  const fail = () => void Modal.dialog(() => <MembershipFailed />, context, { closeButtonOffset: 10 });

  const openMember = async (payer: Actor) => {
    if (DioManager.isOffline) return Toast.show(NO_NETWORK);
    const { id, path } = autoRenew ? CONTRACT : MONTH;
    const product = await Loading.during(context, membershipStore.findProduct(id)).catch(() => undefined);
    if (!product) return fail();
    const end = await membershipStore.purchase.buy(
      payer,
      (signal) => hibridge.invoke(path, { productInfo: product.json }, signal),
      membershipStore.lookForMore(),
      fail,
    );
    if (end === "bought") context.close("bought");
    if (end === "awaited") Toast.show(AWAITED);
  };
  /** Somebody has logged in: what they are offered may be something else. */
  const askAgain = async () => {
    const { data } = await memberApi.getMemberPopWin();
    if (data.isMember === 1) context.close("already");
    else if (data.popWinType === 2) context.close(data);
  };
  const tap = async () => {
    const now = Date.now();
    if (taps.isRunning || last.tap + PAUSE > now) return Toast.show("正在处理，请稍后");
    last.tap = now;
    await taps.run(async () => {
      try {
        const payer = await whoPays({ fromPurchase: false });
        if (payer) await openMember(payer);
        else if (await isLogin({ needLogin: false })) await askAgain();
      } catch (error) {
        defaultOnError(error);
      }
      isBought.current = false; // what was bought here is not from elsewhere
    });
  };

  const { popWinImg, popWinAutoOpenMemberText, popWinOpenMemberText } = model;
  const data = { eventType: "E", page: "leadwindows", pageType: inReader ? "reader" : "bookstore" } as const;
  const chapter = { pageId: bookId, module: chapterId };
  return (
    // Its own purchase closes it itself.
    <VisibilityWrapper onRevisible={() => isBought.current && !taps.isRunning && context.close("bought")}>
      <PopWinSheet inReader={inReader}>
        <Reportable data={new ReportableData({ ...data, extend1: { issix: "1" } })} isVisibleReporter>
          <ZqImage src={popWinImg} width="100%" height={ppx(218)} />
          <button
            type="button"
            className={css.renewal}
            aria-pressed={autoRenew}
            onClick={() => setAutoRenew(!autoRenew)}
          >
            <SvgIcon
              name={`resources/icons/membership_${autoRenew ? "yes" : "contract_no"}.svg`}
              width={ppx(14)}
              height={ppx(14)}
            />
            到期后自动续费15/月，可随时取消。
          </button>
          <OpenButton
            data={new ReportableData({ ...chapter, element: "subscribechapter", elementId: autoRenew ? "1" : "0" })}
            {...readTitle(autoRenew ? popWinAutoOpenMemberText : popWinOpenMemberText)}
            onTap={() => void tap()}
          />
          <Reportable data={new ReportableData({ ...chapter, element: "details" })}>
            {(node) => (
              <button
                type="button"
                className={css.details}
                onClick={node.onTap(() => void Application.router.navigateTo(context, "/my/upgraded/membership"))}
              >
                连载书7天内更新章节需订阅，查看详情
                <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
              </button>
            )}
          </Reportable>
        </Reportable>
      </PopWinSheet>
    </VisibilityWrapper>
  );
});

function MembershipFailed() {
  const context = usePageContext();
  const goOn = () => {
    context.close();
    void Application.router.navigateTo(context, "/my/upgraded/membership");
  };
  return (
    <div className={css.failure}>
      <h2>开通失败</h2>
      <p>开通失败，请稍后重试</p>
      <Button mode="linear" skin="primary" text="继续开通会员" onTap={goOn} />
    </div>
  );
}
