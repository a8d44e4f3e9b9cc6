/*
 * Builds the route table from small groups of fields that several addresses share. A route hands
 * its fields to page(), which reads them from the address when the page is drawn and passes them
 * on as props; a key that no field names does not reach the page. Pages given as { Page } are
 * imported with this module, the others through import() when first needed. Fixed values in the
 * last argument tell apart addresses that open the same screen, and the address can't override
 * them.
 */
import { ownPicture } from "#core/http/own_address.ts";
import { by, text } from "#core/model/decode.ts";
import { BookShelf } from "./book_shelf.tsx";
import { BookStoreScreen } from "./book_store.tsx";
import { MyScreen, SquareScreen, Welfare, ZqMainScreen } from "./main_screen.tsx";
import { is, page, preloadPages, unescaped, whole, wholeIfAny } from "./page.tsx";

/**
 * Gives the page a text even when the address lacks the key, where a bare text field leaves the
 * prop undefined. Pages that take this field need no check for undefined; swapping it for text
 * would hand them one.
 */
const some = text.or("");

/**
 * Shared by the author's page and the list of the author's posts. The list adds isOwn, which is
 * true unless the address says "0": "/author/42/postlist" gives authorId "42" and isOwn true, and
 * "?isOwn=0" makes it false.
 */
const author = { authorId: some };
/**
 * The id stays a text, because a number beyond 2^53 would lose digits. Routes add their own fields
 * to this group. The comments page, for one, adds subIndex, which is 1 for "1" and 2 for anything
 * else: "/book/9/comments?subIndex=3" gives bookId "9" and subIndex 2.
 */
const book = { bookId: text.required };
/**
 * Serves both creating and editing, which open the same page. The path for creating holds no
 * booklistId, so the field has a fallback here instead of being required as in the group for
 * existing lists. "/booklist/5/edit" takes "5" from the path, and "/booklist/create?bookId=9"
 * brings just the book.
 */
const bookList = { booklistId: some, booklistName: text, booklistDesc: text, bookId: text };
/**
 * Shared by the shop and the reader's own decorations. Without a tab in the address the page gets
 * undefined and has to choose one itself. The group named tab further down is a different one, for
 * the community's lists.
 */
const decorateTab = { tab: text };
/**
 * The preview's route adds type, status and emojiType to these as numbers, and one that can't be
 * read counts as absent instead of failing the page: "type=abc" gives undefined. isMemberEmoji
 * stays a text, "1" when absent, so comparing it strictly with the number 1 fails. imgUrl is read
 * by ownPicture, as the medal's coverUrl is, and not as a plain text.
 */
const emoji = { packageId: text, imgUrl: ownPicture, isMemberEmoji: text.or("1"), name: text, desc: text };
/**
 * For addresses that name an existing list in their path: its page, its comments, adding a book
 * and the search within it. That search opens the same file as "/search", where booklistId is
 * optional: "/booklist/7/search?keyword=x" gives booklistId "7" and keyword "x".
 */
const list = { booklistId: text.required };
/**
 * For lists whose page can do without a name. "/store/love" and "/store/plove" stay out of this
 * group because their pages get a fallback when the name is absent, "caxcTab" for the latter.
 */
const named = { name: text };
/**
 * For the addresses under "/person/:userId", where the path brings the id. The similar group user
 * leaves it optional, so the two can't be exchanged: the addresses that use user have no id in
 * their paths.
 */
const person = { userId: text.required };
/**
 * Three addresses open the post screen with this group. The comment may come from the path or the
 * query: "/post/5/comment/9" and "/post/5?commentId=9" both give postId "5" and commentId "9".
 * isSheet is true for exactly "1", so "isSheet=true" gives false.
 */
const post = { postId: text.required, commentId: text, isSheet: is("1"), anchorComment: text, currentReplyId: text };
/**
 * Shared by "/rank" and "/rank/category", which open the same screen with the same props. periodId
 * is the one number here; "periodId=abc" counts as absent and the page still opens. The history
 * page has its own fields, since its path brings tagId and rankId and it requires both.
 */
