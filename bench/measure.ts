import type { Phone } from "./phone.ts";

/** What one run has found, by the keys of the measure's rows. */
export type Figures<Key extends string = string> = Record<Key, number>;

/** One line of the table. */
export interface Row {
  name: string;
  unit?: "ms" | "%" | "KB" | "MB";
  /** The target: the figure itself, how many times the baseline, or how much more than the baseline. */
  atMost?: number;
  timesBaseline?: number;
  overBaseline?: number;
}

/** What is measured together. Its file's name is its name on the command line. */
export interface Measure<Key extends string = string> {
  rows: Record<Key, Row>;
  /** How many times the processor is slowed down; 4 unless said otherwise. */
  slowdown?: number;
  /** The figures are the same in every run: one is enough. */
  isSteady?: boolean;
  /** How long a run may take, in minutes; 2 unless said otherwise. */
  patience?: number;
  /** One run of the module, on a phone of its own. */
  module(phone: Phone): Promise<Figures<NoInfer<Key>>>;
  /** The same of what it is compared with. The two take turns, so that a busy machine slows both alike. */
  baseline?(phone: Phone): Promise<Partial<Figures<NoInfer<Key>>>>;
}

/** Lets the keys of rows and figures be checked against each other. */
export const measure = <Key extends string>(it: Measure<Key>) => it;

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]!;
