/*
 * Puts the community's feeds side by side under a bar of tabs, with a menu, a message bubble and a
 * button for writing. The selected tab is held as a key, and its index is worked out on each
 * render, because the service's tabs arrive later and shift the ones after them. Scrolling in a
 * feed reports its offset through FeedScrolled, which folds or unfolds the bubble. On the first
 * page of the navigator, events from the main tab bar can choose the tab too.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useMemo, useState } from "react";
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { StatusBar } from "#components/header/header.tsx";
import { ChangeTabbarSelectedEvent, changeTabbarSelected } from "#components/main_tabs/main_tabs.ts";
import { ScrollableTabifyTabs } from "#components/tabify/tabify.tsx";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { useOfReader } from "#core/user/reader.ts";
import { whoActs } from "#core/user/user.ts";
import { queryOf } from "#packages/kt_foundation/url.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { FeedScrolled } from "../components/feed.tsx";
import { MessageBubble } from "../components/message_bubble.tsx";
import { api } from "../services/api.ts";
import { communityBadgeServices } from "../services/community_badge_services.ts";
import { messageNotifier } from "../services/message_notifier.ts";
import { PostButton } from "../shared/post_button.tsx";
import { AuthorPostsScreen } from "./author_posts_screen.tsx";
import { FollowScreen } from "./follow_screen.tsx";
import { RecommendScreen } from "./recommend_screen.tsx";
import css from "./square_screen.module.css";
import { TabScreen } from "./tab_screen.tsx";
import { VideoScreen } from "./video_screen.tsx";

/** The tab that the square opens on, unless its address names another. */
const FIRST = "hubrecommend";

/** Scrolled less than this, a feed shows the messages again; further than that, it has folded them away. */
const [NEAR_TOP, FAR] = [10, 500];

/** The last tab can stand clear of where the others fade out. */
const LOOK = { tabsPadding: `0 ${ppx(10)} 0 0` };

type ServerTab = Awaited<ReturnType<typeof api.getTabList>>["data"]["tabList"][number];

/**
 * The service's tabs go between the video and the author tabs. Their keys join a page name and an
 * id with an underscore, and write splits them there again, so no fixed key may contain one.
 */
const tabsOf = (serverTabs: readonly ServerTab[], hasNews: boolean) => [
  { key: "hubfollow", title: "关注", dot: hasNews, scene: <FollowScreen /> },
  { key: FIRST, title: "推荐", scene: <RecommendScreen /> },
  { key: "videoposthub", title: "视频", scene: <VideoScreen /> },
  ...serverTabs.map(({ tabId, tabName }) => ({
    key: `hubtopic_${tabId}`,
    title: tabName,
    scene: <TabScreen tabId={tabId} title={tabName} />,
  })),
  { key: "authorposthub", title: "作家说", scene: <AuthorPostsScreen /> },
];

/** Tells the app to count, and shows meanwhile what the service has counted. */
function askForMessages() {
  communityBadgeServices.syncSquare();
  // A failed call is only logged: the badge sync above does not depend on it.
  nativeBridge.appChannel
    .invoke("requestCommunityMessage")
    .catch((error) => ZqLogger.error(`[requestCommunityMessage]: ${error}`));
}

/** What is at the end of the bar of tabs. */
function Menu() {
  const navigate = useNavigate();
  const report = (uiName: string) => BIReport.report("hubfollow", "A", { uiName });
  const openTags = () => {
    navigate("/community/taglist");
    report("allsocialtag");
  };
  const openOwn = async () => {
    // Reported before whoActs is awaited, so the tap counts even if no reader comes of it.
    report("myhub");
    if (await whoActs()) navigate("/community/mycommunity");
  };
  return (
    <ActionMenu
      actions={[
        ActionMenu.createAction(openTags, "全部标签", { icon: "resources/icons/topic_tag.svg" }),
        ActionMenu.createAction(() => void openOwn(), "我的社区", { icon: "resources/icons/my_community.svg" }),
      ]}
    >
      <span className={css.menu} role="img" aria-label="更多">
        <SvgIcon name="resources/icons/square_navi_right.svg" width={ppx(20)} height={ppx(16)} color="var(--color2)" />
      </span>
    </ActionMenu>
  );
}

