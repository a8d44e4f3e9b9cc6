/*
 * Draws the package in two states from the info it is handed. A running one gets the framed card
 * with today's coins and a line on renewal; one that has run out gets a plain cell whose title
 * depends on whether any days in a row are left to keep. Both leave the numbers to Figures. The
 * renewal line leads to the contract's dialogs where a contract exists, and otherwise to the
 * calendar reminder.
 */
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { PackageInfo } from "../services/api.ts";
import { Figures } from "./figures.tsx";
import { manageContract } from "./manage_contract.tsx";
import { PackageFrame } from "./package_frame.tsx";
import css from "./receive_card.module.css";
import { remindOfRenewal } from "./remind_of_renewal.tsx";

/** What the running package brings, and what becomes of it at its end. */
export function ReceiveCard({ info }: { info: PackageInfo }) {
  const context = usePageContext();
  // Both ways of the renewal line go through this one guard. It gets the promise of the whole
  // conversation, so a second tap doesn't open another dialog over the first.
  const taps = useOneAtATime();
  const { memberInfo, statusInfo, todayExtraAmount, todayExtraAmountForAuto } = info;
  // Coins a day that a contract adds: 15 with it and 10 without it make 5.
  const gain = todayExtraAmountForAuto - todayExtraAmount;
  return (
    <PackageFrame>
      <Figures title={`今日已得${statusInfo.todayAmount}币`} status={statusInfo} isRunning />
      <div className={css.renewal}>
        {memberInfo.contractStatus === 1 ? (
          <button type="button" onClick={() => void taps.run(() => manageContract(context, info))}>
            <SvgIcon name="resources/icons/membership_renew_switch.svg" width={ppx(14)} height={ppx(12)} />
            管理自动续费（开启期间每日多得{gain}币）
          </button>
        ) : (
          <>
            开启自动续费每日多领{gain}币
            <button
              type="button"
              className={css.link}
              onClick={() => void taps.run(() => remindOfRenewal(context, statusInfo))}
            >
              如何开启自动续费
            </button>
          </>
        )}
      </div>
    </PackageFrame>
  );
}

/** What a package has brought that has run out, and what would be kept by renewing it. */
export const ReceiveCardCell = ({ info: { statusInfo } }: { info: PackageInfo }) => (
  <section className={css.cell}>
    <Figures
      title={statusInfo.duration === 0 ? "续费开启福利" : "现在续费，保留领币等级"}
      status={statusInfo}
      isRunning={false}
    />
  </section>
);
