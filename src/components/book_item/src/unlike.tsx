import { useState } from "react";
import { Toast } from "#core/modal/toast.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { BubbleTip, BubbleTipController } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Book } from "../book.ts";
import { api, type NegType } from "./api.ts";
import { useBookController } from "./controller.tsx";
import { CommendNegativeFeedbackWidegt } from "./negative_feedback.tsx";
import css from "./unlike.module.css";

/** The cross of a recommended book, which asks why it should not be recommended. */
export function Unlike({ book }: { book: Book }) {
  const context = usePageContext();
  const controller = useBookController();
  const [bubble] = useState(() => new BubbleTipController());
  const cross = (
    <span className={css.cross} role="img" aria-label="不感兴趣">
      <SvgIcon name="resources/icons/unlike.svg" width={ppx(9)} height={ppx(8)} />
    </span>
  );
  if (!controller) return cross;

  function tell(type: NegType) {
    bubble.close();
    void api.unlike(book.bookId!, type);
    controller!.onUnlike?.(context, book, type);
  }
  function tellNotInterested() {
    Toast.show("将减少此类推荐");
    tell(2);
  }
  const reasons = <CommendNegativeFeedbackWidegt onNotInterested={tellNotInterested} onAlreadyRead={() => tell(1)} />;
  return (
    <BubbleTip
      content={reasons}
      controller={bubble}
      color="var(--primaryBgColor1)"
      maskColor="var(--maskColor1)"
      onTap={() => controller.onUnlikeTap?.(context, book)}
    >
      {cross}
    </BubbleTip>
  );
}
