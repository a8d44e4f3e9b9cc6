import { lazyPage } from "#toolkit/lazy_page.tsx";

/** The reader's own page, and what stands behind it. */
export const my = {
  MyScreen: lazyPage(async () => (await import("#pages/my/my_screen.tsx")).MyScreen),
  AccountScreen: lazyPage(async () => (await import("#pages/my/account/account_screen.tsx")).AccountScreen),
  CouponScreen: lazyPage(async () => (await import("#pages/my/coupon/coupon_screen.tsx")).CouponScreen),
  MonthTicketScreen: lazyPage(async () => (await import("#pages/my/ticket/month_ticket_screen.tsx")).MonthTicketScreen),
  AuthorShelf: lazyPage(async () => (await import("#pages/my/authors/author_shelf.tsx")).AuthorShelf),
  MyProfile: lazyPage(async () => (await import("#pages/my/profile/my_profile.tsx")).MyProfile),
  TucaoScreen: lazyPage(async () => (await import("#pages/my/feedback/tucao_screen.tsx")).TucaoScreen),
};
