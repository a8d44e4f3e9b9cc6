import { Avatar } from "#components/avatar/avatar.tsx";
import { Badge } from "#components/badge/badge.tsx";
import { Book } from "#components/book_item/book.ts";
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { BookController, DefaultBookController } from "#components/book_item/controller.ts";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { api, type FollowedAuthor } from "../services/authors_api.ts";
import css from "./author_shelf.module.css";

const isNew = ({ bookIconText }: Book) => bookIconText === "最新";
/** A mark that does not reach the service is set again the next time. */
const tell = (request: Promise<unknown>) =>
  void request.catch((error) => ZqLogger.error(`the service has not heard what was seen: ${error}`));

/** The authors whom the reader follows, with their newest books. */
function AuthorShelf() {
  const { frame, items, setItems } = useScrollerList(({ pageIndex }) => api.getAuthorShelfList(pageIndex), {
    isOwn: true,
    isTimed: true,
    idOf: ({ author }) => author.authorId,
  });
  /** A book that has been opened is no longer new. */
  const see = ({ bookId }: Book) => {
    setItems((authors) =>
      authors.map((one) => ({
        ...one,
        bookList: one.bookList.map((book) =>
          book.bookId === bookId ? Book.fromJson({ ...book.toJson(), bookIconText: "" }) : book,
        ),
      })),
    );
    tell(api.viewCollectAuthorBook(bookId!));
  };
  const onTap = (context: PageContext, book: Book) => {
    if (isNew(book)) see(book);
    BookController.book.onTap!(context, book);
  };
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "authorlist" })} isVisibleReporter>
      <VisibilityWrapper onRevisible={() => void frame.controller.requestRefresh({ needMove: false })}>
        <Page title="关注作家">
          <DefaultBookController value={{ onTap }}>
            <Scroller {...frame} empty={ScrollerEmpty.normal("暂无关注的作家")}>
              <LazyList items={items} itemSize={220}>
                {(item, i) => <AuthorItem key={item.author.authorId} item={item} isLast={i === items.length - 1} />}
              </LazyList>
            </Scroller>
          </DefaultBookController>
        </Page>
      </VisibilityWrapper>
    </Reportable>
  );
}
export default own(AuthorShelf);

function AuthorItem({ item: { author, bookList }, isLast }: { item: FollowedAuthor; isLast: boolean }) {
  const navigate = useNavigate();
  const { authorId, authorName, authorImg, authorBookCount } = author;
  const hasNews = bookList.some(isNew);
  return (
    <VisibilityWrapper onVisible={() => hasNews && tell(api.viewCollectAuthor(authorId))}>
      <section className={isLast ? undefined : css.author}>
        <button type="button" className={css.head} onClick={() => navigate(`/author/${authorId}`)}>
          <Avatar size={20} avatarUrl={authorImg} />
          <b>{authorName}</b>
          <Badge alignment="centerRight" show={hasNews} size={ppx(6)} offset={[ppx(8)]}>
            <small className={hasNews ? css.new : undefined}>共{authorBookCount}部作品</small>
          </Badge>
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </button>
        {bookList.length > 0 && (
          <ReportableBooks>
            <BookItemsCol4 items={bookList} fields={{ bookStatus: true, wordsCount: true, tags: true, label: true }} />
          </ReportableBooks>
        )}
      </section>
    </VisibilityWrapper>
  );
}
