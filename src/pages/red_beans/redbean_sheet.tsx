import { PopupPage } from "#components/page/popup_page.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { RedbeanSheetCenter } from "./components/redbean_sheet_center.tsx";

/** Gives red beans to a book and its characters, over the app's reader. */
const RedbeanSheet = ({ bookId }: { bookId: string }) => (
  <PopupPage
    open={(context) => Modal.bottomSheet(() => <RedbeanSheetCenter bookId={bookId} />, context, { label: "送红豆" })}
  />
);
export default RedbeanSheet;
