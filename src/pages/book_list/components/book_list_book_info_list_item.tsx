/*
 * Draws one book of a list: the book itself, the words of the list's owner about it, and a bar of
 * actions. Anyone sees the like cell; beside it the owner gets edit and delete, and others get the
 * cell for their shelf. Likes and words are looked up in `bookStore` under a key made of list and
 * book, and the fields of `book` serve where the store has nothing. Liking and deleting call the
 * API first and change what is shown only after it succeeds, so a failure leaves the row as it
 * was.
 */
import { action, type ObservableSet } from "mobx";
import { observer } from "mobx-react-lite";
import type { Book } from "#components/book_item/book.ts";
import { BookController, DefaultBookController } from "#components/book_item/controller.ts";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { shelve } from "#components/book_item/shelve.ts";
import { ExpandableText } from "#components/cut_text/expandable_text.tsx";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { confirmDelete } from "#core/modal/confirm_delete.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { booksOnShelf } from "#core/store/known_books.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoActs } from "#core/user/user.ts";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { whyNotEditable } from "../services/editable.ts";
import type { BookListInfo } from "../services/models.ts";
import { bookStore, keyOf } from "../services/stores.ts";
import css from "./book_list_book_info_list_item.module.css";
import { Cell, Cells } from "./cells.tsx";

/**
 * The value of `book.status` that keeps a book from being put on the shelf. The tap handler below
 * is stricter: there, whatever isn't 0 counts as unreadable.
 */
const OFF_SALE = 1;

/** A book that can't be read any more has a page of its own. */
const controller: BookController = {
  ...BookController.book,
  // Stands after the spread so that it replaces the usual `onTap` and leaves the other handlers
  // alone. Just status 0 opens the book the usual way; 1, any other number and a missing status
  // lead to the offline page.
  onTap(context, book) {
    if (book.status === 0) BookController.book.onTap?.(context, book);
    else void Application.router.navigateTo(context, `/bookshelf/bookoffline/${book.bookId}`);
  },
};

const element = (name: string, { bookId }: Book, elementIndex: number) =>
  new ReportableData({ element: name, elementType: "bookid", elementId: bookId, elementIndex });

interface BookListBookInfoListItemProps {
  book: Book;
  bookListId: string;
  index: number;
  /**
   * While it is absent, `isOwner` can't be 1, so the row shows the visitor's cells.
   */
  info?: BookListInfo;
  /** The books whose owner's words show whole. Rows come and go while the list scrolls, so the page keeps it. */
  opened: ObservableSet<string>;
  /** The book is no longer in the list. */
  onDeleted: () => void;
}

/** A book of a list, with what the list's owner says of it. */
export const BookListBookInfoListItem = observer(function BookListBookInfoListItem(
  props: BookListBookInfoListItemProps,
) {
  const { book, bookListId, index, info, opened } = props;
  const { bookId = "" } = book;
  // Read from the observable set during render, so this row draws again when its own book is
  // opened or closed. A row that scrolled away and is mounted anew finds its state there.
  const isOpen = opened.has(bookId);
  // Changes shared observable state, hence the MobX action. It goes by the `isOpen` of this
  // render: an open text is taken out of the set, a closed one is put in.
  const toggle = action(() => (isOpen ? opened.delete(bookId) : opened.add(bookId)));
  // `??` falls back only on null or undefined. If the owner has just emptied the words, the empty
  // text in the store wins over the old `book.recommend`, and no words are drawn.
  const words = bookStore.getItem(keyOf(bookListId, bookId))?.recommendation ?? book.recommend;
  return (
    <>
      <ReportableBooks>
        <DefaultBookController value={controller}>
          <LeftToRightBookItem book={book} index={index} showDivider={false} />
        </DefaultBookController>
      </ReportableBooks>
      {words && (
        <div className={css.words}>
          <ExpandableText text={words} isOpen={isOpen} onToggle={toggle} maxLines={30} />
        </div>
      )}
      <Cells className={css.actions}>
        <Like {...props} />
        {info?.isOwner === 1 ? <OwnersActions {...props} /> : <AddToShelf {...props} />}
      </Cells>
    </>
  );
});

