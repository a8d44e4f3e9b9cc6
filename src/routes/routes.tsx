import { ownPicture } from "#core/http/own_address.ts";
import { by, text } from "#core/model/decode.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { bookLists } from "./book_lists.ts";
import { BookShelf } from "./book_shelf.tsx";
import { BookStoreScreen } from "./book_store.tsx";
import { PageViewFlowScreen, PostScreen, SquareScreen } from "./community.ts";
import { publishing } from "./community_publish.ts";
import { topics } from "./community_topics.ts";
import { credits } from "./credits.ts";
import { decoration } from "./decoration.ts";
import { levels } from "./levels.ts";
import { ZqMainScreen } from "./main_screen.tsx";
import { membership } from "./membership.ts";
import { my } from "./my.ts";
import { mine } from "./my_community.ts";
import { is, own, page, unescaped, whole, wholeIfAny } from "./page.tsx";
import { ParagraphCommentModal } from "./paragraph_comments.ts";
import { people } from "./people.ts";
import { redPackets } from "./red_packets.ts";
import { FanslevelScreen, roles } from "./roles.ts";
import { settings } from "./settings.ts";
import { storeLists as lists } from "./store_lists.ts";
import { welfare } from "./welfare.ts";

const AuthorCommentDetailScreen = lazyPage(
  async () => (await import("#pages/book_comment/author_comment_detail_screen.tsx")).AuthorCommentDetailScreen,
);
const ChapterCommentScreen = lazyPage(
  async () => (await import("#pages/book_comment/chapter_comment_screen.tsx")).ChapterCommentScreen,
);
const CommentDetailScreen = lazyPage(
  async () => (await import("#pages/book_comment/comment_detail_screen.tsx")).CommentDetailScreen,
);
const CommentScreen = lazyPage(async () => (await import("#pages/book_comment/comment_screen.tsx")).CommentScreen);
const CommentsSend = lazyPage(async () => (await import("#pages/book_comment/comments_send.tsx")).CommentsSend);
const GiftWall = lazyPage(async () => (await import("#pages/book_comment/gift_wall.tsx")).GiftWall);
const SearchBooklistScreen = lazyPage(
  async () => (await import("#pages/search/search_booklist.tsx")).SearchBooklistScreen,
);
const SearchScreen = lazyPage(async () => (await import("#pages/search/search.tsx")).SearchScreen);
const RecommendQuickRead = lazyPage(async () => (await import("#pages/quick_read/quick_read.tsx")).RecommendQuickRead);
const DbDataView = lazyPage(async () => (await import("#pages/velt_demo/db_data_view.tsx")).DbDataView);
const VeltDemo = lazyPage(async () => (await import("#pages/velt_demo/velt_demo.tsx")).VeltDemo);

const BookDetailOffline = lazyPage(
  async () => (await import("#pages/bookshelf/book_detail_offline.tsx")).BookDetailOffline,
);

const some = text.or("");

const author = { authorId: some };
const book = { bookId: text.required };
const bookList = { booklistId: some, booklistName: text, booklistDesc: text, bookId: text };
const decorateTab = { tab: text };
const emoji = { packageId: text, imgUrl: ownPicture, isMemberEmoji: text.or("1"), name: text, desc: text };
const list = { booklistId: text.required };
const named = { name: text };
const person = { userId: text.required };
const post = { postId: text.required, commentId: text, isSheet: is("1"), anchorComment: text, currentReplyId: text };
const rank = { bookType: text, rankId: text, rankName: text, tagId: text, subTagId: text, periodId: wholeIfAny };
const store = { catName: some };
const paragraph = {
  ...book,
  chapterId: text.required,
  paragraphId: text.required,
  paragraphContent: unescaped,
  pageModel: whole.or(0),
  isHot: whole.or(0),
  isVipChapter: text.or("0"),
};
const tab = { title: unescaped, tabId: whole.required };
const user = { userId: text };

/**
 * Every page that a URL can open, in the order in which the host learns of them, with what it takes from the address.
 * Pages load at their first use; `own` marks those that are all the reader's own.
 */
