import { drawBackground, drawFrame } from "../drawing/decoration.ts";
import { drawEmoticon } from "../drawing/emoticon.ts";
import { type Call, type Feature, loggedIn } from "../feature.ts";
import { backgrounds, CLOUD, EVERYONE, pendants } from "../library/decorations.ts";
import { emoticonPacks } from "../library/emoticons.ts";
import { perUser, type User } from "../users.ts";
import { picture } from "./pictures.ts";

const [PENDANT, BACKGROUND] = [1, 4];

/** The ids of what a user wears, by kind. */
const worn = perUser((): Record<number, string> => ({}));

const nameOf = (list: typeof pendants, id = "") => list.find((decoration) => decoration.id === id);

function userInfo(user: User) {
  const { [PENDANT]: pendantId = "", [BACKGROUND]: bgcId = "" } = worn(user);
  const [pendant, background] = [nameOf(pendants, pendantId), nameOf(backgrounds, bgcId)];
  return {
    userId: user.id,
    nickName: user.name,
    avatar: `/pictures/avatar/${user.id}`,
    pendantId,
    pendantName: pendant?.name,
    pendantUrl: pendant?.imgUrl,
    bgcId,
    bgcName: background?.name,
    bgcUrl: background?.imgUrl,
    worthBalance: user.balance,
    iosWorthBalance: user.balance,
    isMember: user.membership ? 1 : 0,
    isYearMember: user.membership === 2 ? 1 : 0,
  };
}

/** An item as the shop shows it: everyone has the free ones. */
const forShop = (kind: number, user: User) => (decoration: (typeof pendants)[number]) => ({
  ...decoration,
  remark: decoration.type === EVERYONE ? "书友都在用" : "会员期间免费使用",
  status: worn(user)[kind] === decoration.id ? 2 : decoration.type === EVERYONE ? 1 : 0,
  priceList: [{ priceId: `${decoration.id}30`, count: 300, timeStr: "30天" }],
});

/** A tab of the shop, or what the user has of it. */
const tabs = (kind: number, list: typeof pendants) => ({
  shop: ({ user }: Call) => {
    const items = list.map(forShop(kind, user));
    return {
      userInfo: userInfo(user),
      recommendInfo: { title: "热门推荐", items },
      memberInfo: { title: "会员专属", items: items.filter(({ type }) => type !== EVERYONE) },
    };
  },
  owned: ({ user }: Call) => ({
    userInfo: userInfo(user),
    useInfo: { title: "我的装扮", items: list.map(forShop(kind, user)).filter(({ status }) => status > 0) },
  }),
});
const pendantTabs = tabs(PENDANT, pendants);
const backgroundTabs = tabs(BACKGROUND, backgrounds);

const packForShop = ({ id, name, isBig, isForMembers, emoticons }: (typeof emoticonPacks)[number]) => ({
  packageId: id,
  name,
  imgUrl: emoticonUrl(emoticons[0]!.id),
  desc: `${name}，共${emoticons.length}个表情`,
  remark: isForMembers ? "会员专属" : "免费使用",
  status: isForMembers ? 0 : 1,
  type: isForMembers ? 1 : 0,
  emojiType: isBig ? 4 : 2,
});

const emoticonUrl = (id: string) => `${CLOUD}/emoticon/${id}`;

export default {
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
  "GET /api/v1/emoji/getEmojiList": ({ query }) => {
    const { emoticons = [] } = emoticonPacks.find(({ id }) => id === query.packId) ?? {};
    const items = emoticons.map(({ id, meaning }) => {
      const url = emoticonUrl(id);
      return { emojiId: id, meaning, emojiSmallImage: url, emojiMainImage: url };
    });
    return { total: items.length, pageIndex: 1, pageSize: items.length, isLast: 1, items };
  },
  "GET /api/v1/decoration/myObtainBgcs": ({ user }) => ({
    userInfo: userInfo(user),
    obtainBgcsInfo: {
      title: "我的装扮",
      items: user.isGuest ? [] : backgrounds.filter(({ type }) => type === EVERYONE),
    },
    memberInfo: { title: "会员装扮", items: user.isGuest ? [] : backgrounds.filter(({ type }) => type !== EVERYONE) },
  }),
  "GET /api/v1/decoration/pendantInfo": pendantTabs.shop,
  "GET /api/v1/decoration/myPendantInfo": pendantTabs.owned,
  "GET /api/v1/decoration/bgcInfo": backgroundTabs.shop,
  "GET /api/v1/decoration/myBgcInfo": backgroundTabs.owned,
  "GET /api/v1/decoration/emojiInfo": ({ user }) => ({
    userInfo: userInfo(user),
    recommendInfo: { title: "热门推荐", items: emoticonPacks.map(packForShop) },
  }),
  "GET /api/v1/emoji/detail": ({ query }) => {
    const pack = emoticonPacks.find(({ id }) => id === query.packId);
    return { emojiPackInfo: pack && packForShop(pack) };
  },
  "POST /api/v1/decoration/use": ({ body: { type, operationType, id }, user }) => {
    const wearing = worn(loggedIn(user));
    if (operationType === 1) wearing[type] = id;
    else delete wearing[type];
    return {};
  },
  "GET /pictures/img.velt.example/bgc/:name": ({ query }) => picture(drawBackground(query.name!)),
  "GET /pictures/img.velt.example/frame/:name": ({ query }) => picture(drawFrame(query.name!)),
  "GET /pictures/img.velt.example/emoticon/:id": ({ query }) => {
    const pack = emoticonPacks.find(({ emoticons }) => emoticons.some(({ id }) => id === query.id))!;
    const { features } = pack.emoticons.find(({ id }) => id === query.id)!;
    return picture(drawEmoticon(pack.who, features));
  },
} satisfies Feature;
