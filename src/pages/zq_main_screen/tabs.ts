import type { ZqThemeData } from "#core/theme/data.ts";

type IconOf = (theme: ZqThemeData) => string | undefined;

export interface MainTab {
  name: string;
  url: string;
  icon: IconOf;
  iconOn: IconOf;
  /** Plays once when the tab is chosen. */
  animatedIcon: IconOf;
  /** The list that a tap on the chosen tab scrolls to its top. */
  gotoTopName?: string;
  /** Out of reach while the app is in teen mode. */
  isForAdults?: boolean;
}

export const STORE = "书城";
export const WELFARE = "福利";

/** The tabs of the main screen, in the order of their paths. */
export const tabs: MainTab[] = [
  {
    name: STORE,
    url: "/store",
    icon: (theme) => theme.tabBarImgNavStore,
    iconOn: (theme) => theme.tabBarImgNavStoreOn,
    animatedIcon: (theme) => theme.tabBarImgNavStoreWebp,
    gotoTopName: "GotoStoreTop",
  },
  {
    name: "书架",
    url: "/bookshelf",
    icon: (theme) => theme.tabBarImgNavBookshelf,
    iconOn: (theme) => theme.tabBarImgNavBookshelfOn,
    animatedIcon: (theme) => theme.tabBarImgNavBookshelfWebp,
  },
  {
    name: "社区",
    url: "/community",
    icon: (theme) => theme.tabBarImgNavCommunity,
    iconOn: (theme) => theme.tabBarImgNavCommunityOn,
    animatedIcon: (theme) => theme.tabBarImgNavCommunityWebp,
    gotoTopName: "GotoCommunityTop",
    isForAdults: true,
  },
  {
    name: WELFARE,
    url: "/welfare",
    icon: (theme) => theme.tabBarImgNavWelfare,
    iconOn: (theme) => theme.tabBarImgNavWelfareOn,
    animatedIcon: (theme) => theme.tabBarImgNavWelfareWebp,
    isForAdults: true,
  },
  {
    name: "我的",
    url: "/my",
    icon: (theme) => theme.tabBarImgNavMy,
    iconOn: (theme) => theme.tabBarImgNavMyOn,
    animatedIcon: (theme) => theme.tabBarImgNavMyWebp,
  },
];
