import { PopupPage } from "#components/page/popup_page.tsx";
import { asset } from "#core/asset.ts";
import { Modal } from "#core/modal/modal.tsx";
import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { device } from "#platform/device.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { TipCard } from "./components/tip_card.tsx";
import css from "./paragraph_comment_modal.module.css";
import { ParagraphCommentScreen } from "./paragraph_comment_screen.tsx";
import { type ParagraphPlace, ParagraphSheet } from "./services/paragraph_sheet.ts";

/** How often a reader has left such a sheet, until they know how to write of a paragraph. */
const TIMES_SEEN = "enterParagraphCount";
/** The mode of the app's reader in which paragraphs can't be held. */
const WITHOUT_GUIDE = 2;

const guide = ({ close }: { close: () => void }) => (
  <TipCard title="长按段落发表评论" onTap={close}>
    <img className={css.guide} src={asset("resources/imgs/paragraph_guide.webp")} alt="" />
  </TipCard>
);

/** Shows once how a comment is begun in the app's reader. */
async function guideOnce(context: PageContext) {
  const times = await Storage.getIfReady(TIMES_SEEN, int.or(0));
  if (times > 0) return;
  await Storage.setItem(TIMES_SEEN, times + 1);
  await Modal.dialog(guide, context, { label: "长按段落发表评论" });
}

/** The comments of one paragraph, which the app opens over its reader. */
const ParagraphCommentModal = ({ pageModel, ...place }: ParagraphPlace & { pageModel: number }) => (
  <PopupPage
    open={async (context) => {
      const sheet = new ParagraphSheet(place);
      const screen = ({ close }: PageContext) => <ParagraphCommentScreen sheet={sheet} onClose={() => close(true)} />;
      const options = { label: "段评", withSafeArea: false, isForAnyone: true };
      const isDone = await Modal.bottomSheet<boolean>(screen, context, options); // nothing after a tap beside the sheet
      void sheet.end();
      if (isDone && context.isInFront && pageModel !== WITHOUT_GUIDE && !device.isAndroid) await guideOnce(context);
    }}
  />
);
export default ParagraphCommentModal;
