import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { Page } from "#components/page/page.tsx";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { toastMessage } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useReader } from "#core/user/reader.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { closeCredit } from "./components/close_credit.tsx";
import { CreditReadBuy } from "./components/credit_read_buy.tsx";
import { CreditReadReceive } from "./components/credit_read_receive.tsx";
import css from "./credit_read.module.css";
import { CreditStore } from "./credit_store.ts";
import { offerOf } from "./services/api.ts";

/** The reader may not have the credit. */
const REFUSED = -45001;
/** So long the reason can be read before the page goes, in milliseconds. */
const READING = 800;

/** Reading first and paying later: what it gives and the way to it, or what the reader has of it. */
export const CreditReadScreen = () => <Credit key={useReader()} />;

const Credit = observer(function Credit() {
  const context = usePageContext();
  const [store] = useState(() => new CreditStore());
  const leave = () => context.isInFront && context.close();
  const load = async () => {
    try {
      await store.load();
    } catch (error) {
      const cause = error instanceof HttpError && error.cause;
      if (cause instanceof UnexpectCodeError && cause.code === REFUSED) {
        toastMessage(cause);
        void wait(READING).then(leave);
      }
      throw error;
    }
    if (!device.isAndroid && !store.hasContract) {
      Toast.show("仅限在安卓端查看或开通哦～");
      leave();
    }
    const { credit } = store;
    if (credit && !store.hasContract && credit.creditInfo.debtStatus !== 1 && !offerOf(credit))
      throw new Error("The service offers no credit.");
    return { items: [credit], isLast: true };
  };
  const { frame, items } = useScrollerList(load, { idOf: "none", isTimed: true });
  const { credit } = store;
  return (
    <Reportable data={new ReportableData({ page: "wechatcreditcard" })}>
      <div className={`${css.page} ${store.hasContract ? css.open : ""}`}>
        <Page
          backgroundColor="transparent"
          trailing={credit && <Menu store={store} reload={() => frame.controller.refresh()} />}
        >
          <Scroller {...frame} enablePullDown={false} enablePullUp={false}>
            <div className={css.body}>
              {items.length > 0 &&
                credit &&
                (store.hasContract ? (
                  <CreditReadReceive store={store} credit={credit} />
                ) : (
                  <CreditReadBuy store={store} credit={credit} />
                ))}
            </div>
          </Scroller>
        </Page>
      </div>
    </Reportable>
  );
});

const Menu = observer(function Menu({ store, reload }: { store: CreditStore; reload: () => Promise<unknown> }) {
  const context = usePageContext();
  const records = () => void Application.router.navigateTo(context, "/my/creditread/recordlist");
  const actions = [ActionMenu.createAction(records, "交易记录")];
  if (store.credit?.creditInfo.contractStatus === 1)
    actions.push(ActionMenu.createAction(() => void closeCredit(context, store, reload), "关闭先读后付"));
  return (
    <ActionMenu actions={actions} data={new ReportableData({ element: "setting" })}>
      <span className={css.more} role="img" aria-label="更多">
        <SvgIcon name="resources/icons/more.svg" width={ppx(20)} />
      </span>
    </ActionMenu>
  );
});
