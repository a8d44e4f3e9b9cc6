import { lazyPage } from "#toolkit/lazy_page.tsx";

export const PostScreen = lazyPage(async () => (await import("#pages/community/post/post_screen.tsx")).PostScreen);

/** The community: the main screen's tab, and a page of its own. */
export const SquareScreen = lazyPage(async () => {
  const { SquareScreen } = await import("#pages/community/square/square_screen.tsx");
  PostScreen.preload(); // a tapped post opens at once
  return SquareScreen;
});

export const PageViewFlowScreen = lazyPage(
  async () => (await import("#pages/community/video_feed/page_view_flow_screen.tsx")).PageViewFlowScreen,
);
