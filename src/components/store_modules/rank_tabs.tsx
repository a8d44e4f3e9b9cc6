import type { ReactNode } from "react";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { RankRecord } from "./models/rank_record.ts";

const SHARED_TABS = 5;
const SHARED_LENGTH = 15;

interface RankTabsProps {
  ranks: readonly RankRecord[];
  /** Draws the page of a rank. */
  children: (rank: RankRecord) => ReactNode;
}

/** A tab for each rank. A few short names share the bar's width, others scroll. They are as high as what holds them. */
export function RankTabs({ ranks, children }: RankTabsProps) {
  const length = ranks.reduce((sum, { rankName }) => sum + rankName.length, 0);
  const isScrollable = ranks.length > SHARED_TABS || length > SHARED_LENGTH;
  return (
    <NormalTabifyTabs
      isScrollable={isScrollable}
      theme={{ padding: `0 ${ppx(4)}`, ...(isScrollable ? { labelPadding: `0 ${ppx(12)}` } : { flex: 1 }) }}
      tabs={ranks.map((rank) => ({ title: rank.rankName, scene: children(rank) }))}
    />
  );
}
