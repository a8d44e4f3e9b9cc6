import { useRef } from "react";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { type Actor, whoPays } from "#core/user/user.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { DecorationKind, Price } from "../services/decorations.ts";
import { buy } from "../services/purchase.ts";
import { type Act, reportOf } from "../services/reports.ts";
import { wardrobe } from "../services/wardrobe.ts";
import { BuyDialog } from "./buy_dialog.tsx";

interface ForSale {
  id?: string;
  priceList: readonly Price[];
}

/** The ways by which readers come to have an item. `onBought` is told when it is theirs. */
export function useSale(kind: DecorationKind, item: ForSale, onBought: () => void) {
  const context = usePageContext();
  const node = useReportable();
  const opening = useOneAtATime();
  const isAway = useRef(false);

  const report = (act: Act) => node?.child(reportOf(kind, act, item.id)).reportTap();
  const leaveFor = (url: string) => {
    isAway.current = true;
    void Application.router.navigateTo(context, url);
  };

  async function pay(payer: Actor, price: Price, close: () => void) {
    const payment = await buy(payer, kind, item.id, price);
    if (!payment) return;
    wardrobe.doubt(); // what it costs, what they have left to pay with, and for how long it is theirs
    if (payment.outcome === "refused") return Toast.show(payment.reason || "购买失败，请稍后再试");
    close();
    if (payment.outcome === "paid") {
      wardrobe.own(kind, item.id);
      onBought();
    } else Toast.show("还没有收到购买结果，请稍后在“我的装扮”中查看", { line: 2, delay: 6 });
  }

  const openSheet = async () => {
    const payer = await whoPays();
    if (!payer || !context.isInFront) return;
    wardrobe.doubtStill();
    const dialog = ({ close }: { close: () => void }) => (
      <BuyDialog
        kind={kind}
        item={item}
        onBuy={(price) => {
          void pay(payer, price, close);
          report("pay");
        }}
        onRecharge={() => {
          if (kind === "theme" || kind === "background") close();
          leaveFor("/recharge");
          report("recharge");
        }}
      />
    );
    await Modal.bottomSheet(dialog, context, { label: "购买" });
  };

  return {
    leaveFor,
    /** For when the button is seen again: lists load anew what the reader may have got elsewhere. */
    comeBack() {
      if (isAway.current) wardrobe.doubt();
      isAway.current = false;
    },
    sell: () => void opening.run(openSheet),
  };
}
