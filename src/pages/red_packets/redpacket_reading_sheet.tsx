/*
 * Opens a bottom sheet with the red packets of one book as soon as PopupPage calls `open`, and
 * hands the book on to ReadingSheetCenter unchanged.
 */
import { PopupPage } from "#components/page/popup_page.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { ReadingSheetCenter } from "./components/reading_sheet_center.tsx";
import type { BookOfPacket } from "./services/api.ts";

/** A book's red packets, over the app's reader. */
const RedpacketReadingSheet = (book: BookOfPacket) => (
  <PopupPage
    open={(context) => Modal.bottomSheet(() => <ReadingSheetCenter {...book} />, context, { label: "红包" })}
  />
);
export default RedpacketReadingSheet;
