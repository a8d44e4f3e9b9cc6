import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { Page } from "#components/page/page.tsx";
import { EmptyWidget, Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { toastMessage } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { payments } from "#core/pay/payments.ts";
import { useBought } from "#core/pay/use_sale.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { closeCredit } from "./components/close_credit.tsx";
import { CreditReadBuy } from "./components/credit_read_buy.tsx";
import { CreditReadReceive } from "./components/credit_read_receive.tsx";
import { Logo } from "./components/logo.tsx";
import css from "./credit_read.module.css";
import { type CreditRead, offerOf } from "./services/api.ts";
import { creditContract, creditStore } from "./services/credit_store.ts";

/** The reader may not have the credit. */
const REFUSED = -45001;
/** So long the reason can be read before the page goes, in milliseconds. */
const READING = 800;

/** Who owes money sees how much, also where no contract is offered. */
const hasOffer = (credit: CreditRead) => credit.creditInfo.debtStatus === 1 || !!offerOf(credit);

/** Reading first and paying later: what it gives and the way to it, or what the reader has of it. */
const CreditReadScreen = observer(function CreditReadScreen() {
  const context = usePageContext();
  const [isAgreed, setAgreed] = useState(true);
  const leave = () => context.isInFront && context.close();
  const load = async () => {
    try {
      await creditStore.load();
    } catch (error) {
      const cause = error instanceof HttpError && error.cause;
      if (cause instanceof UnexpectCodeError && cause.code === REFUSED && context.isInFront) {
        toastMessage(cause);
        void wait(READING).then(leave);
      }
      throw error;
    }
    const { credit, hasContract } = creditStore;
    if (!credit || hasContract) return;
    if (!device.isAndroid && context.isInFront) {
      Toast.show("仅限在安卓端查看或开通哦～");
      context.close();
    }
    if (!hasOffer(credit)) throw new Error("The service offers no credit.");
  };
  const { frame, reload } = useRecord(load, { isTimed: true });
  useBought(creditContract, () => {
    if (!context.isInFront || !creditStore.credit) return;
    const coins = offerOf(creditStore.credit)?.product.ktAmount;
    const data = new ReportableData({ eventType: "P", page: "wechatcreditcardsucceed" });
    Toast.showReportable(`开通成功，${coins ?? ""}墨柚币已到账`, data);
    return true;
  });
  const [old] = useState(() => creditStore.credit); // what the last visit has left, which may no longer hold
  const known = frame.isEmpty && creditStore.credit === old ? undefined : creditStore.credit;
  const hasContract = !!known && creditStore.hasContract;
  const isOpening = !!payments.standingOf(creditContract); // its button looks after it
  const credit = known && (hasContract || isOpening || hasOffer(known)) ? known : undefined;
  return (
    <Reportable data={new ReportableData({ page: "wechatcreditcard" })}>
      <div className={`${css.page} ${hasContract ? "" : css.forSale}`}>
        <Page color="transparent" trailing={known && <Menu reload={reload} />}>
          <Scroller {...frame} isEmpty={frame.isEmpty || !credit} empty={<EmptyWidget />} enablePullDown={false}>
            <div className={css.body}>
              {credit && hasContract && <CreditReadReceive credit={credit} />}
              {credit && !hasContract && device.isAndroid && (
                <CreditReadBuy credit={credit} isAgreed={isAgreed} onAgree={setAgreed} />
              )}
            </div>
          </Scroller>
          {hasContract && (
            <div className={css.foot}>
              <Logo />
            </div>
          )}
        </Page>
      </div>
    </Reportable>
  );
});
export default own(CreditReadScreen);

const Menu = observer(function Menu({ reload }: { reload: () => Promise<unknown> }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const records = () => navigate("/my/creditread/recordlist");
  const row = (data: ReportableData, onTap: () => void, label: string) => (
    <Reportable data={data}>{(node) => ActionMenu.createAction(node.onTap(onTap), label)}</Reportable>
  );
  const actions = [row(new ReportableData({ element: "record" }), records, "交易记录")];
  if (creditStore.credit?.creditInfo.contractStatus === 1) {
    const data = new ReportableData({ pageType: "payed", element: "close" });
    actions.push(row(data, () => void closeCredit(context, reload), "关闭先读后付"));
  }
  return (
    <ActionMenu actions={actions} data={new ReportableData({ element: "setting" })}>
      <span className={css.more} role="img" aria-label="更多">
        <SvgIcon name="resources/icons/more.svg" width={ppx(18)} height={ppx(4)} />
      </span>
    </ActionMenu>
  );
});
