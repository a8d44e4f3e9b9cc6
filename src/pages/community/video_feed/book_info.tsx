/*
 * Draws the text over a video: the book it is about, the post's content in at most two lines, and
 * the writer's name. Book and name are buttons that report their taps and lead to a page, where
 * there is one.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ZqImage } from "#components/image/image.tsx";
import type { Post } from "#components/post_item/post.ts";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { RankTag } from "#components/tag/rank_tag.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./interaction_view.module.css";

/** Where the writer's name leads; nowhere for those without an id. */
function pageOf({ isAuthor, authorId, userId = "" }: Post["userInfo"]) {
  // Authors are known by authorId and other readers by userId; the report below makes the same
  // choice, so that it names the id the link uses.
  if (isAuthor === 1) return `/author/${authorId}`;
  // Accepts digits with at least one that is not zero: "42" and "007" lead to a page, while "",
  // "0" and "12a" give undefined.
  return /^0*[1-9]\d*$/.test(userId) ? `/person/${userId}` : undefined;
}

/** The book that a video is about, what its writer says, and who that is. */
export function VideoFeedBookInfo({ post }: { post: Post }) {
  const navigate = useNavigate();
  const { content, userInfo, bookInfoList } = post;
  // Only the first book is shown. With an empty list this is undefined, and the book's button is
  // left out.
  const [book] = bookInfoList;
  // Without an address a tap navigates nowhere, which is how a writer without a usable id is
  // handled.
  const open = (url?: string) => url && navigate(url);
  const writer = userInfo.isAuthor === 1 ? userInfo.authorId : userInfo.userId;
  // The rank tag needs a rankNum above 0, so a book with rank 0 shows just its cover and names.
  return (
    <div className={css.about}>
      {book && (
        <Reportable
          data={new ReportableData({ element: "bookcover", elementType: "bookid", elementId: book.bookId })}
          isVisibleReporter
        >
          {(node) => (
            <button type="button" className={css.book} onClick={node.onTap(() => open(`/book/${book.bookId}`))}>
              <span className={css.cover}>
                <BookCover bookId={book.bookId} width={42} radius={4} />
              </span>
              <span className={css.names}>
                <span className={css.name}>{book.bookName}</span>
                <span className={css.author}>{book.authorName}</span>
              </span>
              {book.rankInfo.rankNum > 0 && <RankTag rankName={book.rankInfo.name} rankNum={book.rankInfo.rankNum} />}
            </button>
          )}
        </Reportable>
      )}
      <ExtendedRichText className={css.text} text={content} compact maxLines={2} imageMaxWidth={36} bookColor="#fff" />
      <Reportable
        data={new ReportableData({ element: "name", elementType: "userid", elementId: writer })}
        isVisibleReporter
      >
        {(node) => (
          <button type="button" className={css.writer} onClick={node.onTap(() => open(pageOf(userInfo)))}>
            <span>@{userInfo.nickName}</span>
            {userInfo.isAuthor === 1 && (
              <ZqImage src="resources/imgs/write_mark.png" width={ppx(40)} height={ppx(18)} />
            )}
          </button>
        )}
      </Reportable>
    </div>
  );
}
