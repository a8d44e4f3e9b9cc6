import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import css from "./comment_screen.module.css";
import { BookList } from "./components/book_list.tsx";
import { ChapterList } from "./components/chapter_list.tsx";

interface CommentScreenProps {
  bookId: string;
  /** In which order the reviews stand at first. */
  subIndex: number;
}

/** All that readers say of a book, and of its chapters. */
export const CommentScreen = ({ bookId, subIndex }: CommentScreenProps) => (
  <NormalTabifyTabs
    tabs={[
      { title: "书评", scene: <BookList bookId={bookId} type={subIndex} /> },
      { title: "本章说", scene: <ChapterList bookId={bookId} /> },
    ]}
    layoutBuilder={({ bar, view }) => <Page middle={<div className={css.bar}>{bar}</div>}>{view}</Page>}
  />
);