/** The community: its feeds side by side. `tabId` is the key of the one to begin with. */
export default observer(function SquareScreen({ tabId }: { tabId?: string }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const [serverTabs, setServerTabs] = useState<readonly ServerTab[]>();
  const [isFolded, setFolded] = useState(false);
  // Read in render so that the observer draws the red dot as soon as it changes.
  const hasNews = messageNotifier.showRedDot;
  const tabs = useMemo(() => tabsOf(serverTabs ?? [], hasNews), [serverTabs, hasNews]); // kept, so that scrolling draws no feed anew
  /** It may be a tab that is still to come. */
  const [wanted, setWanted] = useState(tabId ?? FIRST);
  const found = tabs.findIndex(({ key }) => key === wanted);
  // A key that is not there yet shows the recommended tab meanwhile. With "hubtopic_7" wanted,
  // index is 1 until the service's tabs arrive, and then the place of that tab, as wanted itself
  // was never changed.
  const index = found < 0 ? tabs.findIndex(({ key }) => key === FIRST) : found;

  useEffect(askForMessages, []);
  const { counts } = messageNotifier;
  useEffect(() => setFolded(false), [counts]); // new messages unfold the bubble that tells of them
  // Sees the tabs of the latest render without a new subscription. Unlike the key given at the
  // start, one that matches no present tab is ignored.
  const go = useEffectEvent(({ name, url }: ChangeTabbarSelectedEvent) => {
    const { tabId } = queryOf(url);
    if (name === changeTabbarSelected && tabs.some(({ key }) => key === tabId)) setWanted(tabId!);
  });
  // Only the square at the bottom of the navigator answers the tab bar; one opened on top of other
  // pages keeps the tab it has.
  const isFirstPage = context.navigator.routes[0] === context.route;
  useEffect(() => {
    if (isFirstPage) return Application.eventBus.on(ChangeTabbarSelectedEvent, (event) => go(event));
  }, [isFirstPage]);

  // Tabs that have been loaded once are kept, and further calls ask for nothing.
  const loadTabs = async () => serverTabs ?? setServerTabs((await api.getTabList()).data.tabList);
  useOfReader(loadTabs, { onFailure: () => {} }); // the page has tabs of its own without these
  const write = (url: string, uiName: string) => {
    // "hubtopic_7" gives the page "hubtopic" and the id "7", so the address ends in "?tabId=7" and
    // the report names the tab. "hubrecommend" has no underscore: id is undefined, and the address
    // stays as it is.
    const [page, id] = tabs[index]!.key.split("_");
    navigate(id ? `${url}?tabId=${id}` : url, {
      transition: "materialFullScreenDialog",
    });
    BIReport.report(page, "A", { uiName, pdt: id && "hubsquare", pdid: id });
  };
  const follow = (offset: number) => {
    // Between the two limits nothing changes, so small movements do not make the bubble flicker:
    // at an offset of 300 it stays folded or open, as it was.
    if (offset <= NEAR_TOP) setFolded(false);
    else if (offset > FAR) setFolded(true);
  };
  // The tabs' onChange stores the key instead of the index. With two tabs from the service the
  // author tab moves from index 3 to 5, and a stored index would then point to another feed.
  return (
    <div className={css.square}>
      <StatusBar type="dark" />
      <FeedScrolled value={follow}>
        <ScrollableTabifyTabs
          floatingBar
          theme={LOOK}
          tabs={tabs}
          initialIndex={index}
          index={index}
          onChange={(index) => setWanted(tabs[index]!.key)}
          barBuilder={(bar) => (
            <div className={css.bar}>
              {bar}
              <Menu />
            </div>
          )}
        />
      </FeedScrolled>
      <MessageBubble isFolded={isFolded} />
      <PostButton
        bottomOffset={`calc(var(--insetBottom) + var(--tabBarHeight) + ${ppx(16)})`}
        onPost={() => write("/community/sendpost", "writepost")}
        onVideo={() => write("/video/make", "postvideo")}
      />
    </div>
  );
});
