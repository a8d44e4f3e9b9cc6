/*
 * Holds what the reader has filled in for a new red packet and starts its payment. The rules for
 * the kind are loaded first; without them there is no form and the button stays disabled. SendForm
 * reports changes, which are merged into `filled`, and `send` turns that into the request for
 * useSending. From there on the hook has control: it checks, asks for payment and closes the page.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Page } from "#components/page/page.tsx";
import { Scroller, useRecord } from "#components/scroller/scroller.tsx";
import { DioManager } from "#core/http/dio_manager.ts";
import { whenReaderLeaves } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { type Filled, SendForm } from "./components/send_form.tsx";
import { useSending } from "./components/use_sending.tsx";
import css from "./redpacket_send.module.css";
import { api } from "./services/api.ts";
import { anyBlessing } from "./services/blessings.ts";
import { isComplete } from "./services/form.ts";
import { kindOf } from "./services/kinds.ts";

interface RedpacketSendProps {
  ruleType: number;
  /**
   * Both "" and the text "null" mean that no book was given.
   */
  bookId: string;
  bookName: string;
}

/** Where a reader fills in a red packet and pays for it. Closes with true once it has been sent. */
export default observer(function RedpacketSend({ ruleType, ...given }: RedpacketSendProps) {
  // Serves the form's limits, tips and price. useSending loads the same record again before
  // payment, so the balance shown there isn't the one from here.
  const { frame, record: config } = useRecord(async () => (await api.getRedpacketProps(ruleType)).data, {
    isTimed: true,
  });
  // Fixed by what the page was opened with: a book chosen in the form doesn't hide the row for
  // choosing, so the choice can still be changed.
  const hasBook = given.bookId !== "" && given.bookId !== "null";
  // The initializer runs once, so the first blessing stays the same across renders.
  const [filled, setFilled] = useState<Filled>(() => ({
    ...(hasBook ? given : { bookId: "", bookName: "" }),
    numbers: {},
    message: anyBlessing(),
  }));

  // The next reader shall not find the sum, count and message of the one before; the book stays.
  // The updater takes the old state, so the empty dependency list can't make it work on outdated
  // values. What whenReaderLeaves returns goes to React as the cleanup.
  useEffect(() => whenReaderLeaves(() => setFilled((old) => ({ ...old, numbers: {}, message: anyBlessing() }))), []);

  const startSending = useSending();
  // The zeros only satisfy the types, as the button is disabled until isComplete accepts the
  // numbers. An empty `bookId` does get through: useSending answers it with a message.
  const send = () => {
    const { numbers, bookId, message } = filled;
    startSending({ ruleType, bookId, totalAmount: numbers.amount ?? 0, totalCount: numbers.count ?? 0, message });
  };
  // All three must hold to hide the button. Once the rules are there, losing the connection leaves
  // it in place, and a failure while online shows it disabled.
  const isOffline = !config && frame.controller.emptyStatus === "failed" && DioManager.isOffline;
  return (
    <Page title={kindOf(ruleType)?.title}>
      <div className={css.page}>
        <Scroller {...frame} enablePullDown={false}>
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
              onTap={send}
            />
            <p>{config?.sendTip}</p>
          </div>
        )}
      </div>
    </Page>
  );
});
