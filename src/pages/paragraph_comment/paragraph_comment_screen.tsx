import { observer } from "mobx-react-lite";
import { useState } from "react";
import { emotionIconMapping } from "#components/mood/mood_icon.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { asset } from "#core/asset.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { CommentFooter } from "./components/comment_footer.tsx";
import { EmotionList } from "./components/emotion_list.tsx";
import { HotQuestionMark } from "./components/hot_question_mark.tsx";
import { ParagraphList } from "./components/paragraph_list.tsx";
import css from "./paragraph_comment_screen.module.css";
import { moods } from "./services/moods.ts";
import type { ParagraphSheet } from "./services/paragraph_sheet.ts";

/** A picture over how many there are. */
const CountedIcon = observer(({ sheet, index, name }: { sheet: ParagraphSheet; index: number; name: string }) => (
  <span className={css.label}>
    <img src={asset(emotionIconMapping[index] ?? "resources/imgs/emotion-comment.png")} alt={name} />
    {sheet.counts[index]}
  </span>
));

const THEME = {
  height: ppx(50),
  backgroundColor: "transparent",
  labelColor: "var(--color2)",
  unselectedLabelColor: "var(--color2)",
  labelStyle: { fontSize: ppx(12) },
};

interface ParagraphCommentScreenProps {
  sheet: ParagraphSheet;
  onClose: () => void;
}

/** What readers say and feel about one paragraph. */
export function ParagraphCommentScreen({ sheet, onClose }: ParagraphCommentScreenProps) {
  const { bookId, chapterId, paragraphId } = sheet.place;
  useForgetWithReader(sheet.forgetReader);
  const [tabs] = useState(() => [
    {
      customBar: <CountedIcon sheet={sheet} index={0} name="评论" />,
      scene: <ParagraphList sheet={sheet} onClose={onClose} />,
    },
    ...moods.map(({ id, title }) => ({
      customBar: <CountedIcon sheet={sheet} index={id} name={title} />,
      scene: <EmotionList sheet={sheet} id={id} onClose={onClose} />,
    })),
  ]);
  const data = new ReportableData({
    eventType: "P",
    page: "paragraphcommentlist",
    pageType: "commentlist",
    pageId: bookId,
    module: chapterId,
    elementIndex: Number.parseInt(paragraphId, 10) || undefined,
  });
  return (
    <Reportable data={data} isVisibleReporter>
      <div className={css.sheet} data-hot={sheet.isHot || undefined}>
        {sheet.isHot && <HotQuestionMark />}
        <div className={css.tabs}>
          <NormalTabifyTabs theme={THEME} tabs={tabs} />
        </div>
        <CommentFooter sheet={sheet} onClose={onClose} />
      </div>
    </Reportable>
  );
}
