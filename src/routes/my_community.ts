import { lazyPage } from "#toolkit/lazy_page.tsx";

/** What the reader does in the community, and who follows whom. */
export const mine = {
  MyCommunityScreen: lazyPage(
    async () => (await import("#pages/my_community/my_community_screen.tsx")).MyCommunityScreen,
  ),
  MyFansScreen: lazyPage(async () => (await import("#pages/my_community/my_fans_screen.tsx")).MyFansScreen),
  MyFocusScreen: lazyPage(async () => (await import("#pages/my_community/my_focus_screen.tsx")).MyFocusScreen),
};
