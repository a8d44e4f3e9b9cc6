import { openMedal } from "#components/medal_dialog/medal_dialog.tsx";
import type { Medal } from "#components/medal_dialog/share_medal.ts";
import { PopupPage } from "#components/page/popup_page.tsx";

/** A medal that the app names, over whatever lies below. */
const ModalMedal = (medal: Medal) => (
  <PopupPage open={(context) => openMedal(context, medal, undefined, { canShare: true })} />
);
export default ModalMedal;
