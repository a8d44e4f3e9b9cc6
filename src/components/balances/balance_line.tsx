import { Toast } from "#core/modal/toast.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { device } from "#platform/device.ts";
import css from "./balance_line.module.css";
import type { Balances } from "./balances.ts";

const APART = "iOS端+其他端，单笔购买不支持两端共用";

interface BalanceLineProps extends Balances {
  /** The balances hold gift coins too, which then pay like others. */
  withGifts?: boolean;
}

/** What the reader has: on iPhones both balances, with a mark that explains why there are two. */
export function BalanceLine({ iosWorthBalance, worthBalance, withGifts = false }: BalanceLineProps) {
  const shown = device.isAndroid ? [worthBalance] : [iosWorthBalance, worthBalance].filter((balance) => balance > 0);
  const coins = shown.length ? shown.map((balance) => `${balance}墨柚币`).join("+") : "0墨柚币";
  const isNoted = !withGifts && (device.isAndroid || shown.length === 1);
  return (
    <p className={css.line}>
      {`余额：${coins}${isNoted ? "(不含赠币)" : ""}`}
      {shown.length === 2 && (
        <button
          type="button"
          className={css.help}
          aria-label="余额说明"
          onClick={() => Toast.show(withGifts ? APART : `${APART}；赠币不可用`)}
        >
          <SvgIcon name="resources/icons/question_mark.svg" width={ppx(14)} />
        </button>
      )}
    </p>
  );
}
