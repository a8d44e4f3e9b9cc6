/*
 * Prints the benchmark's results as a table of aligned text. The head and the rows pass their
 * cells through the same padding, so the columns match. Each row sets its figure beside the
 * baseline's and is marked when it exceeds its target.
 */
import { type Compared, RUNS } from "./compare.ts";
import type { Measure, Row } from "./measure.ts";

const WIDTHS = [52, 10, 10, 7, 16];
/** From this share on the figures themselves say little; the ratios still do. */
const BUSY = 75;

const line = (cells: string[]) =>
  cells.map((cell, i) => (i ? cell.padStart(WIDTHS[i]!) : cell.padEnd(WIDTHS[i]!))).join("");

/**
 * With a unit, values below 10 keep one decimal: 3.14 gives "3.1 ms", 42.4 gives "42 ms".
 */
function amount(value: number | undefined, unit = "") {
  if (value === undefined) return "";
  if (value === 0 && unit === "ms") return "none"; // no task was long enough to be told
  return `${value.toFixed(value < 10 && unit ? 1 : 0)} ${unit}`.trim();
}

/**
 * The first target that is set wins. An atMost of 0 counts as one, but a 0 in the other two does
 * not.
 */
function targetOf({ unit, atMost, timesBaseline, overBaseline }: Row) {
  if (atMost !== undefined) return { text: `≤ ${atMost} ${unit ?? ""}`.trim(), limit: () => atMost };
  if (timesBaseline) return { text: `≤ ${timesBaseline} ×`, limit: (baseline: number) => timesBaseline * baseline };
  if (overBaseline)
    return { text: `≤ + ${overBaseline} ${unit}`, limit: (baseline: number) => baseline + overBaseline };
}

export function printHead(version: string) {
  console.log(`Chromium ${version}, 390 × 844 × 3, processor slowed 4 times; medians of ${RUNS} runs\n`);
  console.log(line(["", "figure", "baseline", "ratio", "target"]));
}

export function printRows(name: string, { rows, slowdown }: Measure, { module, baseline, busy }: Compared) {
  const notes = [slowdown === 1 && "processor not slowed", busy > BUSY && `machine ${Math.round(busy)} % busy`];
  console.log([name, ...notes.filter(Boolean)].join(", "));
  for (const [key, row] of Object.entries(rows)) {
    const figure = module[key]!;
    const base = baseline[key];
    const target = targetOf(row);
    // Without a baseline figure a relative limit is NaN, and the row is not marked.
    const isMissed = target && figure > target.limit(base!);
    const ratio = base ? (figure / base).toFixed(2) : "";
    const cells = [`  ${row.name}`, amount(figure, row.unit), amount(base, row.unit), ratio, target?.text ?? ""];
    console.log(line(cells) + (isMissed ? "  missed" : ""));
  }
}
