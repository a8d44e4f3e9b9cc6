/*
 * Shows the reader's coin package. The screen loads it into the shared `packageStore`, from which
 * `Cards` reads `info` and `offer` directly, so no package data is passed down. Once the load is
 * done, the coins of the day are asked for in the background. The package's status then decides
 * between an offer with its terms and a card for receiving. Whether the terms are agreed to is
 * held in the screen and handed to both the buy card and the tick beside the terms.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { FadingPage } from "#components/page/fading_page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import { EmptyWidget, Scroller, type ScrollerLoad, useRecord } from "#components/scroller/scroller.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { HelpCenter } from "#core/help_center.ts";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { toastMessage } from "#core/http/on_error.ts";
import { useBought } from "#core/pay/use_sale.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { whenReaderLeaves } from "#core/user/reader.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { BuyCard } from "./components/buy_card.tsx";
import { showBought } from "./components/buy_package.tsx";
import { LevelCard } from "./components/level_card.tsx";
import { ReceiveCard, ReceiveCardCell } from "./components/receive_card.tsx";
import { coinPackage, packageStore } from "./services/package_store.ts";
import css from "./welfare_membership_screen.module.css";

/** The package is not for this reader. */
const NOT_FOR_THEM = -45001;
/** So long they have to read why, in milliseconds. */
const READING = 800;
/**
 * Both statuses put the buy card on the page. They differ in that 2 keeps a `ReceiveCardCell`
 * below the offer as well.
 */
const [NEVER_BOUGHT, LAPSED] = [0, 2];

/**
 * Acts on a single refusal: an `HttpError` whose cause is an `UnexpectCodeError` with the code
 * -45001, while the page is in front. Other errors return here without a toast, and the caller
 * throws them on regardless.
 */
async function leaveIfRefused(context: PageContext, error: unknown) {
  const cause = error instanceof HttpError ? error.cause : undefined;
  if (!(cause instanceof UnexpectCodeError) || cause.code !== NOT_FOR_THEM || !context.isInFront) return;
  toastMessage(cause);
  await wait(READING);
  // Asked a second time because the reader may have moved on during the 800 ms.
  if (context.isInFront) context.close();
}

/** The coin package: what the reader has of it, or what it costs. */
export default observer(function WelfareMembershipScreen() {
  const context = usePageContext();
  const navigate = useNavigate();
  const fade = useFade(0, 80);
  const [isAgreed, setAgreed] = useState(true); // stays over a log-in
  useEffect(() => {
    // Runs at mount and is also handed to `whenReaderLeaves`, so that a choice about renewal made
    // by one reader does not stand for the next. What `whenReaderLeaves` returns serves as the
    // effect's cleanup.
    const begin = () => packageStore.set({ autoRenew: true });
    begin();
    BIReport.report("benefitpackage", "P");
    return whenReaderLeaves(begin);
  }, []);
  useBought(coinPackage, () => showBought(context));
  const load = async ({ signal }: ScrollerLoad) => {
    try {
      await packageStore.load();
    } catch (error) {
      // Not awaited: the error has to reach the scroller now, not after the toast has been read.
      void leaveIfRefused(context, error);
      throw error;
    }
    // Neither awaited nor allowed to fail the load: the package can be shown without these coins,
    // so a refusal is just logged. A load that was aborted meanwhile does not ask for them.
    if (!signal.aborted) packageStore.receive().catch((error) => ZqLogger.error(`no coins of the day: ${error}`));
    // The record is the store itself, not a copy of what was loaded.
    return packageStore;
  };
  const { frame, record } = useRecord(load, { isTimed: true });
  /** Absent also when a look after a payment has overtaken the page's own load, and failed. */
  const info = record?.info;
  const records = (
    <button type="button" className={css.records} onClick={() => navigate("/my/newmembership/record")}>
      交易记录
    </button>
  );
  return (
    <FadingPage fade={fade} trailing={records} isOnPicture={!!info}>
      <div className={css.page}>
        <Scroller {...frame} isEmpty={!info} empty={<EmptyWidget />} enablePullDown={false}>
          <div>
            <div ref={fade.start} />
            <Cards isAgreed={isAgreed} onChange={setAgreed} />
          </div>
        </Scroller>
      </div>
    </FadingPage>
  );
});

/**
 * Renders nothing until the store has both `info` and `offer`. As an observer of its own it
 * follows the store without the screen having to pass anything on.
 */
const Cards = observer(function Cards(terms: ProvisionProps) {
  const navigate = useNavigate();
  const { info, offer } = packageStore;
  if (!info || !offer) return null;
  const { status } = info.memberInfo;
  // Status 0 gives the buy card and the terms, and 2 gives these and the receive cell. Any other
  // number gives the receive card instead. With no status at all, just the level card and the
  // question remain.
  const isForSale = status === NEVER_BOUGHT || status === LAPSED;
  const ask = () => navigate(HelpCenter.helpCenterContUrl(12322, 12323));
  return (
    <div className={css.cards}>
      <div className={css.band} />
      {isForSale && (
        <div>
          <BuyCard offer={offer} isAgreed={terms.isAgreed} />
          <Provision {...terms} />
        </div>
      )}
      {!isForSale && status !== undefined && <ReceiveCard info={info} />}
      {status === LAPSED && <ReceiveCardCell info={info} />}
      <LevelCard info={info} autoRenew={offer.withContract} />
      <button type="button" className={css.question} onClick={ask}>
        对“领币福利包”有疑问?
        <SvgIcon name="resources/icons/membership_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </button>
    </div>
  );
});

interface ProvisionProps {
  isAgreed: boolean;
  onChange: (isAgreed: boolean) => void;
}

/** The terms: without them nothing is sold. */
function Provision({ isAgreed, onChange }: ProvisionProps) {
  const open = () => ZqNavigator.navigateTo(HelpCenter.helpCenterContUrl(12279, 12275));
  return (
    <div className={css.provision}>
      <button type="button" aria-pressed={isAgreed} onClick={() => onChange(!isAgreed)}>
        <SvgIcon
          name={`resources/icons/membership_${isAgreed ? "protocol_yes" : "no"}.svg`}
          width={ppx(14)}
          color={isAgreed ? undefined : "var(--color5)"}
        />
        已阅读并同意
      </button>
      <button type="button" className={css.terms} onClick={open}>
        领币福利包服务条款
      </button>
    </div>
  );
}
