import { api } from "#pages/book_store/services/api.ts";
import type { OperationTagType, Rank, RankPeriod } from "#pages/book_store/services/models/rank.ts";

/** What a list of ranks belongs to. */
export interface RankPlace {
  bookType: string;
  tagId: string;
  subTagId?: string;
}

let types: readonly OperationTagType[] = [];
const ranksOf = new Map<string, readonly Rank[]>();

/** They change rarely: one answer serves until the app restarts, unless it holds nothing. */
async function keep<T>(known: readonly T[] | undefined, ask: () => Promise<readonly T[]>, take: (list: T[]) => void) {
  if (known?.length) return known;
  const list = await ask();
  if (list.length) take([...list]);
  return list;
}

export const loadTypes = () =>
  keep(
    types,
    async () => (await api.getRankTabList()).data.operationTagTypeList,
    (list) => {
      types = list;
    },
  );

/** The ranks of a tag or a sub-tag. Fails where there is none: there would be nothing to show. */
export function loadRanks({ bookType, tagId, subTagId }: RankPlace) {
  const key = [bookType, tagId, subTagId].filter(Boolean).join("_");
  const ask = async () => {
    const { rankList } = (await api.getRankRankList(bookType, tagId, subTagId)).data;
    if (!rankList.length) throw new Error(`no ranks for ${key}`);
    return rankList;
  };
  return keep(ranksOf.get(key), ask, (list) => ranksOf.set(key, list));
}

/** A rank and its period, by their ids. */
export interface Seen {
  rankId?: string;
  periodId?: number;
}

export interface Selection {
  rank: Rank;
  period?: RankPeriod;
}

/** The same rank and period as the reader has seen elsewhere, if they are among these. */
export function firstSelection(ranks: readonly Rank[], seen: Seen): Selection {
  const rank = ranks.find(({ rankId }) => rankId === seen.rankId) ?? ranks[0]!;
  return { rank, period: rank.getPeriod(seen.periodId) };
}
