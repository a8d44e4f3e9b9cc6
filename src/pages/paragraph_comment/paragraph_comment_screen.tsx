/*
 * Puts together the sheet's content: a heading if the paragraph is hot, a tab for the comments and
 * one for each mood, and the footer. All of them work on the same `ParagraphSheet`, which carries
 * counts and choices between them, and `onClose` is handed down to the lists and the footer. The
 * icons observe the counts themselves, so a new count redraws a label without rebuilding the tabs.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { moods, picturesOf } from "#components/mood/moods.ts";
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
import type { ParagraphSheet } from "./services/paragraph_sheet.ts";

/**
 * With counts [9, 5, 6], index 0 shows 9 comments and index 1 shows 5 for mood 1. A count not
 * known yet shows a dash, while 0 is shown as 0.
 */
interface CountedIconProps {
  sheet: ParagraphSheet;
  /** Whose count it is: 0 stands for the comments, and each mood has its id. */
  index: number;
  name: string;
  src: string;
}

/** A picture over how many there are. */
const CountedIcon = observer(({ sheet, index, name, src }: CountedIconProps) => (
  <span className={css.label}>
    <img src={asset(src)} alt={name} />
    {sheet.counts[index] ?? "-"}
  </span>
));

const THEME = {
  height: ppx(50),
  backgroundColor: "transparent",
  labelColor: "var(--color2)",
  unselectedLabelColor: "var(--color2)",
  labelStyle: { fontSize: ppx(12), fontFamily: "var(--fontSerif)" },
};

interface ParagraphCommentScreenProps {
  sheet: ParagraphSheet;
  onClose: () => void;
}

/** What readers say and feel about one paragraph. */
export function ParagraphCommentScreen({ sheet, onClose }: ParagraphCommentScreenProps) {
  const { bookId, chapterId, paragraphId } = sheet.place;
  // The method is handed over without its sheet, so it has to work when called on its own.
  useForgetWithReader(sheet.forgetReader);
  // Made once, so later renders give the tabs the same elements and the lists aren't rebuilt. The
  // `sheet` and `onClose` of the first render therefore stay in use as long as the screen is
  // mounted.
  const [tabs] = useState(() => [
    {
      customBar: <CountedIcon sheet={sheet} index={0} name="评论" src="resources/imgs/emotion-comment.png" />,
      scene: <ParagraphList sheet={sheet} onClose={onClose} />,
    },
    ...moods.map((mood) => ({
      customBar: <CountedIcon sheet={sheet} index={mood.id} name={mood.title} src={picturesOf(mood).still} />,
      scene: <EmotionList sheet={sheet} id={mood.id} onClose={onClose} />,
    })),
  ]);
  // "12" becomes 12; an id that doesn't begin with a number gives NaN, and is then reported as no
  // index at all.
  const paragraph = Number.parseInt(paragraphId, 10);
  const data = new ReportableData({
    eventType: "P",
    page: "paragraphcommentlist",
    pageType: "commentlist",
    pageId: bookId,
    module: chapterId,
    elementIndex: Number.isNaN(paragraph) ? undefined : paragraph,
  });
  // `data-hot` is left out by `undefined`, whereas React would write `false` as the text "false",
  // which a selector for the bare attribute would still match.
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
