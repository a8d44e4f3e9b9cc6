import type { ComponentType } from "react";
import type { RouteParameters } from "#packages/ktrouter/route_parse.ts";
import type { AppRoute } from "#packages/ktrouter/router_tree.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { BookStoreScreen } from "./book_store.tsx";
import { later } from "./later.tsx";
import { ZqMainScreen } from "./main_screen.tsx";
import { MembershipScreen } from "./membership.tsx";

/** What a page that takes parameters is given: the first value of each key of the path and the query. */
interface PageProps {
  params: Record<string, string>;
}

const firstValues = (parameters: RouteParameters) =>
  Object.fromEntries(Object.entries(parameters).map(([key, [value]]) => [key, value!]));

function withParams<Fixed extends object>(path: string, Page: ComponentType<PageProps & Fixed>, fixed?: Fixed) {
  const handler: AppRoute["handler"] = (_, parameters) => (
    <Page {...(fixed as Fixed)} params={firstValues(parameters)} />
  );
  return { path, handler };
}

function plain<Fixed extends object>(path: string, Page: ComponentType<Fixed>, fixed?: Fixed) {
  return { path, handler: () => <Page {...(fixed as Fixed)} /> };
}

const VeltDemo = lazyPage(async () => (await import("#pages/velt_demo/velt_demo.tsx")).VeltDemo);

/**
 * Every page that a URL can open, in the order in which the host learns of them. Pages load at their first use.
 * `later` marks those that are still to come; a fixed value beside the page is set here and nowhere else.
 */
