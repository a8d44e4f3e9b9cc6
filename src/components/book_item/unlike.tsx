import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { BubbleTip, BubbleTipController } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type NegType } from "./api.ts";
import type { Book } from "./book.ts";
import { useBookController } from "./controller.ts";
import css from "./unlike.module.css";

/** The cross of a recommended book, which asks why it should not be recommended. */
export function Unlike({ book }: { book: Book }) {
  const context = usePageContext();
  const controller = useBookController();
  const [bubble] = useState(() => new BubbleTipController());

  function tell(type: NegType) {
    bubble.close();
    if (type === 2) Toast.show("将减少此类推荐");
    void api.unlike(book.bookId!, type);
    controller.onUnlike?.(context, book, type);
  }
  return (
    <BubbleTip
      content={<CommendNegativeFeedbackWidget onNotInterested={() => tell(2)} onAlreadyRead={() => tell(1)} />}
      controller={bubble}
      color="var(--primaryBgColor1)"
      maskColor="var(--maskColor1)"
      closeOnTouch
      onTap={() => controller.onUnlikeTap?.(context, book)}
      className={css.cross}
      label="不感兴趣"
    />
  );
}

interface NegativeFeedbackProps {
  onNotInterested: () => void;
  onAlreadyRead: () => void;
}

const CommendNegativeFeedbackWidget = ({ onNotInterested, onAlreadyRead }: NegativeFeedbackProps) => (
  <div className={css.panel}>
    <p>选择后将减少类似推荐</p>
    <div className={css.reasons}>
      <Button size="sm" skin="primary" width={ppx(72)} text="不感兴趣" onTap={onNotInterested} />
      <Button size="sm" skin="primary" width={ppx(72)} text="我已读过" onTap={onAlreadyRead} />
    </div>
  </div>
);
