import { makeObservable, observable, runInAction } from "mobx";
import { int, model, one, text } from "#core/model/decode.ts";
import { isRefused, RefusedError } from "#core/pay/outcome.ts";
import type { Order, Sale } from "#core/pay/sale.ts";
import { SafeStorage } from "#core/storage/safe_storage.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { Actor, getCurrentUserId } from "#core/user/user.ts";
import { api, type NewRedpacket } from "./api.ts";

/** How many red packets the reader has sent. */
class SentRedpackets {
  total?: number;
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { total: observable });
    forgetWithReader(() => this.set(undefined));
  }

  set(total: number | undefined) {
    runInAction(() => {
      this.total = total;
    });
  }

  load() {
    return this.#latest.load(api.countSentRedpackets, ({ data }) => this.set(data.total));
  }
}

export const sentRedpackets = new SentRedpackets();

/** A red packet. The payment's note is the place of its `Try`. */
export const redpacketSale: Sale = {
  what: "redpacket",
  has: () => (sentRedpackets.total === undefined ? undefined : [sentRedpackets.total]),
  load: () => sentRedpackets.load(),
  words: { there: "红包发送成功", none: "红包没有发出，请再试一次，不会重复扣款" },
  onThere: (place = "") => void SafeStorage.removeItem(place),
};

/** One that was sent, and of which its sender doesn't know yet that it has come. */
class Try extends model({ uuid: text.required, time: int.required }) {}

/** By then the red packet has expired, in milliseconds: who sends the same one means another. */
const LIFE = 24 * 3_600_000;

/** The earlier try that is kept there, while it can still arrive. */
async function readTry(place: string) {
  const earlier = (await SafeStorage.getItems(place, one(Try))).get(place);
  return earlier && Date.now() - earlier.time < LIFE ? earlier : undefined;
}

/**
 * The idempotency key (`uuid`) with which the service takes a red packet only once: `fresh`, or that of an earlier try,
 * so that it is paid for once, also after a log-out or a restart, and however late that one comes. `place` is where the
 * phone keeps it: for its reader, by what they have filled in. Its words are free, and the fee may change.
 */
export async function findTry(
  { ruleType, bookId, totalAmount, totalCount }: Omit<NewRedpacket, "uuid">,
  fresh: string,
) {
  const place = `redpacket ${[await getCurrentUserId(), ruleType, bookId, totalAmount, totalCount]}`;
  return { place, uuid: (await readTry(place))?.uuid ?? fresh };
}

/** The payment for a red packet. */
export async function orderRedpacket(packet: NewRedpacket, place: string): Promise<Order> {
  const sender = new Actor();
  const { uuid } = packet;
  const isAgain = (await readTry(place))?.uuid === uuid;
  if (!isAgain) await SafeStorage.setItem(place, { uuid, time: Date.now() } satisfies Try);
  const send = async () => {
    try {
      const { sendStatus, createMessage } = (await api.addRedpacket(packet)).data;
      if (sendStatus !== 0) throw new RefusedError(createMessage);
    } catch (error) {
      const isSure = error instanceof RefusedError || (isRefused(error) && !isAgain); // otherwise the earlier try may still arrive
      if (isSure) void SafeStorage.removeItem(place);
      throw error;
    }
    if (sender.isPresent) sentRedpackets.set(Math.max(total, sentRedpackets.total ?? 0)); // nobody waits for a look
  };
  const total = (sentRedpackets.total ?? 0) + 1;
  return { note: place, send };
}
