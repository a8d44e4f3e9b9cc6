/*
 * Serves the characters of books: their details, ranks, supporters and voices, and what readers
 * say of them. roleOf finds a character by its id and refuses an unknown one. Voices, fans and the
 * size of the crowd come from dice made with the character's name or id, so they depend on neither
 * user nor request. Comments are kept by the talk module under the place "role" and the id, where
 * talkOf and addComment both look. The addresses that voicesOf makes lead to the last route, which
 * reads the sound files.
 */
import { existsSync, readFileSync } from "node:fs";
import { Dice } from "../dice.ts";
import { type Call, type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { authorOf, personCard, readers } from "../library/people.ts";
import { allRoles, type Role } from "../library/roles.ts";
import {
  addComment,
  addReply,
  type Comment,
  commentById,
  commentCard,
  commentsAt,
  like,
  remove,
  replyCard,
} from "../library/talk.ts";
import { voices } from "../library/voices.ts";
import { perUser, type User } from "../users.ts";

const CHARACTER = 3;
/**
 * Also the values of type in getRankList; a type that isn't among them gives an empty rank.
 */
const RANKS = { male: 1, female: 2, side: 3 };
const BADGES = [
  { name: "人气之星", about: "连续四周位列角色榜前十名。", picture: "星/year" },
  { name: "金嗓子", about: "有声片段被播放超过一万次。", picture: "声/fan1" },
];

function roleOf({ roleId }: Call["query"]) {
  // Ids are compared as text because a query holds only strings.
  const role = allRoles.find(({ id }) => String(id) === roleId);
  if (!role) throw new Refusal(404, "角色不存在");
  return role;
}

/**
 * The filter keeps the order of allRoles, and rankOf takes the place from that order.
 */
const sameRank = ({ sex }: Role) => allRoles.filter((role) => role.sex === sex);
/** The place in the rank; 0 beyond the first hundred. */
const rankOf = (role: Role) => (sameRank(role).indexOf(role) + 1) % 101;
/**
 * Both branches use one scale, the first in units of ten thousand: a heat of 0.5 gives 45.0 with
 * the unit 万, while 0.01 gives a plain 9000.
 */
const popularity = (heat: number) =>
  heat > 0.02 ? { unit: "万", count: (heat * 90).toFixed(1) } : { unit: "", count: String(Math.round(heat * 900_000)) };

function voicesOf({ id, name, sex, hasVoice }: Role) {
  const dice = new Dice(`voices ${name}`);
  // A side character may speak with any voice, the others only with one of their own sex.
  const own = voices.filter((voice) => sex === "side" || voice.sex === sex);
  // Asking for 0 voices gives a character without a voice an empty list. The voice's name in the
  // address is the file name that the webm route looks for.
  return dice.some(own, hasVoice ? dice.whole(1, 3) : 0).map((voice) => ({
    actor: dice.one(["配音演员 阿澈", "南风工作室", "CV 林暮"]),
    voiceId: `${voice.name}-${id}`,
    voiceUrl: `/pictures/voice/${voice.name}.webm?角色=${name}`,
    time: voice.seconds,
  }));
}

/** Those who did most for a character. Nobody has done anything for some. */
function fansOf({ name, heat }: Role) {
  const dice = new Dice(`fans ${name}`);
  const fans = dice.some(readers, heat < 0.1 ? 0 : dice.whole(3, 10));
  // The start grows with the heat and is at least 1000.
  let value = 1000 + heat * 2_000_000 * dice.roll();
  return fans.map((person) => {
    // Each fan gets 50 to 95 percent of the value before, so the list comes out with the greatest
    // first and needs no sorting. From a start of 10,000, a factor of 0.8 gives the first fan
    // 8,000. The floor of 1000 can leave several fans at the end with equal values.
    value = Math.max(1000, value * dice.between(0.5, 0.95));
    return { ...personCard(person), endanCount: Math.round(value) };
  });
}

export function talkOf(role: Role) {
  // A character with neither a book nor a description is answered as taken down, before any
  // comments are made.
  if (!role.bookId && !role.about) throw new Refusal(-23003, "书籍已下架", false);
  const dice = new Dice(`crowd ${role.id}`);
  // Characters with little heat have no comments; the sizes for the others range from a handful to
  // several pages.
  const count = role.heat < 0.05 ? 0 : dice.one([3, 5, 6, 45, 130]);
  // The author of the book is the host of the talk; a character without a book has none.
  return commentsAt(`role ${role.id}`, { count, host: role.bookId ? authorOf(bookOf(role.bookId).author) : undefined });
}

/**
 * A comment of this feature also names its character. bookId becomes undefined when there is no
 * book, and JSON then leaves the field out.
 */
const cardOf = (user: User, role: Role, comment: Comment) => ({
  ...commentCard(user, comment, 0),
  type: CHARACTER,
  roleId: String(role.id),
  roleName: role.name,
  bookId: role.bookId || undefined,
});

/**
 * One user supports nobody and gets an empty list; the others get a choice from the first 80
 * characters, made from their id.
 */
const supported = perUser(({ id }) => {
  if (id === "10002") return [];
  const dice = new Dice(`supports ${id}`);
  return dice.some(allRoles.slice(0, 80), 24);
});

/** Characters: who they are, their ranks, their voices, and what readers say of them. */
export default {
  "GET /api/v1/role/getRoleInfo": ({ query }) => {
    const role = roleOf(query);
    // The empty object leaves both names undefined for a character without a book. They are used
    // below only where there is a book.
    const { author, authorId } = role.bookId ? bookOf(role.bookId) : {};
    // The first badge needs a heat above 0.6 and the second one above 0.85. Nobody can have the
    // second without the first, so numbering after the filter still gives each badge a fixed id.
    return {
      roleId: String(role.id),
      roleName: role.name,
      roleDesc: role.about,
      book: role.bookId
        ? { bookId: role.bookId, bookName: role.bookName, authorId: String(authorId), authorName: author }
        : undefined,
      roleRank: rankOf(role),
      rankType: RANKS[role.sex],
      fans: { unit: "人", count: String(Math.round(role.heat * 9000)) },
      popular: popularity(role.heat),
      roleFansGroup: fansOf(role)
        .slice(0, 3)
        .map(({ userId, nickName, avatar, pendantUrl }) => ({
          userId,
          userName: nickName,
          userAvatar: avatar,
          pendantUrl,
          membershipImgRatio: 1,
        })),
      voiceList: voicesOf(role),
      roleBadgeList: BADGES.filter((_, i) => role.heat > 0.6 + i * 0.25).map(({ name, about, picture }, i) => ({
        roleBadgeId: String(i + 1),
        roleBadgeName: name,
        roleBadgeDesc: about,
        roleBadgeImg: `/pictures/medal/${picture}`,
      })),
    };
  },

  "GET /api/v1/role/getRankList": ({ query }) => {
    const type = Number(query.type);
    // The heat of a week is up to a twentieth of the whole heat, with a draw for each name, so the
    // weekly order can differ from the overall one.
    const ofWeek = ({ name, heat }: Role) => heat * new Dice(`this week ${name}`).between(0, 0.05);
    // Each role is copied before its heat is replaced, so allRoles keeps its own values. The
    // copy's heat is what the list is sorted by and what popularity shows.
    const ranked = allRoles
      .filter(({ sex }) => RANKS[sex] === type)
      .map((role) => ({ ...role, heat: query.timeType === "1" ? ofWeek(role) : role.heat }))
      .sort((a, b) => b.heat - a.heat);
    // Cut to a hundred before paging, so that the pages end there too.
    const page = paged(ranked.slice(0, 100), query);
    const items = page.items.map((role) => {
      const voiceList = voicesOf(role);
      return {
        roleId: String(role.id),
        roleName: role.name,
        popular: popularity(role.heat),
        bookId: role.bookId || undefined,
        bookName: role.bookName,
        voiceList,
        voiceTotal: voiceList.length,
      };
    });
    return { ...page, type, items };
  },

  "GET /api/v1/role/getUserSupportRoles": ({ query, user }) => {
    const page = paged(supported(loggedIn(user)), query);
    // This list sends the count as a number where the others send text: "45.0" becomes 45.
    const items = page.items.map((role) => ({
      roleId: String(role.id),
      roleName: role.name,
      roleRank: rankOf(role),
      rankType: RANKS[role.sex],
      popular: { ...popularity(role.heat), count: Number(popularity(role.heat).count) },
    }));
    // paged marks the last page with 1, while this answer carries a boolean.
    return { ...page, isLast: page.isLast === 1, items };
  },

  "GET /api/v1/role/getCommentList": ({ query, user }) => {
    const role = roleOf(query);
    const page = paged(talkOf(role), query);
    // The cards are made for the page alone and replace the raw comments that the spread brings
    // along.
    return { ...page, isLast: page.isLast === 1, items: page.items.map((comment) => cardOf(user, role, comment)) };
  },
  "GET /api/v1/role/getCommentDetail": ({ query, user }) => {
    const role = roleOf(query);
    talkOf(role); // a page may be opened by its address alone
    const comment = commentById(query.commentId!);
    // The pages here run over the replies; the comment itself goes along with each of them.
    const page = paged(comment.replies, query);
    const items = page.items.map((reply) => replyCard(user, comment.id, reply));
    return { ...page, isLast: page.isLast === 1, comment: cardOf(user, role, comment), items };
  },
  "GET /api/v1/role/getRoleFansPowerGroup": ({ query }) => {
    const items = fansOf(roleOf(query));
    return { roleId: query.roleId, pageIndex: 1, total: items.length, isLast: 0, items };
  },

  "POST /api/v1/role/addComment": ({ body, user }) => void addComment(user, `role ${roleOf(body).id}`, body),
  "POST /api/v1/role/commentReply": ({ body, user }) => void addReply(user, body.replyId || body.commentId, body),
  "POST /api/v1/role/interactComment": ({ body, user }) => like(user, body.commentId, body.interactType === 1),
  "POST /api/v1/role/interactReply": ({ body, user }) => like(user, body.replyId, body.interactType === 1),
  "POST /api/v1/role/deleteComment": ({ body, user }) => remove(user, body.commentId),
  "POST /api/v1/role/deleteReply": ({ body, user }) => remove(user, body.replyId),

  "GET /pictures/voice/:name.webm": ({ query }) => {
    const file = new URL(`../voices/${query.name}.webm`, import.meta.url);
    // Tested first because readFileSync throws when there is no such file; the answer is an empty
    // 404 instead.
    if (!existsSync(file)) return new Response("", { status: 404 });
    return new Response(readFileSync(file), { headers: { "content-type": "audio/webm" } });
  },
} satisfies Feature;
