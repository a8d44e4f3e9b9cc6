import { ACTIVITY_SITE } from "#core/http/addresses.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "../credit_read.module.css";
import { type CreditInfo, owes } from "../services/api.ts";
import { TouchLink } from "./touch_link.tsx";

interface AmountDueProps {
  credit: CreditInfo;
  /** What its details ask for, too. */
  channel?: string;
  /** The name by which taps on the help are reported. */
  helpElement?: string;
}

/** What the reader owes. */
export function AmountDue({ credit, channel = "", helpElement }: AmountDueProps) {
  const navigate = useNavigate();
  const { deductMoney = "", deductMsg, orderId } = credit;
  const [yuan, cents] = deductMoney.split(".");
  const url = `/my/creditread/orderdetail?orderId=${encodeURIComponent(orderId)}${channel}`;
  const data = new ReportableData({ pageType: "payed", element: "record", elementType: "payment" });
  return (
    <div className={css.due}>
      <Reportable data={data} isVisibleReporter>
        {(node) => (
          <button type="button" onClick={node.onTap(() => owes(credit) && navigate(url))}>
            应还: ¥<b>{yuan}</b>
            {cents && `.${cents}`}
          </button>
        )}
      </Reportable>
      <TouchLink text="如何还款" url={`${ACTIVITY_SITE}/mirt/20200528/index`} element={helpElement} />
      {deductMsg && <p>{deductMsg}</p>}
    </div>
  );
}

/** Each digit in a tile of its own. */
export const Digits = ({ value }: { value: number }) => (
  <span className={css.digits} role="img" aria-label={String(value)}>
    {[...String(value)].map((digit, i) => (
      <b key={i}>{digit}</b>
    ))}
  </span>
);