export const routes = [
  page("/", BookStoreScreen, store, { isYouthMode: false }),
  page("/_main", ZqMainScreen, { url: text }),
  page("/author/:authorId", people.AuthorScreen, { ...author, jumpPop: some }),
  page("/author/:authorId/postlist", people.AuthorPostList, { ...author, isOwn: by((found) => found !== "0") }),
  page("/book/:bookId/comment/:commentId", CommentDetailScreen, {
    ...book,
    commentId: text.required,
    currentId: text.or("0"),
    fromList: text,
  }),
  page("/book/:bookId/comments", CommentScreen, { ...book, subIndex: whole.or(2) }),
  page("/book/:bookId/comments/giftwall", GiftWall, book),
  page("/book/:bookId/fanslevel", FanslevelScreen, book),
  page("/book/:bookId/:chapterId/authorComment/:commentId", AuthorCommentDetailScreen, {
    ...book,
    chapterId: text.required,
    commentId: text.required,
  }),
  page("/book/:bookId/:chapterId/comment", ChapterCommentScreen, {
    ...book,
    chapterId: text.required,
    currentId: text,
  }),
  page("/booklist/create", bookLists.BookListCreatePage, bookList),
  page("/booklist/rank", bookLists.BookListReadBeanRankScreen, { type: text }),
  page("/booklist/:booklistId", bookLists.BookListDetailScreen, list),
  page("/booklist/:booklistId/book/:bookId/:type", bookLists.AddToBookList, { ...list, ...book }),
  page("/booklist/:booklistId/comment", bookLists.BookListCommentScreen, { ...list, currentId: some }),
  page("/booklist/:booklistId/edit", bookLists.BookListCreatePage, bookList),
  page("/booklist/:booklistId/search", SearchScreen, { ...list, keyword: text }),
  page("/booklistSquare", bookLists.BookListScreen, named),
  page("/bookshelf", BookShelf),
  page("/bookshelf/bookoffline/:bookId", BookDetailOffline, { ...book, bookName: text, authorName: text }),
  page("/bookshelf/list", DbDataView),
  page("/community", SquareScreen, { tabId: text }),
  page("/community/mycommunity", own(mine.MyCommunityScreen), {}, { initialTab: 0 }),
  page("/community/mycommunity/like", own(mine.MyCommunityScreen), {}, { initialTab: 1 }),
  page("/community/myfans", own(mine.MyFansScreen), user),
  page("/community/myfocus/taglist", own(mine.MyFocusScreen), user, { initialTab: 0 }),
  page("/community/myfocus/topiclist", own(mine.MyFocusScreen), user, { initialTab: 1 }),
  page("/community/myfocus/userlist", own(mine.MyFocusScreen), user, { initialTab: 2 }),
  page("/community/sendpost", publishing.SendInvitation, { tagId: some, tagName: some, tabId: text }),
  page("/community/sendpost/picktopic", publishing.PickTopicScreen, { tabId: text.or("0") }),
  page("/community/sendpost/search", SearchScreen, { keyword: text }, { source: "sendpost" }),
  page("/community/sendpost/searchtopic", publishing.SearchTopicScreen, { canCreateTopic: is("true") }),
  page("/community/tab/taglist/:title/:tabId", topics.TabTopicListScreen, tab, { initialTab: 0 }),
  page("/community/tab/topiclist/:title/:tabId", topics.TabTopicListScreen, tab, { initialTab: 1 }),
  page("/community/tag/:id", topics.TopicDetailScreen, { id: text.required }, { type: 1 }),
  page("/community/taglist", topics.TopicListScreen, {}, { initialTab: 0 }),
  page("/community/topic/:id", topics.TopicDetailScreen, { id: text.required }, { type: 2 }),
  page("/community/topicCreate", publishing.TopicCreateScreen, { titleName: text }),
  page("/community/topicCreate/search", publishing.TopicCreateSearchScreen, { titleName: text }),
  page("/community/topiclist", topics.TopicListScreen, {}, { initialTab: 1 }),
  page("/community/video/send", publishing.PostVideoScreen, {
    videoId: some,
    videoLocalPath: some,
    videoCoverBase64: some,
    tagId: some,
    tagName: some,
    tabId: text,
  }),
  page("/dailyTask", welfare.Welfare),
  page("/dailyTask/history", own(welfare.TaskHistory)),
  page("/decorate", decoration.DecorateScreen, {
    pendantId: text,
    bgcId: text,
    vipAnchor: text,
    showVip: text,
    ...decorateTab,
  }),
  page("/decorate/emojiPreview", decoration.EmojiPreview, {
    ...emoji,
    type: wholeIfAny,
    status: wholeIfAny,
    emojiType: wholeIfAny,
  }),
  page("/decorate/preview", decoration.DecoratePreviewScreen, { type: text, id: text }),
  page("/velt/demo", VeltDemo),
  page("/modal/book/:bookId/comments/send", CommentsSend, { bookId: some }),
  page("/modal/book/:bookId/:chapterId/:paragraphId", ParagraphCommentModal, paragraph), // a picture says nothing
  page("/modal/book/:bookId/:chapterId/:paragraphId/:paragraphContent", ParagraphCommentModal, paragraph),
  page("/modal/medal", people.ModalMedal, { badgeName: some, coverUrl: ownPicture, tip: some }),
  page("/modal/membership/memberPopWin", membership.MembershipDialogScreen, {
    bookId: text.or("0"),
    chapterId: text.or("0"),
  }),
  page("/modal/perference/setting", settings.PreferenceModal),
  page("/modal/redbean/readingSheet", credits.RedbeanSheet, { bookId: some }),
  page("/modal/redpacket/readingSheet", redPackets.RedpacketReadingSheet, { bookId: some, bookName: some }),
  page("/my", my.MyScreen),
  page("/my/account", own(my.AccountScreen)),
  page("/my/booklist", own(bookLists.MyBooklist)),
  page("/my/comments", people.MyCommentScreen),
  page("/my/coupon", own(my.CouponScreen), { type: text.or("0"), bookId: text }),
  page("/my/coupon/:type", own(my.CouponScreen), { type: text.or("0"), bookId: text }),
  page("/my/creditread", own(credits.CreditReadScreen)),
  page("/my/creditread/orderdetail", own(credits.OrderDetail), { orderId: text, channelId: text }),
  page("/my/creditread/recordlist", own(credits.RecordList)),
  page("/my/decorate", own(decoration.MyDecorateScreen), decorateTab),
  page("/my/emotion", own(people.MyEmotion)),
  page("/my/emotion/:bookId", own(people.EmotionDetailScreen), { bookId: some, emotionId: text.or("0") }),
  page("/my/favorite/authors", own(my.AuthorShelf)),
  page("/my/gift", credits.GiftExchangeScreen, { id: some }),
  page("/my/gift/record", own(credits.GiftExchangeHistoryScreen)),
  page("/my/level", own(levels.LevelScreen), { tabName: text.or("exp") }),
  page("/my/level/exprecordlist", own(levels.ExpRecordList)),
  page("/my/manage/remind", own(settings.UpdateNoticeManageScreen)),
  page("/my/manage/subscribe", own(settings.SubscribeManageScreen)),
  page("/my/medal", own(levels.LevelScreen), {}, { tabName: "badge" }),
  page("/my/membership", own(membership.OldMembership)),
  page("/my/message", own(settings.Messages), { index: wholeIfAny.or(0) }),
  page("/my/newmembership", welfare.WelfareMembershipScreen),
  page("/my/newmembership/record", own(welfare.Record)),
  page("/my/profile", own(my.MyProfile)),
  page("/my/readingDuration", own(levels.ReadingTimeScreen)),
  page("/my/redBean", own(credits.RedBeanScreen)),
  page("/my/setting", settings.SettingScreen),
  page("/my/setting/about", settings.AboutScreen),
  page("/my/setting/privacy", settings.PrivacyScreen),
  page("/my/ticket/month", own(my.MonthTicketScreen)),
  page("/my/upgraded/membership", membership.MembershipScreen, { buyYear: whole.or(0), origin: some }),
  page("/my/upgraded/membership/record", own(membership.MemRecordList)),
  page("/newbook", lists.NewBookScreen, named),
  page("/person/:userId", people.Person, { ...person, tab: text, jumpPop: text }),
  page("/person/:userId/badge", people.Medals, person),
  page("/person/:userId/booklist", people.BooklistSelf, person),
  page("/person/:userId/bookshelf", people.BookSelf, person),
  page("/post/detail/:postId", PostScreen, post),
  page("/post/:postId", PostScreen, post),
  page("/post/:postId/comment/:commentId", PostScreen, post),
  page("/post/:postId/videoFeed", PageViewFlowScreen, { postId: text.required }),
  page("/preference", settings.PreferenceSetting),
  page("/privacyPolicy", settings.PrivacyPolicyScreen),
  page("/rank", lists.RankScreen, rank),
  page("/rank/category", lists.RankScreen, rank),
  page("/rank/:tagId/:rankId/history", lists.RankHistoryScreen, {
    tagId: text.required,
    rankId: text.required,
    subTagId: text,
    rankName: text,
    rankNumIcon: text,
    bookType: text.or("-1"),
  }),
  page("/recommend/quick/read", RecommendQuickRead, { bookId: some, books: some, isFromRead: text.or("0") }),
  page("/redpacket/choose", redPackets.RedpacketChoose, { bookId: some, bookName: some }),
  page("/redpacket/my", own(redPackets.MyRedpacket), { tabName: text.or("grabList") }),
  page("/redpacket/send", redPackets.RedpacketSend, { ruleType: wholeIfAny.or(4), bookId: some, bookName: some }),
  page("/redpacket/square", redPackets.RedpacketSquare),
  page("/redpacket/:hongBaoId", redPackets.RedpacketDetail, { hongBaoId: text.required }),
  page("/role/rank/:rankType", roles.RoleRankScreen, {
    rankType: some,
    timeType: text.or("1").from("timeType", "fTimeType", "mTimeType", "oTimeType"),
  }),
  page("/role/:roleId", roles.RoleDetailScreen, { roleId: text.required, showBook: text }),
  page("/role/:roleId/comment/:commentId", roles.RoleCommentsDetailScreen, {
    roleId: some,
    commentId: some,
    currentId: some,
  }),
  page("/role/:roleId/fans", roles.FansScreen, { roleId: some }),
  page("/search", SearchScreen, { keyword: text, onlybook: is("true"), booklistId: text }),
  page("/search/:keyword/booklist", SearchBooklistScreen, { keyword: unescaped }),
  page("/store", BookStoreScreen, store, { isYouthMode: false }),
  page("/store/allrecommend", lists.ActRecommend),
  page("/store/finished", lists.FinishedScreen, named),
  page("/store/free", lists.FreeScreen, named),
  page("/store/love", lists.LoveScreen, { name: some }),
  page("/store/member-serial", lists.MemberSerialScreen),
  page("/store/newbook", lists.NewBookScreen, named),
  page("/store/plove", lists.PureLoveScreen, { name: text.or("caxcTab") }),
  page("/store/publication", lists.PublicationScreen),
  page("/store/secondRecommend/finished", lists.FinishedScreen, named),
  page("/store/secondRecommend/free", lists.FreeScreen, named),
  page("/store/secondRecommend/publication", lists.PublicationScreen),
  page("/store/:recPageName/:recName", lists.RecommendHistoryScreen, {
    recPageName: text.required,
    recName: text.required,
    title: some,
    tagId: some,
    tagName: some,
  }),
  page("/tag/:tagId", lists.TagDetailScreen, {
    tagId: text.required,
    secondTagId: text.from("subTagId"),
    sortTime: text,
    size: text,
    finishOrVip: text,
    orderBy: text,
  }),
  page("/tags", lists.TagsScreen),
  page("/tucao/:productId", my.TucaoScreen, { productId: text.required, privatekey: text }),
  page("/upgraded/membership/benefit", membership.MembershipBenefit, { origin: some, pageType: whole.or(0) }),
  page("/userAgreement", settings.UserAgreementScreen),
  page("/welfare", welfare.Welfare),
];
