/*
 * Lists the readers with the highest support for one character, and explains once, at the first
 * row, how that support is earned. The scroller asks for pages, but the request has no page
 * number, so the loader itself drops readers it has already listed. The same loader decides about
 * the tip, since both answers are needed before the rows are drawn.
 */
import { useRef, useState } from "react";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { openPerson } from "#components/user_info/open_person.ts";
import { RankedUser } from "#components/user_info/ranked_user.tsx";
import type { User } from "#components/user_info/user.ts";
import { enUS } from "#core/format/count.ts";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Storage } from "#core/storage/storage.ts";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./fans_screen.module.css";
import { api } from "./services/api.ts";

/**
 * The key holds no role id, so one showing counts for all characters.
 */
const SHOWED_TIP = "FansScreen.showedBubbleTips";
const FIELDS = { membership: true, expLevel: true };

/** The readers who did most for a character. */
export default function FansScreen({ roleId }: { roleId: string }) {
  const [isTipDue, setTipDue] = useState(false);
  // A ref, because the ids must last from one page load to the next without causing a render.
  const listed = useRef(new Set<string | undefined>());
  const { frame, items } = useScrollerList(
    async ({ pageIndex }) => {
      // Both must succeed before anything is marked, so a failed request doesn't use up the tip.
      const [{ data }, hasShownTip] = await Promise.all([
        api.getRoleFansPowerGroup(roleId),
        Storage.getIfReady(SHOWED_TIP, flag),
      ]);
      // Only the first page starts afresh. Without the clearing, a reload would find every reader
      // listed already and come out empty. The tip was read above, before it is stored as shown
      // here, so a later reload turns it off.
      if (pageIndex === 1) {
        setTipDue(!hasShownTip);
        void Storage.setItem(SHOWED_TIP, true);
        listed.current.clear(); // the service sends the same readers for every page
      }
      // If page 1 brought a and b, and page 2 brings a and b again, page 2 adds no rows. An answer
      // without data gives no rows and counts as the last page.
      const fans = (data?.items ?? []).filter(({ userId }) => !listed.current.has(userId));
      for (const { userId } of fans) listed.current.add(userId);
      return { items: fans, isLast: data?.isLast ?? 1 };
    },
    { idOf: (user) => user.userId, isTimed: true },
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "backupteam", pageId: roleId })} isVisibleReporter>
      {(node) => (
        <Page
          title="后援天团"
          trailing={
            <button
              type="button"
              className={css.rule}
              onClick={() => {
                Toast.show("角色粉丝值高于1000，且排名前10进团");
                node.child(new ReportableData({ element: "docs" })).reportTap();
              }}
            >
              如何进团
            </button>
          }
        >
          <div>
            <Scroller {...frame}>
              <LazyList items={items} itemSize={68}>
                {(user, i) => <RoleFansCell key={user.userId} rank={i + 1} user={user} showTip={isTipDue && !i} />}
              </LazyList>
            </Scroller>
          </div>
        </Page>
      )}
    </Reportable>
  );
}

function RoleFansCell({ rank, user, showTip }: { rank: number; user: User; showTip: boolean }) {
  const context = usePageContext();
  const { userId, endanCount } = user;
  // Reaches the screen just in the row of rank 1, as no other row has the label that it hangs on.
  const tip = showTip && <p className={css.tip}>送红豆、送礼物均可获得粉丝值</p>;
  return (
    <Reportable data={new ReportableData({ element: "heads", elementType: "userid", elementId: userId ?? "" })}>
      {(node) => (
        <RankedUser rank={rank} user={user} fields={FIELDS} onTap={node.onTap(() => openPerson(context, user))}>
          {enUS(endanCount)}
          {rank === 1 && (
            <span className={css.label}>
              <BubbleTip content={tip} color="#ff6188" showDelay={600}>
                粉丝值
              </BubbleTip>
            </span>
          )}
        </RankedUser>
      )}
    </Reportable>
  );
}
