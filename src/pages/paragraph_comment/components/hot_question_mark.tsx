/*
 * Draws the heading of a hot paragraph and a question mark that opens a dialog about it. The
 * dialog lies over the page whose context is passed along, and its `close` becomes the tap of the
 * card's button.
 */
import { asset } from "#core/asset.ts";
import { Modal } from "#core/modal/modal.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./hot_question_mark.module.css";
import { TipCard } from "./tip_card.tsx";

/**
 * Names the heading, the dialog and its card alike, and begins the button's spoken label, so a
 * change here reaches all four.
 */
const TITLE = "本章最HOT";

/** Says that no paragraph of the chapter has moved readers more, and what that means. */
export function HotQuestionMark() {
  const context = usePageContext();
  // Nothing depends on the dialog's end, so its promise is dropped.
  const explain = () =>
    void Modal.dialog(
      ({ close }) => (
        <TipCard title={TITLE} onTap={close}>
          <img className={css.picture} src={asset("resources/imgs/paragraph_comment_dialog_title.png")} alt="" />
          <p className={css.text}>
            每周读者互动最多的段落
            <br />
            有机会获此殊荣
          </p>
        </TipCard>
      ),
      context,
      { label: TITLE, closeable: false },
    );
  return (
    <h2 className={css.title}>
      {TITLE}
      <button type="button" className={css.question} aria-label={`${TITLE}是什么`} onClick={explain}>
        <SvgIcon name="resources/icons/question_mark.svg" width={ppx(14)} />
      </button>
    </h2>
  );
}
