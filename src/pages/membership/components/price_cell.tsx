import { useEffect, useRef } from "react";
import { TipsButton } from "#components/tips/tips_button.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { decimal } from "../services/store_products.ts";
import { type Tier, tipOf } from "../services/tiers.ts";
import css from "./price_cell.module.css";

interface PriceCellProps {
  tier: Tier;
  isSelected: boolean;
  onTap: () => void;
}

/** Yuan without needless zeros; sums such as 9.99 + 7 to the cent. */
const yuan = (amount: number) => String(Math.round(amount * 100) / 100);

/** So far an offer stands from the edge of their row, in pixels. */
const GAP = 8;

/** One offer: how long, for how much, and what it saves. */
export function PriceCell({ tier, isSelected, onTap }: PriceCellProps) {
  const { day, product, discount, isTrial, elementType } = tier;
  const price = product?.amount ?? 0;
  const shown = product ? yuan(price) : "--";
  const listPrice = product && yuan(price + discount);
  const cell = useRef<HTMLButtonElement>(null);
  const isNew = useRef(true);
  // What is chosen can be seen. The row moves no further than that: a second tap would choose the next offer.
  useEffect(() => {
    const row = cell.current?.parentElement;
    if (isSelected && row) {
      const { offsetLeft, offsetWidth } = cell.current!;
      const first = offsetLeft + offsetWidth + GAP - row.clientWidth;
      const left = Math.min(offsetLeft - GAP, Math.max(row.scrollLeft, first));
      row.scrollTo({ left, behavior: isNew.current ? "instant" : "smooth" });
    }
    isNew.current = false;
  }, [isSelected]);
  const data = { eventType: "E", element: "rechargegear", elementType, elementId: decimal(price) } as const;
  return (
    <Reportable data={new ReportableData(data)} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          ref={cell}
          className={`${css.cell} ${isSelected ? css.selected : ""}`}
          aria-pressed={isSelected}
          onClick={node.onTap(onTap)}
        >
          <span className={css.tip}>
            <TipsButton type={isSelected && !isTrial ? "normal" : "primary"} text={tipOf(tier)} />
          </span>
          <span className={css.day}>{day}</span>
          <span className={css.price} style={{ fontSize: ppx(Math.min(28, 126 / shown.length)) }}>
            <SvgIcon name="resources/icons/price_unit.svg" width={ppx(12)} height={ppx(14)} />
            {shown}
          </span>
          <s className={css.list}>{listPrice && listPrice !== "0" ? `¥${listPrice}` : "\u200b"}</s>
          <span>{isTrial ? "免费体验" : `节省${discount}元`}</span>
        </button>
      )}
    </Reportable>
  );
}
