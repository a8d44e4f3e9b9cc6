/*
 * Lets readers put red packets on books, take a piece of one, and look through packets by book,
 * sender or taker. The library module holds the packets and the rules for sending and taking; the
 * routes find packets with packetOf or by filtering the shared list, and summary turns them into
 * answers for the asking user. Taking a piece passes several checks in a fixed order before
 * library.grab is called. Some of these look only at the last digit of the packet's id.
 */
import { randomUUID } from "node:crypto";
import { type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { personCard } from "../library/people.ts";
import * as library from "../library/red_packets.ts";
import type { User } from "../users.ts";

/** These ask for the slider first, and refuse everybody. */
const [RISKY, CLOSED] = ["5", "9"];
/** This book takes no red packets. */
const SHY = bookOf("1").id;

/**
 * Throws rather than returning undefined, so callers can use the packet without a check of their
 * own.
 */
const packetOf = (id = "") => {
  const found = library.packets.find((packet) => packet.id === id);
  if (!found) throw new Refusal(26001, "红包不存在");
  return found;
};

/**
 * The Swedish locale writes year-month-day and a 24-hour clock, so characters 5 to 15 are the
 * month, day, hour and minute, in the time zone of the server. Without a time it gives the present
 * moment.
 */
const timeText = (time = Date.now()) => new Date(time).toLocaleString("sv-SE").slice(5, 16);

const summary = (packet: library.RedPacket, user: User) => {
  const { pieces } = packet;
  // A piece without a time counts as infinity, so the maximum is finite only once each piece has
  // one. That is why grabSpan is worked out only when nothing is left: it is then the milliseconds
  // from sending to the last taking.
  const times = pieces.map(({ time = Number.POSITIVE_INFINITY }) => time);
  // Totals run over all pieces, the used amount and grabCount over these. With pieces of 10, 20
  // and 30 and only the first taken, the total is 60, the used amount 10 and grabCount 1.
  // grabAmount is the asking user's own piece, or 0.
  const taken = pieces.filter(({ taker }) => taker);
  return {
    ...{ hongBaoId: packet.id, bookId: packet.book.id, bookName: packet.book.name, ruleType: packet.ruleType },
    realStatus: library.stateFor(packet, user),
    status: library.left(packet).length ? 1 : 3,
    grabSpan: library.left(packet).length ? undefined : Math.max(...times) - packet.time,
    ...{ createTimeStr: timeText(packet.time), createTime: packet.time, message: packet.message },
    totalAmount: pieces.reduce((sum, { amount }) => sum + amount, 0),
    totalCount: pieces.length,
    usedAmount: taken.reduce((sum, { amount }) => sum + amount, 0),
    grabCount: taken.length,
    grabAmount: library.takenBy(packet, user)?.amount ?? 0,
    isSelfSend: packet.sender.id === user.id ? 1 : 0,
    userInfo: personCard(packet.sender),
  };
};

type Summary = ReturnType<typeof summary>;
const coins = (items: readonly { totalAmount: number }[]) => items.reduce((sum, item) => sum + item.totalAmount, 0);

/** Red packets that readers put on books. */
export default {
  "GET /api/v2/minicard/getTicketInfo": ({ query }) => ({
    monthTicketEnable: query.bookId?.endsWith("2") ? 0 : 1,
    hongBaoEnable: query.bookId === SHY ? 0 : 1,
  }),
  "GET /api/v1/hongBao/getHongBaoProps": ({ user }) => ({
    ...library.LIMITS,
    sendTip: "红包24小时内未被领取，将退回账户",
    walletInfo: {
      balance: user.balance + user.iosBalance,
      worthBalance: user.balance,
      iosWorthBalance: user.iosBalance,
    },
  }),
  "GET /api/v1/hongBao/getHongBaoUUID": ({ user }) => ({ uuid: loggedIn(user) && randomUUID() }),
  "POST /api/v1/hongBao/addHongBao": ({ body, user }) => {
    // The amounts are renamed to what library.send takes, and the uuid travels beside the packet's
    // data rather than in it.
    const { bookId, ruleType, totalAmount: total, totalCount: count, message, uuid } = body;
    return library.send(loggedIn(user), uuid, { book: bookOf(bookId), ruleType, total, count, message });
  },
  "POST /api/v1/hongBao/useHongBao": ({ body: { hongBaoId, riskParam }, user }) => {
    const packet = packetOf(hongBaoId);
    // Comes before the checks on the id, so that somebody who already has a piece is told so
    // instead of being asked for the slider.
    const state = library.stateFor(packet, loggedIn(user));
    // pieceInfo stays an empty object unless more brings one, so the field is there in each
    // answer.
    const answer = (grabStatus: number, more = {}) => ({ grabStatus, pieceInfo: {}, ...more });
    // A state of 0 means that the packet can be taken. The others become the grabStatus that the
    // app expects: 1 gives 0 with a message, 2 gives 3, and 3 gives 4.
    if (state)
      return answer({ 1: 0, 2: 3, 3: 4 }[state]!, { grabMessage: state === 1 ? "这个红包你已经抢过了" : undefined });
    if (hongBaoId.endsWith(CLOSED)) return answer(0, { grabMessage: "抱歉，您的月票不足" });
    // Answers with status 2 and the data for the slider until the request comes back with the
    // expected ticket; then it goes on to the grab.
    if (hongBaoId.endsWith(RISKY) && riskParam?.captchaTicket !== "slider-ticket")
      return answer(2, { riskResult: { banId: 2, sessionKey: "session", captchaAId: "1", captchaURL: "/slider" } });
    const { amount, time } = library.grab(packet, user);
    return answer(1, { pieceInfo: { hongBaoId, pieceAmount: amount, usedTime: time } });
  },
  "GET /api/v1/hongBao/getHongBaoById": ({ query, user }) => {
    // Must run before the summary, which would otherwise show the packet as it was before the
    // others took their share.
    library.letOthersGrab();
    return summary(packetOf(query.hongBaoId), user);
  },
  "GET /api/v1/hongBao/getUsedPieceList": ({ query, user }) => {
    const packet = packetOf(query.hongBaoId);
    // Pieces nobody has taken are dropped, but i still counts them, so a pieceId doesn't shift
    // when further pieces are taken. If only the third piece is taken, its id ends in -2.
    const taken = packet.pieces.flatMap(({ taker, amount, time }, i) =>
      taker
        ? [
            {
              pieceId: `${packet.id}-${i}`,
              pieceAmount: amount,
              usedTimeStr: timeText(time),
              userInfo: personCard(taker),
            },
          ]
        : [],
    );
    return { ...paged(taken, query), hongBaoInfo: summary(packet, user) };
  },
  "GET /api/v1/hongBao/getObtainPiecesByUser": ({ query, user }) => {
    const own = library.packets.flatMap((packet) => {
      // takenBy gives a single piece for a packet and user, so the packet's id can serve as the
      // pieceId.
      const piece = library.takenBy(packet, loggedIn(user));
      const { hongBaoId, bookId, bookName, ruleType, userInfo } = summary(packet, user);
      if (!piece) return [];
      const { amount: pieceAmount, time: usedTime } = piece;
      return [{ pieceId: hongBaoId, ...{ hongBaoId, bookId, bookName, ruleType, userInfo, pieceAmount, usedTime } }];
    });
    return { ...paged(own, query), totalAmount: own.reduce((sum, { pieceAmount }) => sum + pieceAmount, 0) };
  },
  "GET /api/v1/hongBao/getHongBaoListByUser": ({ query, user }) => {
    const own = library.packets.filter(({ sender }) => sender.id === loggedIn(user).id);
    // All packets are summarised before paging, since totalAmount covers everything the user has
    // sent and not just the page.
    const items: Summary[] = own.map((packet) => summary(packet, user));
    return { ...paged(items, query), totalAmount: coins(items) };
  },
  "GET /api/v1/hongBao/getSquareList": ({ query, user }) => {
    // No total is needed here, so only the packets of the page are summarised.
    const page = paged(library.packets, query);
    return { ...page, items: page.items.map((packet) => summary(packet, user)) };
  },
  "GET /api/v1/hongBao/getBookHongBaoList": ({ query, user }) => {
    // Books are compared as objects, which relies on bookOf giving the same object that the packet
    // holds.
    const page = paged(
      library.packets.filter(({ book }) => book === bookOf(query.bookId!)),
      query,
    );
    // Keeps to the same rule as hongBaoEnable in getTicketInfo; the two must agree on which book
    // takes no packets.
    const sendHongBaoEnable = query.bookId === SHY ? 0 : 1;
    return { ...page, sendHongBaoEnable, items: page.items.map((packet) => summary(packet, user)) };
  },
} satisfies Feature;
