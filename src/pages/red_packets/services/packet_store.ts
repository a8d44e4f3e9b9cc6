import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader, forPresentReader } from "#core/user/reader.ts";
import { api } from "./api.ts";
import type { Redpacket } from "./models.ts";

/** What a red packet is to the reader. */
export const RealStatus = { open: 0, grabbed: 1, empty: 2, expired: 3 } as const;

/** By id: every row and pop-up follows. */
const packetStore = new BaseStore<{ realStatus: number }>();
forgetWithReader(() => packetStore.clear());

type Packet = Pick<Redpacket, "hongBaoId" | "realStatus">;

export const statusOf = ({ hongBaoId, realStatus }: Packet) => packetStore.getItem(hongBaoId)?.realStatus ?? realStatus;

export const setStatus = ({ hongBaoId }: Packet, realStatus: number | undefined) =>
  packetStore.update(hongBaoId, { realStatus });

/** A list has come anew: what it says is newer than what was known. */
export const keepStatuses = (packets: readonly Packet[]) => {
  for (const packet of packets) setStatus(packet, packet.realStatus);
};

export async function refreshStatus(packet: Packet) {
  const learn = forPresentReader((status: number | undefined) => setStatus(packet, status));
  learn((await api.getRedpacketById(packet.hongBaoId)).data.realStatus);
}

const WORDS: Record<number, string> = {
  [RealStatus.grabbed]: "已抢过",
  [RealStatus.empty]: "已抢完",
  [RealStatus.expired]: "已过期",
};
const MINUTE = 60_000;

/** What stands in the place of the button once nothing can be taken. `grabSpan`: say how quickly it was gone. */
export function stateText(realStatus: number | undefined, grabSpan = MINUTE) {
  if (realStatus === RealStatus.empty && grabSpan < MINUTE) return `${Math.ceil(grabSpan / 1000)}秒抢完`;
  return WORDS[realStatus ?? -1] ?? "";
}

/** Of a red packet that the reader has sent. */
export function sentStateText({
  realStatus,
  grabCount,
  totalCount,
}: Record<"grabCount" | "totalCount", number> & { realStatus?: number }) {
  if (!realStatus) return "";
  if (grabCount === totalCount || realStatus === RealStatus.empty) return "已领完";
  return realStatus === RealStatus.expired ? "已过期" : "";
}
