import { type DecorationKind, DecorationStatus } from "./decorations.ts";

/** What the reader can do about an item: what it is to them, or how they can have it. */
export type Way = "over" | "inUse" | "owned" | "yearly" | "member" | "soon" | "activity" | "coins";

/** How the service numbers the ways to an item, by kind. Any other number: with coins. */
const WAYS: Record<DecorationKind, Record<number, Way>> = {
  pendant: { 4: "yearly", 3: "member", 2: "activity" },
  bgc: { 4: "yearly", 3: "member", 2: "activity" },
  theme: { 4: "yearly", 3: "member", 1: "activity" },
  background: { 3: "yearly", 2: "member", 4: "activity" },
};
const STATUSES: Record<number, Way> = {
  [DecorationStatus.over]: "over",
  [DecorationStatus.inUse]: "inUse",
  [DecorationStatus.owned]: "owned",
};

export function wayTo(
  kind: DecorationKind,
  status: number,
  { type, actBeginTime }: { type: number; actBeginTime: number },
) {
  const way = STATUSES[status] ?? WAYS[kind][type] ?? "coins";
  return way === "activity" && Date.now() < actBeginTime ? "soon" : way;
}
