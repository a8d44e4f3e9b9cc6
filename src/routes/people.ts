import { lazyPage } from "#toolkit/lazy_page.tsx";

/** Readers and authors, with all that they have written, read and won. Their code is one file. */
export const people = {
  AuthorPostList: lazyPage(async () => (await import("#pages/author/author_post_list.tsx")).AuthorPostList),
  AuthorScreen: lazyPage(async () => (await import("#pages/author/author_screen.tsx")).AuthorScreen),
  Medals: lazyPage(async () => (await import("#pages/person/medals.tsx")).Medals),
  BookSelf: lazyPage(async () => (await import("#pages/person/book_self.tsx")).BookSelf),
  BooklistSelf: lazyPage(async () => (await import("#pages/person/booklist_self.tsx")).BooklistSelf),
  EmotionDetailScreen: lazyPage(
    async () => (await import("#pages/emotion/emotion_detail_screen.tsx")).EmotionDetailScreen,
  ),
  ModalMedal: lazyPage(async () => (await import("#pages/person/modal_medal.tsx")).ModalMedal),
  MyCommentScreen: lazyPage(async () => (await import("#pages/person/my_comments.tsx")).MyCommentScreen),
  MyEmotion: lazyPage(async () => (await import("#pages/emotion/my_emotion.tsx")).MyEmotion),
  Person: lazyPage(async () => (await import("#pages/person/person.tsx")).Person),
};