export const routes: Pick<AppRoute, "path" | "handler">[] = [
  withParams("/", BookStoreScreen, { isYouthMode: false }),
  withParams("/_main", ZqMainScreen),
  withParams("/author/:authorId", later("AuthorScreen")),
  withParams("/author/:authorId/postlist", later("AuthorPostList")),
  withParams("/book/:bookId/comment/:commentId", later("CommentDetailScreen")),
  withParams("/book/:bookId/comments", later("CommentScreen")),
  withParams("/book/:bookId/comments/giftwall", later("GiftWall")),
  withParams("/book/:bookId/fanslevel", later("FanslevelScreen")),
  withParams("/book/:bookId/:chapterId/authorComment/:commentId", later("AuthorCommentDetailScreen")),
  withParams("/book/:bookId/:chapterId/comment", later("Chapter")),
  withParams("/booklist/create", later("BookListCreatePage")),
  withParams("/booklist/rank", later("BookListReadBeanRankScreen")),
  withParams("/booklist/:booklistId", later("BookListDetailScreen")),
  withParams("/booklist/:booklistId/book/:bookId/:type", later("AddToBookList")),
  withParams("/booklist/:booklistId/comment", later("BookListCommentScreen")),
  withParams("/booklist/:booklistId/edit", later("BookListCreatePage")),
  withParams("/booklist/:booklistId/search", later("SearchScreen")),
  withParams("/booklistSquare", later("BookListScreen")),
  plain("/bookshelf", later("BookShelf")),
  withParams("/bookshelf/bookoffline/:bookId", later("BookDetailOffline")),
  plain("/bookshelf/list", later("DbDataView")),
  withParams("/community", later("SquareScreen")),
  plain("/community/mycommunity", later("MyCommunityScreen"), { initialTab: "0" }),
  plain("/community/mycommunity/like", later("MyCommunityScreen"), { initialTab: "1" }),
  withParams("/community/myfans", later("MyFansScreen")),
  withParams("/community/myfocus/taglist", later("MyFocusScreen"), { initialTab: "0" }),
  withParams("/community/myfocus/topiclist", later("MyFocusScreen"), { initialTab: "1" }),
  withParams("/community/myfocus/userlist", later("MyFocusScreen"), { initialTab: "2" }),
  withParams("/community/sendpost", later("SendInvitation")),
  withParams("/community/sendpost/picktopic", later("PickTopicScreen")),
  withParams("/community/sendpost/search", later("SearchScreen"), { source: "sendpost" }),
  withParams("/community/sendpost/searchtopic", later("SearchTopicScreen")),
  withParams("/community/tab/taglist/:title/:tabId", later("TabTopicListScreen"), { listKind: 0 }),
  withParams("/community/tab/topiclist/:title/:tabId", later("TabTopicListScreen"), { listKind: 1 }),
  withParams("/community/tag/:id", later("TopicDetailScreen"), { detailKind: "1" }),
  plain("/community/taglist", later("TopicListScreen"), { listKind: 0 }),
  withParams("/community/topic/:id", later("TopicDetailScreen"), { detailKind: "2" }),
  withParams("/community/topicCreate", later("TopicCreateScreen")),
  withParams("/community/topicCreate/search", later("TopicCreateSearchScreen")),
  plain("/community/topiclist", later("TopicListScreen"), { listKind: 1 }),
  withParams("/community/video/send", later("PostVideoScreen")),
  plain("/dailyTask", later("Welfare")),
  plain("/dailyTask/history", later("TaskHistory")),
  withParams("/decorate", later("DecorateScreen")),
  withParams("/decorate/emojiPreview", later("EmojiPreview")),
  withParams("/decorate/preview", later("DecoratePreviewScreen")),
  plain("/velt/demo", VeltDemo),
  withParams("/modal/book/:bookId/comments/send", later("CommentsSend")),
  withParams("/modal/book/:bookId/:chapterId/:paragraphId/:paragraphContent", later("ParagraphCommentModal")),
  withParams("/modal/medal", later("ModalMedal")),
  withParams("/modal/membership/memberPopWin", later("MembershipDialogScreen")),
  plain("/modal/perference/setting", later("PerferenceModal")),
  withParams("/modal/redbean/readingSheet", later("RedbeanSheet")),
  withParams("/modal/redpacket/readingSheet", later("RedpacketReadingSheet")),
  plain("/my", later("MyScreen")),
  withParams("/my/account", later("AccountScreen")),
  plain("/my/booklist", later("MyBooklist")),
  plain("/my/comments", later("MyCommentScreen")),
  withParams("/my/coupon", later("CouponScreen")),
  withParams("/my/coupon/:type", later("CouponScreen")),
  plain("/my/creditread", later("CreditRead")),
  withParams("/my/creditread/orderdetail", later("OrderDetail")),
  plain("/my/creditread/recordlist", later("RecordList")),
  withParams("/my/decorate", later("MyDecorateScreen")),
  plain("/my/emotion", later("MyEmotion")),
  withParams("/my/emotion/:bookId", later("EmotionDetailScreen")),
  plain("/my/favorite/authors", later("AuthorShelf")),
  withParams("/my/gift", later("GiftExchangeScreen")),
  plain("/my/gift/record", later("GiftExchangeHistoryScreen")),
  withParams("/my/level", later("LevelScreen")),
  plain("/my/level/exprecordlist", later("ExpRecordList")),
  plain("/my/manage/remind", later("UpdateNoticeManageScreen")),
  plain("/my/manage/subscribe", later("SubscribeManageScreen")),
  withParams("/my/medal", later("LevelScreen"), { tabName: "badge" }),
  plain("/my/membership", later("OldMembership")),
  withParams("/my/message", later("Message")),
  plain("/my/newmembership", later("WelfareMembershipScreen")),
  plain("/my/newmembership/record", later("Record")),
  plain("/my/profile", later("MyProfile")),
  plain("/my/readingDuration", later("ReadingTimeScreen")),
  withParams("/my/redBean", later("RedBeanScreen")),
  plain("/my/setting", later("SettingScreen")),
  plain("/my/setting/about", later("AboutScreen")),
  plain("/my/setting/privacy", later("PrivacyScreen")),
  withParams("/my/ticket/month", later("MonthTicketScreen")),
  withParams("/my/upgraded/membership", MembershipScreen),
  plain("/my/upgraded/membership/record", later("MemRecordList")),
  withParams("/newbook", later("NewBookScreen")),
  withParams("/person/:userId", later("Person")),
  withParams("/person/:userId/badge", later("Badge")),
  withParams("/person/:userId/booklist", later("BooklistSelf")),
  withParams("/person/:userId/bookshelf", later("BookSelf")),
  withParams("/post/detail/:postId", later("PostScreen")),
  withParams("/post/:postId", later("PostScreen")),
  withParams("/post/:postId/comment/:commentId", later("PostScreen")),
  withParams("/post/:postId/videoFeed", later("PageViewFlowScreen")),
  plain("/preference", later("PreferenceSetting")),
  plain("/privacyPolicy", later("PrivacyPolicyScreen")),
  withParams("/rank", later("RankScreen")),
  withParams("/rank/category", later("RankScreen")),
  withParams("/rank/:tagId/:rankId/history", later("RankHistoryScreen")),
  withParams("/recommend/quick/read", later("RecommendQuickRead")),
  withParams("/redpacket/choose", later("RedpacketChoose")),
  withParams("/redpacket/my", later("MyRedpacket")),
  withParams("/redpacket/send", later("RedpacketSend")),
  plain("/redpacket/square", later("RedpacketSquare")),
  withParams("/redpacket/:hongBaoId", later("RedpacketDetail")),
  withParams("/role/rank/:rankType", later("RoleRankScreen")),
  withParams("/role/:roleId", later("RoleDetailScreen")),
  withParams("/role/:roleId/comment/:commentId", later("RoleCommentsDetailScreen")),
  withParams("/role/:roleId/fans", later("FansScreen")),
  withParams("/search", later("SearchScreen")),
  withParams("/search/:keyword/booklist", later("SearchBooklistScreen")),
  withParams("/store", BookStoreScreen, { isYouthMode: false }),
  plain("/store/allrecommend", later("ActRecommend")),
  withParams("/store/finished", later("FinishedScreen")),
  withParams("/store/free", later("FreeScreen")),
  withParams("/store/love", later("LoveScreen")),
  plain("/store/member-serial", later("MemberSerialScreen")),
  withParams("/store/newbook", later("NewBookScreen")),
  withParams("/store/plove", later("PureLoveScreen")),
  plain("/store/publication", later("PublicationScreen")),
  withParams("/store/secondRecommend/finished", later("FinishedScreen")),
  withParams("/store/secondRecommend/free", later("FreeScreen")),
  plain("/store/secondRecommend/publication", later("PublicationScreen")),
  withParams("/store/:recPageName/:recName", later("RecommendHistoryScreen")),
  withParams("/tag/:tagId", later("TagDetailScreen")),
  withParams("/tags", later("TagsScreen")),
  withParams("/tucao/:productId", later("TucaoScreen")),
  withParams("/upgraded/membership/benefit", later("MembershipBenefit")),
  plain("/userAgreement", later("UserAgreementScreen")),
  plain("/welfare", later("Welfare")),
];
