import { useMemo, useRef } from "react";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Modal } from "#core/modal/modal.tsx";
import { useBought } from "#core/pay/use_sale.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoPays } from "#core/user/user.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { DecorationKind, Price } from "../services/decorations.ts";
import { type Act, reportOf } from "../services/reports.ts";
import { saleOf } from "../services/sale.ts";
import { wardrobe } from "../services/wardrobe.ts";
import { BuyDialog } from "./buy_dialog.tsx";

interface ForSale {
  id?: string;
  priceList: readonly Price[];
}

/** The ways by which readers come to have an item. `onBought` is told when it is theirs, and gives true where it says so. */
export function useShop(kind: DecorationKind, item: ForSale, onBought: () => boolean) {
  const context = usePageContext();
  const navigate = useNavigate();
  const node = useReportable();
  const opening = useOneAtATime();
  const isAway = useRef(false);
  const sale = useMemo(() => saleOf(kind, item.id), [kind, item.id]);
  useBought(sale, () => context.isInSight && onBought()); // a covered page may offer the same

  const report = (act: Act) => node?.child(reportOf(kind, act, item.id)).reportTap();
  const leaveFor = (url: string) => {
    isAway.current = true;
    navigate(url);
  };

  const openSheet = async () => {
    if (!(await whoPays()) || !context.isInFront) return;
    wardrobe.retry();
    const dialog = ({ close }: { close: () => void }) => (
      <BuyDialog
        kind={kind}
        item={item}
        sale={sale}
        onBuy={() => report("pay")}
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
      if (isAway.current) wardrobe.invalidate();
      isAway.current = false;
    },
    sell: () => void opening.run(openSheet),
  };
}
