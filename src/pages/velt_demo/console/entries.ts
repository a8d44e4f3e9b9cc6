/*
 * Holds the console's menu as text and parses it once, when the module loads. Each section is a
 * block of lines that becomes a list of entries, with null for a separator. The groups keep the
 * order in which the navigation shows the sections, while a merged record serves lookups by
 * section title. A page can find its own title by searching that record for the end of its
 * address.
 */
import { picture } from "../services/picture.ts";

/** What the console leads to: an address of the module or of the app, or the name of an action. */
export interface Entry {
  /**
   * Labels the entry's button, and also names the page when pageTitle is absent.
   */
  title: string;
  target: string;
  /** What its page calls itself, when that is something else. */
  pageTitle?: string;
}

/** "-" parts groups. A target without a slash is an action. */
const read = (lines: string) =>
  lines
    .trim()
    .split("\n")
    .map((line): Entry | null => {
      // The bar splits only with a space on both sides. "全部组件 | /velt/demo?section= | Velt" yields
      // all three parts, "设置 | /my/setting" leaves pageTitle undefined, and a fourth part would be
      // dropped. Only the block as a whole is trimmed, so its lines must not be indented: the
      // spaces would stay in the title, and an indented "-" would no longer part anything.
      const [title = "", target = "", pageTitle] = line.split(" | ");
      return title === "-" ? null : { title, target, pageTitle };
    });

/**
 * Sent as JSON in the books parameter of a quick reading address below. It is percent-encoded
 * there, so that quotes, brackets and Chinese text fit into a query value.
 */
const BOOKS = ["10816183100767603", "10815788300765903", "10816125000767303"].map((bookId, i) => ({
  bookId,
  bookName: `好书${i + 1}`,
  rankNum: 0,
  tags: ["短篇"],
}));
/**
 * The user id shared by several addresses below, from editing a book list to the personal page.
 */
const USER = "20011";

/**
 * The null entries keep their place in the array, because the console draws a line wherever it
 * meets one.
 */
type Sections = Record<string, (Entry | null)[]>;

