import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { SendForm } from "./components/send_form.tsx";
import { api } from "./services/api.ts";
import { kindOf } from "./services/kinds.ts";

interface RedpacketSendProps {
  ruleType: number;
  bookId: string;
  bookName: string;
}

/** Where a reader fills in a red packet and pays for it. Closes with true once it has been sent. */
export function RedpacketSend({ ruleType, bookId, bookName }: RedpacketSendProps) {
  const load = async () => ({ items: [(await api.getRedpacketProps(ruleType)).data], isLast: true });
  const { frame, items } = useScrollerList(load, { isTimed: true });
  /** The reader may have bought coins elsewhere. */
  const [needsReload, setNeedsReload] = useState(false);
  const reload = () => {
    if (needsReload) void frame.controller.requestRefresh({ needMove: false });
    setNeedsReload(false);
  };
  const isChosen = bookId !== "" && bookId !== "null";
  return (
    <Page title={kindOf(ruleType)?.title}>
      <VisibilityWrapper onVisible={reload}>
        <Scroller {...frame} enablePullDown={false} enablePullUp={false}>
          {items[0] && (
            <SendForm
              config={items[0]}
              ruleType={ruleType}
              book={isChosen ? { bookId, bookName } : undefined}
              onRecharge={() => setNeedsReload(true)}
            />
          )}
        </Scroller>
      </VisibilityWrapper>
    </Page>
  );
}
