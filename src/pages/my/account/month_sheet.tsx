import { ZqHeaderCloseButton } from "#components/header/header.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import css from "./month_sheet.module.css";

/** "2026-01" in words. */
export const nameOf = (month: string) => `${month.replace("-", "年")}月`;

/** Lets the reader choose one of the months; nothing when they leave it as it is. */
export const chooseMonth = (context: PageContext, months: readonly string[], chosen: string) =>
  Modal.bottomSheet<string>(
    ({ close }) => (
      <div className={css.sheet}>
        <div className={css.bar}>
          <ZqHeaderCloseButton onTap={() => close()} />
          <h2>切换月份</h2>
        </div>
        {months.map((month) => (
          <button
            key={month}
            type="button"
            className={css.month}
            aria-current={month === chosen}
            onClick={() => close(month)}
          >
            {nameOf(month)}
            {month === chosen && <SvgIcon name="resources/icons/account_confirm.svg" width={ppx(12)} />}
          </button>
        ))}
      </div>
    ),
    context,
    { label: "切换月份" },
  );
