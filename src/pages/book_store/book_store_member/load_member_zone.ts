import type { ReactElement } from "react";
import type { ListPage } from "#components/scroller/scroller.tsx";
import { buildSections } from "#components/store_modules/sections.tsx";
import { model, rawList, readEach } from "#core/model/decode.ts";
import { getCurrentUserId } from "#core/user/user.ts";
import { api } from "../services/api.ts";
import type { MemberUserInfo, StoreMemberModelData } from "../services/models/store_member.ts";
import { type DayLists, keepDayLists, readDayLists } from "./day_lists.ts";
import { finishedBooks, sections } from "./sections.tsx";

interface MemberPage extends ListPage<ReactElement> {
  userInfo?: MemberUserInfo;
}

/** A rank's own books, which the service may leave out. */
class RankBooks extends model({ items: rawList }) {}

/** Puts the lists that the service left out in their places. */
function fillIn(data: StoreMemberModelData, known: DayLists = {}): DayLists {
  const { rankInfo, recommends } = data;
  const ranks = rankInfo?.items ?? [];
  const [sent] = readEach(ranks.slice(0, 1), (rank) => RankBooks.decode(rank));
  const rank = sent?.items?.length ? sent.items : known.rank;
  if (sent) ranks[0] = { ...(ranks[0] as object), items: rank ?? [] };
  const recommend = recommends?.items?.length ? recommends.items : known.recommend;
  if (recommends) recommends.items = recommend && [...recommend];
  return { rank, recommend };
}

/** What the service has for members today, with what this phone keeps of it. */
export async function loadMemberZone(): Promise<MemberPage> {
  const userId = (await getCurrentUserId().catch(() => undefined)) ?? "";
  const known = await readDayLists(userId).catch(() => undefined); // without them the service sends everything
  const { data } = await api.getStoreMember(known ? 1 : 0);
  const lists = fillIn(data, known);
  const items = buildSections(sections, data);
  if (lists.rank || lists.recommend) void keepDayLists(userId, lists);
  return { userInfo: data.userInfo, items };
}

/** Pages count from 1. */
export async function loadFinishedBooks(pageIndex: number): Promise<MemberPage> {
  const { data } = await api.getStoreMemberMore(pageIndex);
  return { items: finishedBooks(data), isLast: data.isLast === 1 };
}
