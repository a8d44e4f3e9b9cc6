import { useState } from "react";
import { FadingPage } from "#components/page/fading_page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Balance } from "../services/account_api.ts";
import css from "./account.module.css";
import { AccountCard } from "./account_card.tsx";
import { Consume } from "./consume.tsx";
import { Recharge } from "./recharge.tsx";

/** The reader's coins: how many, and where each came from or went. */
function AccountScreen() {
  const [tab, setTab] = useState(0); // who logs in there stays there
  return <Account key={useReader()} initialTab={tab} onTab={setTab} />;
}
export default own(AccountScreen);

export interface AccountAnswer {
  balance: Balance;
  now: number;
}

function Account({ initialTab, onTab }: { initialTab: number; onTab: (index: number) => void }) {
  const fade = useFade(60, 120);
  /** Every page of records brings it anew. */
  const [account, setAccount] = useState<AccountAnswer>();
  const header = (
    <>
      <div ref={fade.start} />
      <AccountCard balance={account?.balance} now={account?.now ?? 0} />
    </>
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "account" })} isVisibleReporter>
      <FadingPage fade={fade} title="账户" className={css.page} isOnPicture>
        <div className={css.body}>
          <NormalTabifyTabs
            initialIndex={initialTab}
            onChange={onTab}
            header={header}
            tabs={[
              { title: "充值记录", scene: <Recharge onAnswer={setAccount} /> },
              { title: "消费记录", scene: <Consume onAnswer={setAccount} /> },
            ]}
          />
        </div>
      </FadingPage>
    </Reportable>
  );
}
