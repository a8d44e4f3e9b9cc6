import { PopupPage } from "#components/page/popup_page.tsx";
import { requestMemberPopWin } from "./pop_win/request_member_pop_win.tsx";

/** Offers the membership over what lies below. Where that is a chapter of the app's reader, only its own button leads back. */
const MembershipDialogScreen = ({ bookId = "0", chapterId = "0" }: { bookId?: string; chapterId?: string }) => {
  const closeOnTapBackdrop = bookId === "0" || chapterId === "0";
  return <PopupPage open={(context) => requestMemberPopWin(context, { bookId, chapterId, closeOnTapBackdrop })} />;
};
export default MembershipDialogScreen;
