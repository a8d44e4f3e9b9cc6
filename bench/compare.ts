import { cpus } from "node:os";
import { setTimeout as wait } from "node:timers/promises";
import { type Figures, type Measure, median } from "./measure.ts";
import type { Phone } from "./phone.ts";

/** `RUNS=15 npm run bench` says it more exactly. */
export const RUNS = Number(process.env.RUNS ?? 5);

export interface Compared {
  module: Partial<Figures>;
  baseline: Partial<Figures>;
  /** How much of the machine's processors was in use, by anyone, in percent. */
  busy: number;
}

/** A page that does not answer must not hold up the others. */
const silence = ({ patience = 2 }: Measure) =>
  wait(patience * 60_000, undefined, { ref: false }).then(() => {
    throw new Error("The page has not answered");
  });

function processorTimes() {
  const times = cpus().map(({ times }) => times);
  const sum = (values: number[]) => values.reduce((a, b) => a + b, 0);
  return { idle: sum(times.map(({ idle }) => idle)), all: sum(times.flatMap((time) => Object.values(time))) };
}

function medians(runs: Partial<Figures>[]): Partial<Figures> {
  const keys = Object.keys(runs[0] ?? {});
  return Object.fromEntries(keys.map((key) => [key, median(runs.map((run) => run[key]!))]));
}

/** Runs the module and its baseline by turns. The first run of each warms up and does not count. */
export async function compare(measure: Measure, newPhone: () => Promise<Phone>): Promise<Compared> {
  const runs = { module: [] as Partial<Figures>[], baseline: [] as Partial<Figures>[] };
  const before = processorTimes();
  const warmUps = measure.isSteady ? 0 : 1;
  for (let run = 0; run < (measure.isSteady ? 1 : RUNS + warmUps); run++)
    for (const side of ["module", "baseline"] as const) {
      if (!measure[side]) continue;
      const phone = await newPhone();
      try {
        const figures = await Promise.race([measure[side](phone), silence(measure)]);
        if (run >= warmUps) runs[side].push(figures);
      } finally {
        await phone.close();
      }
    }
  const after = processorTimes();
  const busy = 100 * (1 - (after.idle - before.idle) / (after.all - before.all));
  return { module: medians(runs.module), baseline: medians(runs.baseline), busy };
}
