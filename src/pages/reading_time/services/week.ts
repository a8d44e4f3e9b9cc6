import type { Reward, Week } from "./api.ts";

const COLLECTED = 1;
/** The pictures of a tree that grows with each reward collected, on the host of pictures. */
const TREES = ["6512", "4906", "3456", "9423", "7040", "6078", "8179", "5650"];

const isCollected = ({ completeStatus }: Reward) => completeStatus === COLLECTED;

export function treeOf({ listInfo }: Week) {
  const grown = listInfo.filter(isCollected).length;
  return TREES[grown] && `/boss/${TREES[grown]}_reading_bg_tree_${grown}.png`;
}

/** How much of the way from one reward to the next the reader has come. */
export function progressTo(place: number, { listInfo, totalMins }: Week) {
  const [before, next] = [listInfo[place - 1], listInfo[place]];
  if (!before || !next) return 0;
  if (isCollected(next)) return 1;
  const way = next.readMins - before.readMins;
  return way > 0 ? Math.max(0, totalMins - before.readMins) / way : 0;
}

/** What the button under the tree says, and whether it can be used. */
export function claimOf({ status, needTime, listInfo }: Week) {
  if (status === 0) return { text: "领取奖励", canClaim: true };
  const isOver = listInfo.length > 0 && isCollected(listInfo.at(-1)!);
  return { text: isOver ? "下周再来哦" : `再读${needTime}分钟可领奖哦~`, canClaim: false };
}
