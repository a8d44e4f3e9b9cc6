import { HttpError } from "#core/http/client.ts";
import { SenderLeftError } from "#core/http/error.ts";
import { int, model, one, text } from "#core/model/decode.ts";
import { isRefused } from "#core/pay/former_payments.ts";
import { Storage } from "#core/storage/storage.ts";
import { presentReader } from "#core/user/reader.ts";
import { getCurrentUserId } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api, type NewRedpacket } from "./api.ts";

/** A payment that nobody has answered yet. */
class Try extends model({ uuid: text.required, time: int.required }) {}

/** By then the red packet has expired, in milliseconds: who sends the same one means another. */
const LIFE = 24 * 3_600_000;

const PLACE = "redpacket ";

async function forgetExpired() {
  for (const place of await Storage.keysFrom(PLACE)) {
    const known = await Storage.getItem(place, one(Try));
    if (!known || Date.now() - known.time >= LIFE) await Storage.removeItem(place);
  }
}

/** Where the phone keeps it: for its reader, by what they have filled in. Its words are free, and the fee may change. */
const placeOf = (id: string | undefined, { ruleType, bookId, totalAmount, totalCount }: NewRedpacket) =>
  `${PLACE}${[id, ruleType, bookId, totalAmount, totalCount]}`;

/**
 * Sends a red packet and pays for it. Fails when it has not been sent; "unknown" when nobody can tell. The next try for the
 * same red packet then goes out under the same uuid, so that it is paid for once, also after a log-out or a restart.
 */
export async function sendRedpacket(packet: NewRedpacket): Promise<"sent" | "unknown" | { refusal: string }> {
  const sender = presentReader();
  const place = placeOf(await getCurrentUserId(), packet);
  await forgetExpired();
  const earlier = await Storage.getItem(place, one(Try));
  const { uuid } = earlier ?? packet;
  if (!earlier) await Storage.setItem(place, { uuid, time: Date.now() } satisfies Try);
  try {
    const { sendStatus, createMessage } = (await api.addRedpacket({ ...packet, uuid }, sender)).data;
    await Storage.removeItem(place);
    return sendStatus === 0 ? "sent" : { refusal: createMessage ?? "红包发送失败" };
  } catch (error) {
    if (isRefused(error)) {
      if (!earlier) await Storage.removeItem(place); // else the earlier try may still have been paid for
      throw error;
    }
    if (error instanceof HttpError && error.cause instanceof SenderLeftError) throw error;
    ZqLogger.error(`nobody knows whether a red packet is paid for: ${error}`);
    return "unknown";
  }
}