/** Groups of sections by their titles; `null` parts a section's own groups. */
export const GROUPS: Sections[] = [
  {
    书城: read(`
书城 | /store
言情 | /store/love?name=ancientLove
纯爱 | /store/plove?name=cagcTab
-
搜索页 | /search
搜索页(选书返回) | /search?booklistId=1
-
排行榜 | /rank?tagId=-1000&rankId=ZeroRadod_HotSale
一品红文榜 | ${encodeURI("/rank/category?tagId=-1&rankId=Hot_Book&rankName=一品红文榜")}
完结 | /store/finished?name=caTab
连载 | /store/member-serial
免费 | /store/free?name=caTab
-
标签 | /tags
新书 | /store/newbook?name=caTab
书单 | /booklistSquare
角色 | /role/rank/1
出版 | /store/publication
-
新用户快速阅读 | /recommend/quick/read
-
阅读器内段评 | /modal/book/22436383000317602/43781951186241490/1/content
新用户快速阅读 - ?bookId&books | /recommend/quick/read?bookId=10816125000767303&books=${encodeURIComponent(JSON.stringify(BOOKS))}
阅读偏好设置 | /modal/perference/setting
-
UI-书城会员续费弹窗 | renewCard
联调接口-书城会员续费弹窗 | requestBookCityExpire
清除缓存-联调接口-书城会员续费弹窗 | cleanUpBookCityExpireCache
`),
    书架: read(`
书架 | /bookshelf
下架书 | /bookshelf/bookoffline/22436383000317602
书架数据 | /bookshelf/list
-
UI-会员折扣弹窗 | couponCard
联调接口-书架会员折扣弹窗 | requestFallMemberCoupon
清除缓存-联调接口-书架会员折扣弹窗 | cleanUpCouponCardPoppedUpCache
清除缓存-联调接口-用户优惠券 | cleanUpcouponPositionCache
`),
    社区: read(`
社区 | /community
发帖 | /community/sendpost?tabId=0
创建话题 | /community/topicCreate
视频feed | /post/invalidPostId/videoFeed
`),
    福利: read(`
福利页 | /welfare
任务记录 | /dailyTask/history
-
红包广场 | /redpacket/square
红包详情 | /redpacket/2120603489271372268
我的红包 | /redpacket/my
选择红包 | /redpacket/choose
发送红包 | /redpacket/send?ruleType=4
阅读页红包弹窗 | /modal/redpacket/readingSheet?bookId=10935259200949003&bookName=长安客
`),
    我的: read(`
我的 | /my
设置 | /my/setting
个人资料 | /my/profile
消息中心 | /my/message
阅读偏好 | /preference
-
月票 | /my/ticket/month
红豆 | /my/redBean
畅读券 | /my/coupon
畅读券(带书籍) | /my/coupon?bookId=22322981000467402
账户页 | /my/account
-
老会员 | /my/membership
新会员 | /my/upgraded/membership
新会员开通失败 | openingFailed
开通会员-自动续费 | autoSubscription
开通会员-非自动续费 | subscription
vuzuz-权益弹窗 | rightsCard
请求服务端获取弹窗 | requestMemberPopWin
会员权益 | /upgraded/membership/benefit
-
阅读时长 | /my/readingDuration
评论/心情 | /my/comments
等级/勋章 | /my/level
装扮空间 | /decorate
-
每日领币 | /my/newmembership
先读后付 | /my/creditread
-
关注作家 | /my/favorite/authors
我的书单 | /my/booklist
创建书单 | /booklist/create
编辑书单 | ${encodeURI(`/booklist/${USER}/edit?booklistName=书单名字哈哈哈&booklistDesc=我是一个书单书单书单`)}
书单增加书籍 | /booklist/1706/book/22436383000317602/add
书单编辑书籍 | /booklist/1706/book/5182692204165603/edit
礼品兑换 | /my/gift
-
组件-Membership | /velt/demo?tool=my_membership | My Membership Demo
`),
  },
  {
    个人主页: read(`
个人主页 | /person/${USER}?tab=community
TA的勋章 | /person/20002/badge
TA的书单 | /person/${USER}/booklist
TA读过的书 | /person/20002/bookshelf
`),
    书评: read(`
发表评论 | /book/10935593100951303/comments/send
书评/本章说 | /book/2890063200382403/comments
本章说 | /book/22436383000317602/43619620749819496/comment
作家的话 | /book/10935209300948603/29354032104461789/authorComment/268011537166303232
礼物墙 | /book/8576380900512603/comments/giftwall
评论详情 | /book/8576380900512603/comment/475307785135915008
粉丝榜 | /book/10935209300948603/fanslevel
`),
    其它页面: read(`
弹窗 | /modal/medal?badgeName=嗜书如命&coverUrl=${picture("medal/书/fan4")}&tip=离下一级还需阅读9.6小时（仅客户端）
PushWeb | https://m.kostra.example
`),
  },
  {
    组件: read(`
全部组件 | /velt/demo?section= | Velt
-
Emotion bar | /velt/demo?section=moods | Emotion Bar Demo
节点进度条 | /velt/demo?section=progress
TipsButton | /velt/demo?section=tips | TipsButton Demo
Badge | /velt/demo?section=badges | BadgeDemo
Marquee | /velt/demo?section=marquee
Button | /velt/demo?section=buttons | Button Demo
Tags | /velt/demo?section=tag_icons | TagIcon Demo
BookCover | /velt/demo?section=covers | BookCover Demo
BookItem | /velt/demo?demo=book_item
NewCommentItem | /velt/demo?demo=comment_item
UserInfo | /velt/demo?section=users
BookListItem | /velt/demo?section=book_lists | BookListItem Demo
PostItem | /velt/demo?demo=post_item
Tabify | /velt/demo?demo=tabify
Scroller | /velt/demo?demo=scroller
RichText | /velt/demo?demo=rich_text
Toast | /velt/demo?section=toasts | ToastDemo
ActionMenu | /velt/demo?section=action_menus | ActionMenu Demo
Colorful | /velt/demo?section=colorful | ColorfulView Demo
LikeAnimation | /velt/demo?section=likes | 点赞动画
Modal | /velt/demo?section=modals | ModalDemo
InputModal | /velt/demo?section=modals | ModalDemo
`),
  },
  {
    调试: read(`
切换环境 | /velt/demo?tool=environment | Env
Native联调 | /velt/demo?tool=native_bridge | NativeBridgeDebug
Native Data | /velt/demo?tool=native_data | NativeDataDebug
会员返利 | /velt/demo?tool=member_benefit | MemberBenefitDemo
Hibridge调用 | /velt/demo?tool=hibridge | HibridgeDemo
channel/ffi bi耗时测试 | timeReports
自定义档位开通 | /velt/demo?tool=membership_buy | 档位开通联调
`),
    设置: read(`
Settings | /velt/demo?tool=settings
`),
  },
];

/**
 * Merges the groups into one record. Section titles must therefore be unique across all groups:
 * with Object.assign a later section replaces an earlier one of the same title. The entry arrays
 * are shared with the groups, not copied.
 */
export const SECTIONS: Sections = Object.assign({}, ...GROUPS);

/** What the page whose address ends like this calls itself. */
export function titleOf(end: string) {
  // The first match in menu order wins, so the ending should be specific. "section=modals" fits
  // both Modal and InputModal, which is harmless as both name ModalDemo, while an empty ending
  // would match the very first entry, 书城. The optional chaining skips the separators.
  const entry = Object.values(SECTIONS)
    .flat()
    .find((entry) => entry?.target.endsWith(end));
  // For "tool=settings" there is no pageTitle, so the title Settings is returned; for
  // "section=tips" it is TipsButton Demo. When no target ends this way the result is undefined.
  return entry?.pageTitle ?? entry?.title;
}
