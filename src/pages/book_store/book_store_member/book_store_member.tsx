/*
 * Draws the membership tab in two layers: the reader's card lies in the background, and the list
 * scrolls over it from a little lower down. Page 1 brings the member zone along with the reader's
 * data, which the card shows; later pages bring finished books. Both layers depend on whether the
 * list is still empty, so the card and the space left for it appear together.
 */
import { Scroller } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useAbove } from "#core/store/above.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { MembershipBackground } from "../components/membership/membership_background.tsx";
import { MembershipBenefits, MembershipUserGesture } from "../components/membership/membership_benefits.tsx";
import { MembershipCard } from "../components/membership/membership_card.tsx";
import { MembershipInfo } from "../components/membership/membership_info.ts";
import { useModules } from "../shared/use_modules.tsx";
import css from "./book_store_member.module.css";
import { loadFinishedBooks, loadMemberZone } from "./load_member_zone.ts";

const DATA = new ReportableData({ eventType: "P", page: "bookstore_membership", pageType: "bookstore" });
/** The reader's row of the card shows above the list. */
const CARD_ROW = ppx(70);

/** The tab of the paid reading membership: the reader's card, over which the list slides. */
export function BookStoreMember() {
  const above = useAbove();
  // Finished books count their own pages from 1, so page 2 of the list asks for their page 1. Only
  // the first page goes through the membership.
  const { frame, first, isStale } = useModules(({ pageIndex }) =>
    pageIndex > 1 ? loadFinishedBooks(pageIndex - 1) : MembershipInfo.loadWith(above, loadMemberZone()),
  );
  // Undefined until the first page is there.
  const user = first?.userInfo;
  // The key is the reader's id, so another reader gets a new card that keeps no state of the last
  // one.
  const background = (
    <>
      <div className={css.background}>
        <MembershipBackground />
      </div>
      {!frame.isEmpty && !isStale && (
        <div className={css.card}>
          <MembershipCard key={user?.userId} user={user} />
        </div>
      )}
    </>
  );
  // The children written here replace those spread in from the frame, so the list of modules has
  // to be placed by hand below the benefits. Without that line the tab would load its modules and
  // show none.
  return (
    <Reportable data={DATA} isVisibleReporter>
      <BookStoreTab name="membership" background={background} isTitleOnPicture>
        <Scroller {...frame} top={frame.isEmpty ? undefined : CARD_ROW}>
          <div>
            <MembershipUserGesture />
            <MembershipBenefits />
            <div className={css.modules}>{frame.children}</div>
          </div>
        </Scroller>
      </BookStoreTab>
    </Reportable>
  );
}
