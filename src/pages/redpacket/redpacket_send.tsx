/*
 * Loads the settings for one kind of red packet, lets the reader fill in the form by them, and
 * hands the result to useSending. The settings stay in the scroller's items, while what the reader
 * has typed lives in a state of its own, so loading again does not wipe the form. A trip to buy
 * coins sets a flag, and the next time the page becomes visible the settings and the wallet in
 * them are fetched again.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Page } from "#components/page/page.tsx";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { DioManager } from "#core/http/dio_manager.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { type Filled, SendForm } from "./components/send_form.tsx";
import { useSending } from "./components/use_sending.tsx";
import css from "./redpacket_send.module.css";
import { api } from "./services/api.ts";
import { anyBlessing } from "./services/blessings.ts";
import { isComplete, withFee } from "./services/form.ts";
import { kindOf } from "./services/kinds.ts";
import type { RedpacketConfig } from "./services/models.ts";

interface RedpacketSendProps {
  ruleType: number;
  bookId: string;
  bookName: string;
}

/** Where a reader fills in a red packet and pays for it. Closes with true once it has been sent. */
export const RedpacketSend = observer(function RedpacketSend({ ruleType, ...given }: RedpacketSendProps) {
  // The settings are wrapped as a list with one item and no further page, so that the scroller can
  // handle their loading and failure like those of a list.
  const load = async () => ({ items: [(await api.getRedpacketProps(ruleType)).data], isLast: true });
  const { frame, items, setItems } = useScrollerList(load, { idOf: "none", isTimed: true });
  const { controller } = frame;
  const [config] = items;
  // The text "null" counts as no book, just like an empty string. Without a book the form starts
  // with empty book fields, and withBook is set on it.
  const hasBook = given.bookId !== "" && given.bookId !== "null";
  // Passed as a function, so the blessing is drawn once and does not change each time the page
  // renders.
  const [filled, setFilled] = useState<Filled>(() => ({
    ...(hasBook ? given : { bookId: "", bookName: "" }),
    numbers: {},
    message: anyBlessing(),
  }));

  /** The reader has gone to buy coins. */
  const [needsReload, setNeedsReload] = useState(false);
  // Runs whenever the page becomes visible, but does nothing unless the flag is set. The flag is
  // cleared before the request, so becoming visible again during the refresh does not start a
  // second one. If the refresh fails, the old settings are dropped, which also disables the send
  // button.
  const reload = async () => {
    if (!needsReload) return;
    setNeedsReload(false);
    await controller.requestRefresh({ needMove: false });
    if (controller.emptyStatus === "failed") setItems(() => []); // they would be told that they still lack coins
  };

  const startSending = useSending(() => setNeedsReload(true));
  const send = ({ platformFeeRatio, walletInfo }: RedpacketConfig) => {
    const { numbers, bookId, message } = filled;
    const { amount: totalAmount = 0, count: totalCount = 0 } = numbers;
    // The fee comes on top of the total and fractions are cut: 50 coins at a ratio of 0.25 make
    // 62.5, so 62 are paid. Both the total and this sum go into the packet.
    const amountWithFee = withFee(totalAmount, platformFeeRatio);
    startSending({ ruleType, amountWithFee, bookId, totalAmount, totalCount, message }, walletInfo);
  };
  // Only a page that has no settings and failed while offline hides the bottom bar. While they are
  // merely loading, the bar stays with its button disabled.
  const isOffline = !config && controller.emptyStatus === "failed" && DioManager.isOffline;
  return (
    <Page title={kindOf(ruleType)?.title}>
      <VisibilityWrapper onVisible={() => void reload()}>
        <div className={css.page}>
          <Scroller {...frame} enablePullDown={false} enablePullUp={false}>
            {config && (
              <SendForm
                config={config}
                ruleType={ruleType}
                filled={filled}
                withBook={!hasBook}
                onChange={(change) => setFilled((old) => ({ ...old, ...change }))}
              />
            )}
          </Scroller>
          {!isOffline && (
            <div className={css.bottom}>
              <Button
                mode="linear"
                size="lg"
                skin="primary"
                width={ppx(311)}
                text="发红包"
                disabled={!config || !isComplete(filled.numbers, config)}
                onTap={() => config && send(config)}
              />
              <p>{config?.sendTip}</p>
            </div>
          )}
        </div>
      </VisibilityWrapper>
    </Page>
  );
});
