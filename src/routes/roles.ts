/*
 * Gives the fan level page and the role pages as lazy components, so a module loads when its page
 * is first needed.
 */
import { lazyPage } from "#toolkit/lazy_page.tsx";

export const FanslevelScreen = lazyPage(
  async () => (await import("#pages/fanslevel/fanslevel_screen.tsx")).FanslevelScreen,
);

/**
 * The loaders pick named exports, so renaming a screen in its module breaks its loader here.
 */
export const roles = {
  FansScreen: lazyPage(async () => (await import("#pages/role/fans_screen.tsx")).FansScreen),
  RoleCommentsDetailScreen: lazyPage(
    async () => (await import("#pages/role/role_comments_detail_screen.tsx")).RoleCommentsDetailScreen,
  ),
  RoleDetailScreen: lazyPage(async () => (await import("#pages/role/role_detail_screen.tsx")).RoleDetailScreen),
  RoleRankScreen: lazyPage(async () => (await import("#pages/role/role_rank_screen.tsx")).RoleRankScreen),
};
