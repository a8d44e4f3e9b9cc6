import { lazyPage } from "#toolkit/lazy_page.tsx";
import { bookLists } from "./book_lists.ts";
import { people } from "./people.ts";

/** The pages to which the store leads. Their code is one file. */
export const storeLists = {
  ActRecommend: lazyPage(async () => (await import("#pages/store_lists/act_recommend.tsx")).ActRecommend),
  FinishedScreen: lazyPage(async () => (await import("#pages/store_lists/finished_screen.tsx")).FinishedScreen),
  FreeScreen: lazyPage(async () => (await import("#pages/store_lists/free_screen.tsx")).FreeScreen),
  LoveScreen: lazyPage(async () => (await import("#pages/store_lists/love_screen.tsx")).LoveScreen),
  MemberSerialScreen: lazyPage(
    async () => (await import("#pages/store_lists/member_serial_screen.tsx")).MemberSerialScreen,
  ),
  NewBookScreen: lazyPage(async () => (await import("#pages/store_lists/new_book_screen.tsx")).NewBookScreen),
  PublicationScreen: lazyPage(
    async () => (await import("#pages/store_lists/publication_screen.tsx")).PublicationScreen,
  ),
  PureLoveScreen: lazyPage(async () => (await import("#pages/store_lists/pure_love_screen.tsx")).PureLoveScreen),
  RankHistoryScreen: lazyPage(async () => (await import("#pages/rank/rank_history_screen.tsx")).RankHistoryScreen),
  RankScreen: lazyPage(async () => (await import("#pages/rank/rank_screen.tsx")).RankScreen),
  RecommendHistoryScreen: lazyPage(
    async () => (await import("#pages/store_lists/recommend_history_screen.tsx")).RecommendHistoryScreen,
  ),
  TagDetailScreen: lazyPage(async () => (await import("#pages/tag/tag_detail_screen.tsx")).TagDetailScreen),
  TagsScreen: lazyPage(async () => (await import("#pages/tag/tags_screen.tsx")).TagsScreen),
};

export function preloadStoreLists() {
  for (const page of Object.values({ ...storeLists, ...bookLists, ...people })) page.preload();
}
