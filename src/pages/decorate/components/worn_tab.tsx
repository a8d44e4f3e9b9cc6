/*
 * Lets the reader try an item on before wearing it. The state is just the tried id; the item
 * itself is looked up in the loaded list at each draw, then goes to the preview above and the
 * button below. `goals` chooses between the shop's list, with folded parts, and the reader's own,
 * where the button offers renewal.
 */
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { decorationUser } from "../services/decoration_user.ts";
import type { Goals } from "../services/goals.ts";
import { elements } from "../services/reports.ts";
import { BgcItem, PendantItem } from "./item_cells.tsx";
import { Sections } from "./sections.tsx";
import { useGoal, useSections } from "./use_sections.ts";
import { WornButton } from "./worn_button.tsx";
import { BgcPreview, PendantPreview } from "./worn_preview.tsx";
import css from "./worn_tab.module.css";

const NO_BGCS = "评论装扮即将上线，敬请期待～";
const KINDS = {
  pendant: {
    Preview: PendantPreview,
    Cell: PendantItem,
    shop: { load: api.getPendantTab, empty: "暂无数据" },
    own: { load: api.getMyPendantTab, empty: "你还未使用过任何头像挂件哦" },
  },
  bgc: {
    Preview: BgcPreview,
    Cell: BgcItem,
    shop: { load: api.getBgcTab, empty: NO_BGCS },
    own: { load: api.getMyBgcTab, empty: NO_BGCS },
  },
};

interface WornTabProps {
  kind: keyof typeof KINDS;
  /** Of the shop. Absent: the tab holds what the reader has. */
  goals?: Goals;
}

/** What others see the reader wear. A tap on an item tries it on. */
export const WornTab = observer(function WornTab({ kind, goals }: WornTabProps) {
  const { Preview, Cell, shop, own } = KINDS[kind];
  const { load, empty } = goals ? shop : own;
  const context = usePageContext();
  const [triedId, tryOn] = useState<string>();
  // Passed as a function because it is asked after the answer has come. A goal with an id folds
  // parts to one row, three items, instead of two rows; a goal with a title alone doesn't.
  const list = useSections(kind, load, { isOwn: !goals, isSought: () => goals?.get(kind)?.id !== undefined });
  // The goal is cleared even if no item was found, and then what is tried on stays.
  useGoal(list, goals?.get(kind), (item) => {
    goals?.clear(kind);
    if (item) tryOn(item.id);
  });
  useForgetWithReader(() => goals || tryOn(undefined)); // in the shop a guest may log in for what they try on
  useEffect(() => {
    // Who has put on something else on another page sees themselves in it when they come back.
    const meet = (now?: string, before?: string) => {
      // A change from or to no id leaves the tried item alone. From "5" to "7" drops it if another
      // page is in front; on this page the button's `onChange` sees to that.
      const isLogin = now === undefined || before === undefined;
      if (!isLogin && !context.isInFront) tryOn(undefined);
    };
    // Runs when the id changes, not at the start, and returns its disposer as the effect's
    // cleanup.
    return reaction(() => decorationUser.worn(kind).id, meet);
  }, [kind, context]);
  // Without the first test, an item that has no id would count as tried on while nothing is.
  const isTried = ({ id }: { id?: string }) => id !== undefined && id === triedId;
  // If a reload no longer brings the item, this is undefined: the preview falls back to what is
  // worn and the button goes, though the id is kept.
  const tried = list.items.flatMap(({ items }) => items).find(isTried);
  // Compares with the id of the draw that made this callback. If taking off began with A tried on
  // and the reader has since tapped B, B stays.
  const stop = () => tryOn((id) => (id === triedId ? undefined : id)); // they may try on another by now
  return (
    <Reportable data={new ReportableData({ eventType: "P", pageType: elements[kind] })} isVisibleReporter>
      <div className={css.tab}>
        <Preview item={tried} onRestore={stop} />
        <Scroller {...list.frame} empty={ScrollerEmpty.normal(empty)}>
          <div className={css.list}>
            <Sections
              sections={list.items}
              columns={3}
              rows={goals && list.first?.rows}
              unfolded={list.unfolded}
              onUnfold={list.unfold}
            >
              {(item) => (
                <Cell item={item} isSelected={isTried(item)} onTap={() => tryOn(isTried(item) ? undefined : item.id)} />
              )}
            </Sections>
          </div>
        </Scroller>
        {tried && <WornButton key={tried.id} kind={kind} item={tried} isRenewal={!goals} onChange={stop} />}
      </div>
    </Reportable>
  );
});
