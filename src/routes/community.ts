import { lazyPage } from "#toolkit/lazy_page.tsx";

/** The community: the main screen's tab, and a page of its own. */
export const SquareScreen = lazyPage(
  async () => (await import("#pages/community/square/square_screen.tsx")).SquareScreen,
);

export const PostScreen = lazyPage(async () => (await import("#pages/community/post/post_screen.tsx")).PostScreen);
