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

export const setStatus = ({ hongBaoId }: Packet, realStatus: number) => packetStore.change(hongBaoId, { realStatus });

/** What an answer says of them. A slow one may be older than what is known. */
export const keepStatuses = (packets: readonly Packet[]) => {
  for (const { hongBaoId, realStatus } of packets) packetStore.learn(hongBaoId, { realStatus });
};

export async function refreshStatus({ hongBaoId }: Packet) {
  const learn = forPresentReader((realStatus: number | undefined) => packetStore.learn(hongBaoId, { realStatus }));
  learn((await api.getRedpacketById(hongBaoId)).data.realStatus);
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
