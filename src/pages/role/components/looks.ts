import type { CSSProperties } from "react";

const PAIRS = ["#bf92ff, #e9c2ff", "#da79fe, #ffc2f4", "#fe79e2, #ffc2d4", "#fe79af, #ffc2d0"];

/** The two colours of a card or a button by its place in its row, for gradients; from the fourth on they stay. */
export const coloursAt = (index: number) => ({ "--colours": PAIRS[index] ?? PAIRS.at(-1) }) as CSSProperties;

const RANKS = ["", "男主榜", "女主榜", "配角榜"];

/** How the rank is called that a character stands in. */
export const rankName = (rankType = 0) => RANKS[rankType] ?? "";