const Like = observer(function Like({ book, bookListId, index, info }: BookListBookInfoListItemProps) {
  const taps = useOneAtATime();
  const key = keyOf(bookListId, book.bookId);
  // Each field falls back by itself. With nothing in the store, `isLike` 1 and `likeCount` 4 give
  // true and 4; once the store holds false and 3, those are shown instead.
  const { isLiked = book.isLike === 1, likeCount = book.likeCount } = bookStore.getItem(key) ?? {};

  async function like(node?: ReportableNode) {
    // Reported before the request, so a tap counts even when the request then fails.
    node?.reportTap();
    try {
      await api.likeBook(bookListId, book.bookId ?? "", !isLiked);
    } catch (error) {
      return defaultOnError(error);
    }
    // Both values come from the render in which the cell was tapped. Not liked with 4 becomes
    // liked with 5, and the way back gives 4 again. A liked book whose count says 0 stays at 0
    // rather than going to -1.
    bookStore.like(key, { isLiked: !isLiked, likeCount: Math.max(0, likeCount + (isLiked ? -1 : 1)) });
  }
  return (
    <Cell
      icon={isLiked ? "icon_recommand_fill" : "icon_recommand_empty"}
      iconColor={isLiked ? "var(--primary1)" : undefined}
      label={isLiked ? "取消点赞" : "点赞"}
      text={likeCount || (info?.isOwner === 1 ? "赞" : "点赞")}
      data={element("like", book, index)}
      onTap={async (node) => (await whoActs()) && taps.run(() => like(node))}
    />
  );
});

const AddToShelf = observer(function AddToShelf({ book, index }: BookListBookInfoListItemProps) {
  const taps = useOneAtATime();
  const { isInBookshelf } = book;

  async function add(node?: ReportableNode) {
    // The order matters: a book already on the shelf is passed over silently, one off sale gets
    // only a message, and just a tap that really tries to add the book is reported.
    if (isInBookshelf) return;
    if (book.status === OFF_SALE) return Toast.show("该书已下架");
    node?.reportTap();
    await shelve(book);
  }
  // Until the shelf is wholly known, a blank holds the cell's place, so the bar keeps its layout
  // and offers nothing that may not hold. This return must stay below the hook above, which has to
  // run on each render.
  if (!booksOnShelf.isWhole) return <span className={css.place} />;
  return (
    <Cell
      icon={isInBookshelf ? undefined : "to_add"}
      text={isInBookshelf ? "已在书架" : "加入书架"}
      isDimmed={isInBookshelf}
      data={element("addtolibary", book, index)}
      onTap={(node) => void taps.run(() => add(node))}
    />
  );
});

function OwnersActions({ book, bookListId, info, onDeleted }: BookListBookInfoListItemProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { bookId = "" } = book;

  // The reason against editing comes first and is shown to the owner. A book without an id has no
  // page to edit it on, so then the tap does nothing.
  function edit() {
    const reason = whyNotEditable(info);
    if (reason) Toast.show(reason);
    else if (bookId) navigate(`/booklist/${bookListId}/book/${bookId}/edit`);
  }
  // Runs once the owner confirms. The early return on failure keeps `onDeleted` from taking out a
  // row that the server still has.
  async function remove() {
    try {
      await api.delBook(bookListId, bookId);
    } catch (error) {
      return defaultOnError(error);
    }
    onDeleted();
    Toast.show("删除成功");
  }
  return (
    <>
      <Cell icon="icon_edit" label={`编辑《${book.bookName}》的推荐语`} onTap={edit} />
      <Cell
        icon="icon_delete"
        label={`删除《${book.bookName}》`}
        onTap={() => confirmDelete(context, "删除这个作品吗？", remove)}
      />
    </>
  );
}
