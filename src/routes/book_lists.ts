/*
 * Gathers the book list pages as lazy components, so that a page's module is imported when the
 * page is first needed. The list screen also starts loading the detail page, to which it leads.
 */
import { lazyPage } from "#toolkit/lazy_page.tsx";

/**
 * Has a name of its own because the list screen's loader calls its preload.
 */
const BookListDetailScreen = lazyPage(
  async () => (await import("#pages/book_list/book_list_detail_screen.tsx")).BookListDetailScreen,
);

/** Everything about book lists. Their code is one file. */
export const bookLists = {
  AddToBookList: lazyPage(async () => (await import("#pages/book_list/add_to_book_list.tsx")).AddToBookList),
  BookListCommentScreen: lazyPage(
    async () => (await import("#pages/book_list/book_list_comment_screen.tsx")).BookListCommentScreen,
  ),
  BookListCreatePage: lazyPage(
    async () => (await import("#pages/book_list/book_list_create_page.tsx")).BookListCreatePage,
  ),
  BookListDetailScreen,
  BookListReadBeanRankScreen: lazyPage(
    async () => (await import("#pages/book_list/book_list_read_bean_rank_screen.tsx")).BookListReadBeanRankScreen,
  ),
  BookListScreen: lazyPage(async () => {
    const { BookListScreen } = await import("#pages/book_list/book_list_screen.tsx");
    // Started once the list screen has arrived and not awaited, so it doesn't hold that screen up.
    BookListDetailScreen.preload(); // a tapped list opens at once
    return BookListScreen;
  }),
  MyBooklist: lazyPage(async () => (await import("#pages/book_list/my_booklist.tsx")).MyBooklist),
};