const rank = { bookType: text, rankId: text, rankName: text, tagId: text, subTagId: text, periodId: wholeIfAny };
/**
 * Shared by "/" and "/store". Both fix isYouthMode to false, so "/store?isYouthMode=true" changes
 * nothing; as a tab of the main screen the store gets that value from the tab's props instead.
 */
const store = { catName: some };
/**
 * Two addresses use this group, one with the paragraph's content as the last part of its path and
 * one without it. The content is decoded here because path values arrive escaped; one that can't
 * be decoded, such as "50%", stays as it is. pageModel and isHot are numbers, 0 when absent.
 * isVipChapter is a text, and "0" counts as true in a plain condition, so the page has to compare
 * it.
 */
const paragraph = {
  ...book,
  chapterId: text.required,
  paragraphId: text.required,
  paragraphContent: unescaped,
  pageModel: wholeIfAny.or(0),
  isHot: wholeIfAny.or(0),
  isVipChapter: text.or("0"),
};
/**
 * For a community tab's list of tags and its list of topics, one screen told apart by the fixed
 * initialTab. "/community/tab/topiclist/%E5%A5%BD/3" gives title "好", tabId 3 and initialTab 1.
 * tabId is a number here, while the community's other addresses read it as a text; "x" in its
 * place fails the page when it is drawn.
 */
const tab = { title: unescaped, tabId: whole.required };
/**
 * For fans and the three lists of what a reader follows, where the id may come in the query or be
 * left out. The three lists share a screen and differ in the fixed initialTab:
 * "/community/myfocus/userlist?userId=8&initialTab=0" still opens tab 2.
 */
const user = { userId: text };

/**
 * Every page that a URL can open, in the order in which the host learns of them: its address, its file, and what it takes
 * from the address. A file loads at its first use.
 */
