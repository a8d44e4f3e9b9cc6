/*
 * Shows an author with a follow control and their books, in one of two layouts that depend on how
 * many books came. The card opens the author's page. The follow state is read in a small observer
 * of its own, so that a change in the shared author store redraws that control and not the books.
 */
import { observer } from "mobx-react-lite";
import { Avatar } from "#components/avatar/avatar.tsx";
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { authorStore } from "#components/follow_button/authors.ts";
import { FollowAuthorButton } from "#components/follow_button/follow_author_button.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { ResultOf } from "../../services/result_cards.ts";
import { CardFrame, ItemInfo, ItemLabel, ItemLink, ItemName } from "./card_parts.tsx";
import css from "./cards.module.css";

/** An author, whom the reader can follow, with their books. */
export function SearchResultCard4({ info, books }: ResultOf<4>) {
  const { authorId, authorName, avatar, summary, totalStr } = info;
  // `others` serves as the test for more than one book; the grid still draws all of `books`. With
  // one book, `others` is empty: the book gets a full row, the head the `apart` style, and the
  // link with the total is left out. At least one book is expected, as `only!` shows.
  const [only, ...others] = books;
  return (
    <CardFrame
      url={`/author/${authorId}`}
      data={new ReportableData({ element: "author", elementType: "authorid", elementId: authorId })}
      className={others.length ? css.divided : undefined}
    >
      <div className={`${css.head} ${css.author} ${others.length ? "" : css.apart}`}>
        <Avatar size={40} avatarUrl={avatar} />
        <div className={css.about}>
          <div className={css.title}>
            <ItemName name={authorName} />
            <ItemLabel text="作家" />
          </div>
          <ItemInfo text={summary} />
        </div>
        <FollowControl info={info} />
      </div>
      <ReportableBooks>
        {others.length ? (
          <BookItemsCol4 items={books} fields={{ tags: true, label: true }} />
        ) : (
          <LeftToRightBookItem book={only!} index={0} />
        )}
      </ReportableBooks>
      {others.length > 0 && totalStr && (
        <div className={css.all}>
          <ItemLink text={`查看全部${totalStr}本`} isLarge />
        </div>
      )}
    </CardFrame>
  );
}

/** Whom the reader follows already leads to their page, like the card around it. */
const FollowControl = observer(function FollowControl({ info }: Pick<ResultOf<4>, "info">) {
  const { authorId, userId, isCollect } = info;
  // The store wins once it knows the author, even when it says false; `??` falls back to the
  // answer's `isCollect` just when the store has nothing. After an unfollow, `isCollect` may still
  // be true, and `||` would wrongly bring it back.
  const isFollowed = authorStore.getItem(authorId)?.isFollowed ?? isCollect;
  return (
    <div className={css.follow}>
      {isFollowed ? (
        <ItemLink text="已关注" isLarge />
      ) : (
        <FollowAuthorButton authorId={authorId} userId={userId} isFollowed={false} size="sm" width={ppx(64)} />
      )}
    </div>
  );
});
