import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import css from "./comment_screen.module.css";
import { ChapterList } from "./components/chapter_list.tsx";
import { ReviewList } from "./components/review_list.tsx";

interface BookCommentScreenProps {
  bookId: string;
  /** In which order the reviews stand at first. */
  subIndex: number;
}

/** All that readers say of a book, and of its chapters. */
const CommentScreen = ({ bookId, subIndex }: BookCommentScreenProps) => (
  <NormalTabifyTabs
    tabs={[
      { title: "书评", scene: <ReviewList bookId={bookId} type={subIndex} /> },
      { title: "本章说", scene: <ChapterList bookId={bookId} /> },
    ]}
    layoutBuilder={({ bar, view }) => <Page middle={<div className={css.bar}>{bar}</div>}>{view}</Page>}
  />
);
export default CommentScreen;