export const routes = [
  page("/", { Page: BookStoreScreen }, store, { isYouthMode: false }),
  page("/_main", { Page: ZqMainScreen }, { url: text }),
  page("/author/:authorId", () => import("#pages/author/author_screen.tsx"), { ...author, jumpPop: some }),
  page("/author/:authorId/postlist", () => import("#pages/author/author_post_list.tsx"), {
    ...author,
    isOwn: by((found) => found !== "0"),
  }),
  page("/book/:bookId/comment/:commentId", () => import("#pages/book_comment/comment_detail_screen.tsx"), {
    ...book,
    commentId: text.required,
    currentId: text.or("0"),
    fromList: text,
  }),
  page("/book/:bookId/comments", () => import("#pages/book_comment/comment_screen.tsx"), {
    ...book,
    subIndex: by((found) => (found === "1" ? 1 : 2)), // the newest, or else the recommended first
  }),
  page("/book/:bookId/comments/giftwall", () => import("#pages/book_comment/gift_wall.tsx"), book),
  page("/book/:bookId/fanslevel", () => import("#pages/fanslevel/fanslevel_screen.tsx"), book),
  page(
    "/book/:bookId/:chapterId/authorComment/:commentId",
    () => import("#pages/book_comment/author_comment_detail_screen.tsx"),
    {
      ...book,
      chapterId: text.required,
      commentId: text.required,
    },
  ),
  page("/book/:bookId/:chapterId/comment", () => import("#pages/book_comment/chapter_comment_screen.tsx"), {
    ...book,
    chapterId: text.required,
    currentId: text,
  }),
  page("/booklist/create", () => import("#pages/book_list/book_list_create_page.tsx"), bookList),
  page("/booklist/rank", () => import("#pages/book_list/book_list_read_bean_rank_screen.tsx"), { type: text }),
  page("/booklist/:booklistId", () => import("#pages/book_list/book_list_detail_screen.tsx"), list),
  page("/booklist/:booklistId/book/:bookId/:type", () => import("#pages/book_list/add_to_book_list.tsx"), {
    ...list,
    ...book,
  }),
  page("/booklist/:booklistId/comment", () => import("#pages/book_list/book_list_comment_screen.tsx"), {
    ...list,
    currentId: some,
  }),
  page("/booklist/:booklistId/edit", () => import("#pages/book_list/book_list_create_page.tsx"), bookList),
  page("/booklist/:booklistId/search", () => import("#pages/search/search.tsx"), { ...list, keyword: text }),
  page(
    "/booklistSquare",
    () => {
      // The pattern is tested against the paths as written in this table, not against opened
      // addresses. The colon therefore picks "/booklist/:booklistId" and the paths below it, and
      // leaves out "/booklist/create" and "/booklist/rank". It must run in the loader: while the
      // table is being built, the entries further down are not listed yet.
      preloadPages(/^\/booklist\/:/); // a tapped list opens at once
      // The preloads above are started but not awaited, so the square's own file does not wait for
      // them to finish. The loader must return this promise, because page() takes the default
      // export from it.
      return import("#pages/book_list/book_list_screen.tsx");
    },
    named,
  ),
  page("/bookshelf", { Page: BookShelf }),
  page("/bookshelf/bookoffline/:bookId", () => import("#pages/bookshelf/book_detail_offline.tsx"), {
    ...book,
    bookName: text,
    authorName: text,
  }),
  page("/bookshelf/list", () => import("#pages/velt_demo/db_data_view.tsx")),
  page("/community", { Page: SquareScreen }, { tabId: text }),
  page("/community/mycommunity", () => import("#pages/my_community/my_community_screen.tsx"), {}, { initialTab: 0 }),
  page(
    "/community/mycommunity/like",
    () => import("#pages/my_community/my_community_screen.tsx"),
    {},
    { initialTab: 1 },
  ),
  page("/community/myfans", () => import("#pages/my_community/my_fans_screen.tsx"), user),
  page("/community/myfocus/taglist", () => import("#pages/my_community/my_focus_screen.tsx"), user, { initialTab: 0 }),
  page("/community/myfocus/topiclist", () => import("#pages/my_community/my_focus_screen.tsx"), user, {
    initialTab: 1,
  }),
  page("/community/myfocus/userlist", () => import("#pages/my_community/my_focus_screen.tsx"), user, { initialTab: 2 }),
  page("/community/sendpost", () => import("#pages/community_publish/send_invitation.tsx"), {
    tagId: some,
    tagName: some,
    tabId: text,
  }),
  page("/community/sendpost/picktopic", () => import("#pages/community_publish/pick_topic_screen.tsx"), {
    tabId: text.or("0"),
  }),
  page(
    "/community/sendpost/search",
    () => import("#pages/search/search.tsx"),
    { keyword: text },
    { source: "sendpost" },
  ),
  page("/community/sendpost/searchtopic", () => import("#pages/community_publish/search_topic_screen.tsx"), {
    canCreateTopic: is("true"),
  }),
  page("/community/tab/taglist/:title/:tabId", () => import("#pages/community_topic/tab_topic_list_screen.tsx"), tab, {
    initialTab: 0,
  }),
  page(
    "/community/tab/topiclist/:title/:tabId",
    () => import("#pages/community_topic/tab_topic_list_screen.tsx"),
    tab,
    { initialTab: 1 },
  ),
  page(
    "/community/tag/:id",
    () => import("#pages/community_topic/topic_detail_screen.tsx"),
    { id: text.required },
    { type: 1 },
  ),
  page("/community/taglist", () => import("#pages/community_topic/topic_list_screen.tsx"), {}, { initialTab: 0 }),
  page(
    "/community/topic/:id",
    () => import("#pages/community_topic/topic_detail_screen.tsx"),
    { id: text.required },
    { type: 2 },
  ),
  page("/community/topicCreate", () => import("#pages/community_publish/topic_create_screen.tsx"), { titleName: text }),
  page("/community/topicCreate/search", () => import("#pages/community_publish/topic_create_search_screen.tsx"), {
    titleName: text,
  }),
  page("/community/topiclist", () => import("#pages/community_topic/topic_list_screen.tsx"), {}, { initialTab: 1 }),
  page("/community/video/send", () => import("#pages/community_publish/post_video.tsx"), {
    videoId: some,
    videoLocalPath: some,
    videoCoverBase64: some,
    tagId: some,
    tagName: some,
    tabId: text,
  }),
  page("/dailyTask", { Page: Welfare }),
  page("/dailyTask/history", () => import("#pages/welfare/task_history.tsx")),
  page("/decorate", () => import("#pages/decorate/decorate_screen.tsx"), {
    pendantId: text,
    bgcId: text,
    vipAnchor: text,
    showVip: text,
    ...decorateTab,
  }),
  page("/decorate/emojiPreview", () => import("#pages/decorate/emoji_preview.tsx"), {
    ...emoji,
    type: wholeIfAny,
    status: wholeIfAny,
    emojiType: wholeIfAny,
  }),
  page("/decorate/preview", () => import("#pages/decorate/decorate_preview_screen.tsx"), { type: text, id: text }),
  page("/velt/demo", () => import("#pages/velt_demo/velt_demo.tsx")),
  page("/modal/book/:bookId/comments/send", () => import("#pages/book_comment/comments_send.tsx"), { bookId: some }),
  page(
    "/modal/book/:bookId/:chapterId/:paragraphId",
    () => import("#pages/paragraph_comment/paragraph_comment_modal.tsx"),
    paragraph, // a picture says nothing
  ),
  page(
    "/modal/book/:bookId/:chapterId/:paragraphId/:paragraphContent",
    () => import("#pages/paragraph_comment/paragraph_comment_modal.tsx"),
    paragraph,
  ),
  page("/modal/medal", () => import("#pages/person/modal_medal.tsx"), {
    badgeName: some,
    coverUrl: ownPicture,
    tip: some,
  }),
  page("/modal/membership/memberPopWin", () => import("#pages/membership/membership_dialog_screen.tsx"), {
    bookId: text.or("0"),
    chapterId: text.or("0"),
  }),
  page("/modal/perference/setting", () => import("#pages/preference/preference_modal.tsx")),
  page("/modal/redbean/readingSheet", () => import("#pages/red_beans/redbean_sheet.tsx"), { bookId: some }),
  page("/modal/redpacket/readingSheet", () => import("#pages/red_packets/redpacket_reading_sheet.tsx"), {
    bookId: some,
    bookName: some,
  }),
  page("/my", { Page: MyScreen }),
  page("/my/account", () => import("#pages/my/account/account_screen.tsx")),
  page("/my/booklist", () => import("#pages/book_list/my_booklist.tsx")),
  page("/my/comments", () => import("#pages/person/my_comments.tsx")),
  page("/my/coupon", () => import("#pages/my/coupon/coupon_screen.tsx"), { type: text.or("0"), bookId: text }),
  page("/my/coupon/:type", () => import("#pages/my/coupon/coupon_screen.tsx"), { type: text.or("0"), bookId: text }),
  page("/my/creditread", () => import("#pages/credit_read/credit_read.tsx")),
  page("/my/creditread/orderdetail", () => import("#pages/credit_read/order_detail.tsx"), {
    orderId: text,
    channelId: text,
  }),
  page("/my/creditread/recordlist", () => import("#pages/credit_read/record_list.tsx")),
  page("/my/decorate", () => import("#pages/decorate/my_decorate_screen.tsx"), decorateTab),
  page("/my/emotion", () => import("#pages/moods/my_emotion.tsx")),
  page("/my/emotion/:bookId", () => import("#pages/moods/emotion_detail_screen.tsx"), {
    bookId: some,
    emotionId: text.or("0"),
  }),
  page("/my/favorite/authors", () => import("#pages/my/authors/author_shelf.tsx")),
  page("/my/gift", () => import("#pages/gift_codes/gift_exchange_screen.tsx"), { id: some }),
  page("/my/gift/record", () => import("#pages/gift_codes/gift_exchange_history.tsx")),
  page("/my/level", () => import("#pages/level/level_screen.tsx"), { tabName: text.or("exp") }),
  page("/my/level/exprecordlist", () => import("#pages/level/exp_record_list.tsx")),
  page("/my/manage/remind", () => import("#pages/setting/update_notice_manage_screen.tsx")),
  page("/my/manage/subscribe", () => import("#pages/setting/subscribe_manage_screen.tsx")),
  page("/my/medal", () => import("#pages/level/level_screen.tsx"), {}, { tabName: "badge" }),
  page("/my/membership", () => import("#pages/membership/old/old_membership.tsx")),
  page("/my/message", () => import("#pages/message/messages.tsx"), { index: wholeIfAny.or(0) }),
  page("/my/newmembership", () => import("#pages/coin_package/welfare_membership_screen.tsx")),
  page("/my/newmembership/record", () => import("#pages/coin_package/record.tsx")),
  page("/my/profile", () => import("#pages/my/profile/my_profile.tsx")),
  page("/my/readingDuration", () => import("#pages/reading_time/reading_time_screen.tsx")),
  page("/my/redBean", () => import("#pages/red_beans/red_bean_screen.tsx")),
  page("/my/setting", () => import("#pages/setting/setting_screen.tsx")),
  page("/my/setting/about", () => import("#pages/setting/about_screen.tsx")),
  page("/my/setting/privacy", () => import("#pages/setting/privacy_screen.tsx")),
  page("/my/ticket/month", () => import("#pages/my/ticket/month_ticket_screen.tsx")),
  page("/my/upgraded/membership", () => import("#pages/membership/membership_screen.tsx"), {
    buyYear: wholeIfAny.or(0),
    origin: some,
  }),
  page("/my/upgraded/membership/record", () => import("#pages/membership/mem_record_list.tsx")),
  page("/newbook", () => import("#pages/store_lists/new_book_screen.tsx"), named),
  page("/person/:userId", () => import("#pages/person/person.tsx"), { ...person, tab: text, jumpPop: text }),
  page("/person/:userId/badge", () => import("#pages/person/medals.tsx"), person),
  page("/person/:userId/booklist", () => import("#pages/person/booklist_self.tsx"), person),
  page("/person/:userId/bookshelf", () => import("#pages/person/book_self.tsx"), person),
  page("/post/detail/:postId", () => import("#pages/community/post/post_screen.tsx"), post),
  page("/post/:postId", () => import("#pages/community/post/post_screen.tsx"), post),
  page("/post/:postId/comment/:commentId", () => import("#pages/community/post/post_screen.tsx"), post),
  page("/post/:postId/videoFeed", () => import("#pages/community/video_feed/page_view_flow_screen.tsx"), {
    postId: text.required,
  }),
  page("/preference", () => import("#pages/preference/preference_setting.tsx")),
  page("/privacyPolicy", () => import("#pages/setting/policy/privacy_policy_screen.tsx")),
  page("/rank", () => import("#pages/rank/rank_screen.tsx"), rank),
  page("/rank/category", () => import("#pages/rank/rank_screen.tsx"), rank),
  page("/rank/:tagId/:rankId/history", () => import("#pages/rank/rank_history_screen.tsx"), {
    tagId: text.required,
    rankId: text.required,
    subTagId: text,
    rankName: text,
    rankNumIcon: text,
    bookType: text.or("-1"),
  }),
  page("/recommend/quick/read", () => import("#pages/quick_read/quick_read.tsx"), {
    bookId: some,
    books: some,
    isFromRead: text.or("0"),
  }),
  page("/redpacket/choose", () => import("#pages/red_packets/redpacket_choose.tsx"), { bookId: some, bookName: some }),
  page("/redpacket/my", () => import("#pages/red_packets/my_redpacket.tsx"), { tabName: text.or("grabList") }),
  page("/redpacket/send", () => import("#pages/red_packets/redpacket_send.tsx"), {
    ruleType: wholeIfAny.or(4),
    bookId: some,
    bookName: some,
  }),
  page("/redpacket/square", () => import("#pages/red_packets/redpacket_square.tsx")),
  page("/redpacket/:hongBaoId", () => import("#pages/red_packets/redpacket_detail.tsx"), { hongBaoId: text.required }),
  page("/role/rank/:rankType", () => import("#pages/role/role_rank_screen.tsx"), {
    rankType: some,
    timeType: text.or("1").from("timeType", "fTimeType", "mTimeType", "oTimeType"),
  }),
  page("/role/:roleId", () => import("#pages/role/role_detail_screen.tsx"), { roleId: text.required, showBook: text }),
  page("/role/:roleId/comment/:commentId", () => import("#pages/role/role_comments_detail_screen.tsx"), {
    roleId: some,
    commentId: some,
    currentId: some,
  }),
  page("/role/:roleId/fans", () => import("#pages/role/fans_screen.tsx"), { roleId: some }),
  page("/search", () => import("#pages/search/search.tsx"), { keyword: text, onlybook: is("true"), booklistId: text }),
  page("/search/:keyword/booklist", () => import("#pages/search/search_booklist.tsx"), { keyword: unescaped }),
  page("/store", { Page: BookStoreScreen }, store, { isYouthMode: false }),
  page("/store/allrecommend", () => import("#pages/store_lists/act_recommend.tsx")),
  page("/store/finished", () => import("#pages/store_lists/finished_screen.tsx"), named),
  page("/store/free", () => import("#pages/store_lists/free_screen.tsx"), named),
  page("/store/love", () => import("#pages/store_lists/love_screen.tsx"), { name: some }),
  page("/store/member-serial", () => import("#pages/store_lists/member_serial_screen.tsx")),
  page("/store/newbook", () => import("#pages/store_lists/new_book_screen.tsx"), named),
  page("/store/plove", () => import("#pages/store_lists/pure_love_screen.tsx"), { name: text.or("caxcTab") }),
  page("/store/publication", () => import("#pages/store_lists/publication_screen.tsx")),
  page("/store/secondRecommend/finished", () => import("#pages/store_lists/finished_screen.tsx"), named),
  page("/store/secondRecommend/free", () => import("#pages/store_lists/free_screen.tsx"), named),
  page("/store/secondRecommend/publication", () => import("#pages/store_lists/publication_screen.tsx")),
  page("/store/:recPageName/:recName", () => import("#pages/store_lists/recommend_history_screen.tsx"), {
    recPageName: text.required,
    recName: text.required,
    title: some,
    tagId: some,
    tagName: some,
  }),
  page("/tag/:tagId", () => import("#pages/tag/tag_detail_screen.tsx"), {
    tagId: text.required,
    secondTagId: text.from("subTagId"),
    sortTime: text,
    size: text,
    finishOrVip: text,
    orderBy: text,
  }),
  page("/tags", () => import("#pages/tag/tags_screen.tsx")),
  page("/tucao/:productId", () => import("#pages/my/feedback/tucao_screen.tsx"), {
    productId: text.required,
    privatekey: text,
  }),
  page("/upgraded/membership/benefit", () => import("#pages/membership/membership_benefit.tsx"), {
    origin: some,
    pageType: whole.or(0),
  }),
  page("/userAgreement", () => import("#pages/setting/user_agreement_screen.tsx")),
  page("/welfare", { Page: Welfare }),
];
