/** Rows so far beyond the screen leave the page, in pixels. */
const GONE = 1800;
/** Rows ahead are drawn little by little: each time so much more than the screen has moved since. */
const PACE = 1.5;
/** At least this share of the rows ahead comes each time. They are many only while the list rests. */
const SHARE = 1 / 4;

/** Which rows of a long list are in the page: the first ones that stay, and those around the screen. */
export class RowWindow {
  readonly #heights: number[];
  #top = 0;
  /** Rows from `start` up to `end` are around the screen. */
  start = 0;
  end: number;
  /** As many rows from the beginning have come to stay. */
  stayed = 0;

  /**
   * Takes a row's usual height, how many of the first rows stay in the page, the height of the screen, and how high the
   * first rows are likely to be.
   */
  constructor(
    readonly itemSize: number,
    readonly staying: number,
    screen: number,
    heights: number[] = [],
  ) {
    this.#heights = heights;
    this.end = this.#rowAt(screen - 1) + 1;
    this.#settle();
  }

  /** Notes how high a row is. Gives by how much it differs from what it was taken for. */
  measure(row: number, height: number) {
    const change = height - this.#height(row);
    this.#heights[row] = height;
    return change;
  }

  /** How high some rows are together. */
  height(from: number, to: number) {
    let height = 0;
    for (let row = from; row < to; row++) height += this.#height(row);
    return height;
  }

  /**
   * Follows the screen, whose edges are given from the start of the list. Rows in sight come at once, those up to `reach`
   * pixels beyond it little by little, so that no frame has much to draw. Gives whether any came or went, and whether
   * one was missing.
   */
  follow(top: number, bottom: number, count: number, reach: number): "same" | "changed" | "late" {
    if (!count) return "same";
    const { start, end } = this;
    const first = Math.min(this.#rowAt(top), count - 1);
    const last = Math.max(first, Math.min(this.#rowAt(bottom), count - 1)) + 1;
    const amount = Math.max(Math.abs(top - this.#top) * PACE, reach * SHARE);
    this.#top = top;
    const isElsewhere = first >= end || last <= start;
    this.start = isElsewhere ? first : Math.min(start, first);
    this.end = isElsewhere ? last : Math.max(end, last);
    const isLate = this.start < start || this.end > end;
    if (reach && !isLate) {
      const lastAhead = Math.min(this.#rowAt(bottom + reach) + 1, count);
      const firstAhead = this.#rowAt(top - reach);
      for (let drawn = 0; drawn < amount && this.end < lastAhead; ) drawn += this.#height(this.end++);
      for (let drawn = 0; drawn < amount && this.start > firstAhead; ) drawn += this.#height(--this.start);
    }
    if (this.start === start && this.end === end) return "same";
    this.start = Math.max(this.start, Math.min(first, this.#rowAt(top - GONE)));
    this.end = Math.min(this.end, Math.max(last, this.#rowAt(bottom + GONE) + 1));
    this.#settle();
    return isLate ? "late" : "changed";
  }

  /** Draws the next row that stays, wherever the screen is. Gives whether there was one. */
  stay(count: number) {
    if (this.stayed >= Math.min(this.staying, count)) return false;
    this.stayed++;
    return true;
  }

  #settle() {
    this.stayed = Math.max(this.stayed, Math.min(this.end, this.staying));
  }

  #height(row: number) {
    return this.#heights[row] ?? this.itemSize;
  }

  #rowAt(place: number) {
    let row = 0;
    for (let end = this.#height(0); end <= place; end += this.#height(row)) row++;
    return row;
  }
}
