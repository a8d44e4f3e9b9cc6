/*
 * Runs the shop for frames, backgrounds, themes and emoticon packs. Each user's wardrobe holds
 * what they wear by kind and until when they have what they bought; statusOf, remarkOf and card
 * read it to show an item to that user. Buying and wearing are the two routes that change it, both
 * through putOn where something is worn. Decorations themselves are shared and are not changed
 * here. Owning follows from an item's way, the user's membership, or an end time that is still
 * ahead.
 */
import { type Call, type Feature, loggedIn, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import {
  backgrounds,
  CLOUD,
  type Decoration,
  decorations,
  type Kind,
  papers,
  pendants,
  type Skin,
  skins,
} from "../library/decorations.ts";
import { emoticonPacks } from "../library/emoticons.ts";
import { pay, perUser, type User } from "../users.ts";

const DAY = 86_400_000;
/**
 * The numbers by which requests name a kind: buy compares them with the item, wear turns them back
 * into a kind.
 */
const NUMBERS: Record<Kind, number> = { pendant: 1, background: 2, theme: 3, bgc: 4 };
const [OWNED, IN_USE, OVER] = [1, 2, 3];
/**
 * Infinity is later than any time, so the comparisons and Math.max below work for it without a
 * case of their own.
 */
const FOREVER = Number.POSITIVE_INFINITY;

const isForMembers = ({ way }: Decoration) => way === "members" || way === "yearly";

/** What was a user's until yesterday: a frame, and of whoever is no member any more all that members have. */
const lapsed = ({ id, isGuest }: User) =>
  isGuest ? [] : [pendants[3]!, ...(id === "10004" ? decorations.filter(isForMembers) : [])];

/** What a user wears, and until when they have what is or was theirs. */
const wardrobe = perUser((user) => ({
  worn: {} as Partial<Record<Kind, string>>,
  bought: new Map(lapsed(user).map((item) => [item.id, Date.now() - DAY])),
}));

const byId = (id: string | undefined) => decorations.find((decoration) => decoration.id === id);

function isTheirs({ id, way }: Decoration, user: User) {
  // A membership of 2 is the yearly one: it opens both sorts of members' items, any other
  // membership only those of way "members".
  if (way === "free" || (way === "members" && user.membership) || (way === "yearly" && user.membership === 2))
    return true;
  // An end time in the past stays in the map. The item is then no longer theirs, but still appears
  // among what they have had.
  return (wardrobe(user).bought.get(id) ?? 0) > Date.now(); // guests have bought nothing
}

function putOn(user: User, kind: Kind, id?: string) {
  const { worn } = wardrobe(user);
  worn[kind] = id;
  // Worked out anew on each change, whatever the kind, so the user's frame keeps in step with
  // worn; it becomes undefined when the frame is taken off.
  user.pendantUrl = byId(worn.pendant)?.imgUrl;
}

function statusOf(item: Decoration, user: User) {
  // Comes first, so an item whose activity is over shows as such even to those who own it.
  if (item.way === "over") return OVER;
  if (!isTheirs(item, user)) return 0;
  return wardrobe(user).worn[item.kind] === item.id ? IN_USE : OWNED;
}

/** The ways to pay for an item. Whoever has it for good has nothing to buy. */
const pricesOf = ({ id, price }: Decoration) => [
  { priceId: `${id}-30-${price}`, count: price, timeStr: "30天" },
  { priceId: `${id}-90-${price * 2}`, count: price * 2, timeStr: "90天", desc: "省三分之一" },
  { priceId: `${id}-0-${price * 5}`, count: price * 5, timeStr: "永久" },
];

function remarkOf(item: Decoration, user: User) {
  const until = wardrobe(user).bought.get(item.id);
  // A recorded end time goes before the item's way. Days are rounded up: with 36 hours left, two
  // days are shown.
  if (until === FOREVER) return "永久拥有";
  if (until !== undefined) return until > Date.now() ? `还剩${Math.ceil((until - Date.now()) / DAY)}天` : "已过期";
  return {
    free: "免费使用",
    coins: `${item.price}墨柚币起`,
    members: "会员免费",
    yearly: "年卡会员免费",
    activity: "参加活动领取",
    soon: "明天开始",
    over: "活动已结束",
  }[item.way];
}

const LABELS: Partial<Record<Decoration["way"], string>> = {
  members: "会员",
  yearly: "年卡",
  activity: "活动",
  soon: "上新",
};

/** An item as the shop shows it to a user. */
function card(item: Decoration, user: User) {
  const { id, name, imgUrl, desc, type, way, kind } = item;
  const common = {
    ...{ id, name, imgUrl, type, status: statusOf(item, user), remark: remarkOf(item, user), label: LABELS[way] },
    priceList: pricesOf(item),
    actBeginTime: way === "soon" ? Date.now() + DAY : way === "activity" ? 1798675200000 : undefined,
    actUrl: way === "activity" ? "/mirt/spring" : undefined,
  };
  // Frames and bgc items show the remark in place of their description; the other kinds do the
  // reverse and show the description as the remark.
  if (kind === "pendant" || kind === "bgc") return { ...common, desc: common.remark };
  const skin = {
    ...common,
    remark: desc,
    applyMode: (item as Skin).isDark ? 2 : 1,
    updateTime: 1,
    downloadUrl: `/pictures/package/${id}`,
  };
  // For these kinds imgUrl is the base of several pictures: a card for the shop, and a page or one
  // picture for each screen.
  if (kind === "background") return { ...skin, imgUrl: `${imgUrl}/card`, originImgUrl: `${imgUrl}/page` };
  const screens = ["shelf", "store", "welfare", "my"];
  return { ...skin, imgUrl: `${imgUrl}/card`, originImgUrlList: screens.map((screen) => `${imgUrl}/${screen}`) };
}

function userInfo(user: User) {
  const { worn } = wardrobe(user);
  // The kind bgc is called background here, whereas the kind "background" is not part of this
  // answer. With nothing worn, the frame's id is "0" and the other id is empty.
  const [pendant, background] = [byId(worn.pendant), byId(worn.bgc)];
  return {
    userId: user.id,
    nickName: user.name,
    avatar: user.id && `/pictures/avatar/${user.name}`,
    pendantId: pendant?.id ?? "0",
    pendantName: pendant?.name ?? "",
    pendantUrl: pendant?.imgUrl ?? "",
    pendantDesc: pendant && remarkOf(pendant, user),
    bgcId: background?.id ?? "",
    bgcName: background?.name ?? "",
    bgcUrl: background?.imgUrl ?? "",
    worthBalance: user.balance,
    iosWorthBalance: user.iosBalance,
    isMember: user.membership ? 1 : 0,
    isYearMember: user.membership === 2 ? 1 : 0,
  };
}

/**
 * Together with isForMembers this divides the shop: no item meets both tests, and what meets
 * neither goes under the general recommendations.
 */
const isFromActivity = ({ way }: Decoration) => way === "activity" || way === "soon" || way === "over";

/** The items as one titled part of a tab; nothing without any. */
const part = (title: string, items: readonly Decoration[], user: User) =>
  items.length ? { title, items: items.map((item) => card(item, user)) } : undefined;

/** A tab of the shop, and what the user has of it, or has had. */
const tabs = (list: readonly Decoration[]) => ({
  shop: ({ user }: Call) => ({
    userInfo: userInfo(user),
    recommendInfo: part(
      "热门推荐",
      list.filter((item) => !isForMembers(item) && !isFromActivity(item)),
      user,
    ),
    memberInfo: part("会员专属", list.filter(isForMembers), user),
    actInfo: part("活动专属", list.filter(isFromActivity), user),
  }),
  // Includes what has run out, so that it can be shown as expired. Guests get nothing, although
  // free items count as theirs elsewhere.
  owned: ({ user }: Call) => ({
    userInfo: userInfo(user),
    useInfo: part(
      "已拥有",
      list.filter((item) => !user.isGuest && (isTheirs(item, user) || wardrobe(user).bought.has(item.id))),
      user,
    ),
  }),
});
/**
 * The order must be the same on both sides. Mind the names: paperTabs serve the backgroundInfo
 * routes and backgroundTabs the bgcInfo ones. The cast is needed because map gives an array
 * without a fixed length.
 */
const [pendantTabs, paperTabs, skinTabs, backgroundTabs] = [pendants, papers, skins, backgrounds].map(tabs) as [
  ReturnType<typeof tabs>,
  ReturnType<typeof tabs>,
  ReturnType<typeof tabs>,
  ReturnType<typeof tabs>,
];

/** Something of every kind, for the first tab. */
function recommended(title: string, fits: (item: Decoration) => boolean, user: User) {
  // Filters before it cuts, so the count is of fitting items. The test applies to decorations
  // only; the packs are the members' ones in either section.
  const some = (list: readonly Decoration[], count: number) =>
    list
      .filter(fits)
      .slice(0, count)
      .map((item) => card(item, user));
  return {
    title,
    pendantList: some(pendants, 12),
    bgcList: some(backgrounds, 3),
    emojiList: emoticonPacks.filter(({ isForMembers }) => isForMembers).map((pack) => packCard(pack, user)),
    backgroundList: some(papers, 3),
    themeList: some(skins, 3),
  };
}

const emoticonUrl = (id: string) => `${CLOUD}/emoticon/${id}`;

/**
 * A pack is shown by its first emoticon, so it must have one. Status 0 means that the pack is for
 * members and the user is none.
 */
function packCard({ id, name, isBig, isForMembers, emoticons }: (typeof emoticonPacks)[number], user: User) {
  return {
    packageId: id,
    name,
    imgUrl: emoticonUrl(emoticons[0]!.id),
    desc: `${name}，共${emoticons.length}个表情`,
    remark: isForMembers ? "会员专属" : "免费使用",
    status: isForMembers && !user.membership ? 0 : 1,
    type: isForMembers ? 1 : 0,
    emojiType: isBig ? 4 : 2,
  };
}

function buy({ body: { type, id, priceId }, user }: Call) {
  const item = byId(id);
  // Prices are worked out again and matched by id, which contains the amount: once 100 becomes
  // 120, "x-30-100" is not found and the user has to choose again.
  const price = item && pricesOf(item).find((price) => price.priceId === priceId);
  if (!item || !price || NUMBERS[item.kind] !== type || item.way !== "coins")
    throw new Refusal(20011, "价格有变化，请重新选择");
  const { bought } = wardrobe(loggedIn(user));
  // Time left is kept: 10 days left and 30 bought make 40, while something expired starts from
  // now.
  const until = Math.max(bought.get(id) ?? 0, Date.now());
  if (until === FOREVER) throw new Refusal(20012, "已经永久拥有了");
  // Paying throws if the balance is too low, so it must come before the wardrobe is changed.
  pay(user, price.count);
  // Reads the days from the middle of "id-days-amount", which works as long as no item id has a
  // hyphen. 0 days means for good.
  const days = Number(priceId.split("-")[1]);
  bought.set(id, days ? until + days * DAY : FOREVER);
  // Frames and bgc items are worn as soon as they are bought; the other kinds wait for a request
  // to wear them.
  if (item.kind === "pendant" || item.kind === "bgc") putOn(user, item.kind, id);
}

function wear({ body: { type, operationType, id }, user }: Call) {
  const kind = (Object.keys(NUMBERS) as Kind[]).find((kind) => NUMBERS[kind] === type)!;
  const item = byId(id);
  // Owning is checked only when putting something on, so an item that has run out can still be
  // taken off.
  if (operationType && item && !isTheirs(item, loggedIn(user))) throw new Refusal(20013, "还没有拥有这个装扮");
  putOn(loggedIn(user), kind, operationType ? id : undefined);
  return {};
}

export default {
  "GET /api/v1/decoration/recommendInfo": ({ user }) => ({
    userInfo: userInfo(user),
    adList: ads(686, 232).slice(0, 3),
    recommendInfo: recommended("热门推荐", (item) => !isForMembers(item) && !isFromActivity(item), user),
    memberInfo: recommended("会员专属", isForMembers, user),
  }),
  "GET /api/v1/decoration/pendantInfo": pendantTabs.shop,
  "GET /api/v1/decoration/myPendantInfo": pendantTabs.owned,
  "GET /api/v1/decoration/backgroundInfo": paperTabs.shop,
  "GET /api/v1/decoration/myBackgroundInfo": paperTabs.owned,
  "GET /api/v1/decoration/themeInfo": skinTabs.shop,
  "GET /api/v1/decoration/myThemeInfo": skinTabs.owned,
  "GET /api/v1/decoration/bgcInfo": backgroundTabs.shop,
  "GET /api/v1/decoration/myBgcInfo": backgroundTabs.owned,
  "GET /api/v1/decoration/themeInfoById": ({ query, user }) => ({
    userInfo: userInfo(user),
    themeInfo: skins.filter(({ id }) => id === query.themeId).map((item) => card(item, user))[0],
  }),
  "GET /api/v1/decoration/backgroundInfoById": ({ query, user }) => ({
    userInfo: userInfo(user),
    backgroundInfo: papers.filter(({ id }) => id === query.backgroundId).map((item) => card(item, user))[0],
  }),
  "POST /api/v1/decoration/buy": buy,
  "POST /api/v1/decoration/use": wear,
  "POST /logreport/groupInfo/reportAppLog": () => ({}),
  "GET /api/v1/decoration/myObtainBgcs": ({ user }) => {
    // These are the decorations as they are, not cards, so they have no status or prices. The
    // second part gives every logged-in user the members' items, whatever their membership.
    const items = backgrounds.filter((item) => !user.isGuest && isTheirs(item, user));
    return {
      userInfo: userInfo(user),
      obtainBgcsInfo: { title: "我的装扮", items: items.filter((item) => !isForMembers(item)) },
      memberInfo: { title: "会员装扮", items: user.isGuest ? [] : backgrounds.filter(isForMembers) },
    };
  },
  "GET /api/v1/decoration/emojiInfo": ({ user }) => {
    // The order of false and true gives the free packs first, then the members' packs.
    const [free, forMembers] = [false, true].map((isWanted) =>
      emoticonPacks.filter(({ isForMembers }) => isForMembers === isWanted).map((pack) => packCard(pack, user)),
    );
    return {
      userInfo: userInfo(user),
      recommendInfo: { title: "福利专属", items: free },
      memberInfo: { title: "会员专属", items: forMembers },
    };
  },
  "GET /api/v1/decoration/myEmojiPack": ({ user }) => ({
    lastCreateTime: 1798675200,
    userInfo: userInfo(user),
    useInfo: { title: "我的表情", items: [] },
    items: emoticonPacks.map(({ id, isBig, isForMembers, emoticons }) => ({
      packId: id,
      emojiType: isBig ? 4 : 2,
      smallUrl: emoticonUrl(emoticons[0]!.id),
      type: isForMembers ? 1 : 0,
    })),
  }),
  "GET /api/v1/emoji/detail": ({ query, user }) => {
    const pack = emoticonPacks.find(({ id }) => id === query.packId);
    // An unknown pack leaves emojiPackInfo undefined and so out of the JSON.
    return { emojiPackInfo: pack && packCard(pack, user) };
  },
  "GET /api/v1/emoji/getEmojiList": ({ query }) => {
    // An unknown pack counts as one without emoticons and gives an empty list, not an error. All
    // emoticons come as a single page.
    const { emoticons = [] } = emoticonPacks.find(({ id }) => id === query.packId) ?? {};
    const items = emoticons.map(({ id, meaning }) => {
      const url = emoticonUrl(id);
      return { emojiId: id, meaning, emojiSmallImage: url, emojiMainImage: url };
    });
    return { total: items.length, pageIndex: 1, pageSize: items.length, isLast: 1, items };
  },
} satisfies Feature;
