import { HttpError } from "#core/http/client.ts";
import { OfflineError, SenderLeftError, UnexpectCodeError } from "#core/http/error.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { api, type NewRedpacket } from "./api.ts";

/** Payments that nobody has answered yet: the uuid of each, by what it pays for. */
const open = new Map<string, string>();
forgetWithReader(() => open.clear());

/** The words on it are free: they do not make it another red packet. */
const keyOf = ({ uuid, message, ...packet }: NewRedpacket) => JSON.stringify(packet);

/** What the client says of an answer that is no answer of the service. */
const NO_ENVELOPE = -1;

/** Whether it is certain that the service has not taken the payment. */
function isRefused(error: unknown) {
  const cause = error instanceof HttpError ? error.cause : undefined;
  if (cause instanceof UnexpectCodeError) return cause.code !== NO_ENVELOPE;
  return cause instanceof OfflineError || cause instanceof SenderLeftError;
}

/**
 * Sends a red packet and pays for it. Fails when it has not been sent; "unknown" when nobody can tell. The next try for the
 * same red packet then goes out under the same uuid, so that it is paid for once.
 */
export async function sendRedpacket(packet: NewRedpacket): Promise<"sent" | "unknown" | { refusal: string }> {
  const key = keyOf(packet);
  const uuid = open.get(key) ?? packet.uuid;
  open.set(key, uuid);
  try {
    const { sendStatus, createMessage } = (await api.addRedpacket({ ...packet, uuid })).data;
    open.delete(key);
    return sendStatus === 0 ? "sent" : { refusal: createMessage ?? "红包发送失败" };
  } catch (error) {
    if (!isRefused(error)) return "unknown";
    if (!(error instanceof HttpError && error.cause instanceof OfflineError)) open.delete(key);
    throw error;
  }
}
