/*
 * Keeps the red packets in memory and moves money into and out of them. `send` charges the sender
 * and has `add` cut the sum into pieces; `grab` hands the first free piece to a user and credits
 * it. Loading the module fills the list with 64 packets, some of them partly or wholly taken.
 * Callers should see `stateFor` return 0 before they call `grab`, which makes no check of its own.
 */
import { Dice } from "../dice.ts";
import { Refusal } from "../feature.ts";
import { pay, perUser, type User, userOf } from "../users.ts";
import { type Book, books } from "./books.ts";
import { type Person, personOf, readers } from "./people.ts";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const [MONTH_TICKET, COLLECT] = [1, 4];

export const LIMITS = {
  pieceMinCount: 1,
  pieceMaxCount: 100,
  pieceMinAmount: 10,
  pieceMaxAmount: 10_000,
  platformFeeRatio: 0.15,
};

interface Piece {
  amount: number;
  /** Nobody has taken it yet, or somebody has. */
  taker?: Person;
  time?: number;
}

export interface RedPacket {
  id: string;
  book: Book;
  ruleType: number;
  sender: Person;
  message: string;
  time: number;
  pieces: Piece[];
}

/**
 * Newest first, since `add` puts each packet at the front.
 */
export const packets: RedPacket[] = [];

/** Cuts a sum into shares that differ, each of at least the least. */
function cut(total: number, count: number, dice: Dice) {
  let left = total;
  return Array.from({ length: count }, (_, i): Piece => {
    const others = count - i - 1;
    // The cap is twice the average share, but never so much that the others fall below the
    // minimum. For 1800 in 36 pieces, the first is drawn between 10 and 100. The total must be at
    // least 10 per piece.
    const most = Math.min(left - others * LIMITS.pieceMinAmount, Math.round((2 * left) / (others + 1)));
    // The last piece takes the rest, so the pieces add up to the total exactly.
    const amount = others ? dice.whole(LIMITS.pieceMinAmount, Math.max(LIMITS.pieceMinAmount, most)) : left;
    left -= amount;
    return { amount };
  });
}

type New = Omit<RedPacket, "id" | "pieces"> & { total: number; count: number };

export function add({ total, count, ...packet }: New) {
  // Numbers follow the length of the list, so removing a packet would make a later id repeat.
  const id = `hb${7001 + packets.length}`;
  const added = { id, ...packet, pieces: cut(total, count, new Dice(`packet ${id}`)) };
  packets.unshift(added);
  return added;
}

const MESSAGES = ["请多多支持！", "给作者大大疯狂打call", "红包发得好，章节更新早", "大小红包都是爱"];

/** Has sent and taken some already. */
const busy = personOf(userOf("10001"));
/** Many share this one. */
const LARGE = 5;

const dice = new Dice("red packets");
// Counts down so that the newest is added last. Ages run from 38.4 hours to 36 minutes; packets
// with `i` above 40 start out expired.
for (let i = 64; i > 0; i--) {
  const packet = add({
    book: i % 8 === 0 ? books[0]! : dice.one(books),
    ruleType: dice.one([MONTH_TICKET, COLLECT]),
    sender: i % 9 === 4 ? busy : dice.one(readers),
    message: dice.one(MESSAGES),
    time: Date.now() - i * 0.6 * HOUR,
    total: i === LARGE ? 1800 : dice.whole(2, 40) * 50,
    count: i === LARGE ? 36 : dice.whole(2, 10),
  });
  const taken = i === LARGE ? 30 : dice.one([0, 0, 1, 2, packet.pieces.length - 1, packet.pieces.length]);
  for (const [k, piece] of packet.pieces.slice(0, taken).entries()) {
    // Neighbouring pieces go to neighbouring readers, so nobody takes two unless the pieces
    // outnumber the readers.
    const taker = k === 0 && i > 30 ? busy : readers[(i * 7 + k) % readers.length];
    Object.assign(piece, { taker, time: packet.time + (k + 1) * 9000 });
  }
}
packets[2]!.id = "2120603489271372268"; // to which the module's console leads

export const left = ({ pieces }: RedPacket) => pieces.filter(({ taker }) => !taker);
const isExpired = ({ time }: RedPacket) => Date.now() - time > DAY;
export const takenBy = ({ pieces }: RedPacket, { id }: User) => pieces.find(({ taker }) => taker?.id === id);

/** What it is to a user: 0 open, 1 taken already, 2 empty, 3 expired. */
export function stateFor(packet: RedPacket, user: User) {
  // The order matters: whoever took the last piece gets 1, not 2, and an empty packet stays 2
  // after it expires.
  if (takenBy(packet, user)) return 1;
  if (!left(packet).length) return 2;
  return isExpired(packet) ? 3 : 0;
}

function take(packet: RedPacket, taker: Person) {
  const [piece] = left(packet);
  return Object.assign(piece!, { taker, time: Date.now() });
}

/** Others grab too: one who looks for a while finds less than there was. */
export function letOthersGrab() {
  for (const packet of packets) {
    const since = (Date.now() - packet.time) / 60_000;
    // Leaves at least one piece, so these grabs never empty a packet.
    const isBusy = packet.id.endsWith("3") && left(packet).length > 1 && since > 1;
    if (isBusy && dice.roll() < 0.1) take(packet, dice.one(readers));
  }
}

export function grab(packet: RedPacket, user: User) {
  const piece = take(packet, personOf(user));
  user.balance += piece.amount;
  return piece;
}

type Outcome = { sendStatus: number; createMessage?: string };
const outcomes = perUser(() => new Map<string, Outcome>());

/** Takes the payment for a red packet. One that is sent twice is paid for once. */
export function send(user: User, uuid: string, packet: Omit<New, "sender" | "time">): Outcome {
  // Refusals are kept too, so another try after one needs a new uuid.
  const known = outcomes(user).get(uuid);
  if (known) return known;
  const outcome = trySending(user, packet);
  outcomes(user).set(uuid, outcome);
  return outcome;
}

function trySending(user: User, packet: Omit<New, "sender" | "time">): Outcome {
  // The fee comes on top of what is shared out: a total of 150 costs 172.
  const price = Math.trunc(packet.total * (1 + LIMITS.platformFeeRatio));
  try {
    pay(user, price);
  } catch (error) {
    if (error instanceof Refusal) return { sendStatus: 1, createMessage: error.message };
    throw error;
  }
  // Comes after the payment, so a refused one leaves no packet behind.
  add({ ...packet, sender: personOf(user), time: Date.now() });
  return { sendStatus: 0 };
}
