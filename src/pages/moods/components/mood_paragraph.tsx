import { ParagraphExpanded } from "#components/comment/paragraph_expanded.tsx";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import css from "./mood_paragraph.module.css";
import { Arrow, MoodTap } from "./mood_tap.tsx";

interface MoodParagraphProps {
  bookId: string;
  chapterId: string;
  content: string;
  emotionId: string;
  /** The page's name in reports. */
  page: string;
}

/** A paragraph with the mood that the reader left there, and the way back to it. */
export const MoodParagraph = ({ bookId, chapterId, content, emotionId, page }: MoodParagraphProps) => (
  <div className={css.paragraph}>
    <ParagraphExpanded text={content.trim()} canExpand />
    <MoodTap
      className={css.source}
      url={`/book/${bookId}/${chapterId}`}
      report={{ uiName: "read", dt: "bookid", did: bookId, pdid: bookId }}
      page={page}
    >
      我的心情
      <MoodIcon id={emotionId} />
      <span>原文</span>
      <Arrow width={3} height={6} />
    </MoodTap>
  </div>
);
