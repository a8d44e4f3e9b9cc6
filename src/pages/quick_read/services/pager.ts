import { action, makeObservable, observable, observableRef } from "mobx";

/** A finger that touches nearer to the left edge goes back to the page below, in pixels. */
export const EDGE = 20;

const SLIDE = 300;
const FRAME = 1000 / 60;
/** So much of a page moves on to the next one. */
const ENOUGH = 0.3;
/** A finger this fast turns the page, however short its way; in pages a millisecond. */
const FLICK = 0.0006;
/** The first and the last page give way to a finger that would go past them, less and less, and never further than this. */
const GIVE = 0.3;

const easeOut = (time: number) => 1 - (1 - time) ** 3;
const clamp = (value: number, lowest: number, highest: number) => Math.max(lowest, Math.min(value, highest));

/**
 * Where a row of pages stands, and with them the covers above them. Only the page that is shown and those beside it are
 * drawn; a way past others leads straight to its end.
 */
export class Pager {
  readonly length: number;
  /** The page that is shown, or that the pages are on their way to. */
  index: number;
  /** The page in the middle of those that are drawn, which are as high as it is. */
  base: number;
  /** The pages to draw. */
  drawn: readonly number[] = [];
  /** 1.5 is halfway between the second and the third. It changes in every frame of a movement. */
  position: number;
  /** Of a slide: where it began and where it ends, and the places of the pages that take part, as it began. */
  #way?: { from: number; to: number; places: ReadonlyMap<number, number> };
  /** Where a finger has taken hold, maybe while the pages still moved. */
  #held = 0;
  #frame = 0;
  readonly #followers = new Set<() => void>();

  constructor(length: number, index = 0) {
    this.length = length;
    this.index = index;
    this.base = index;
    this.position = index;
    makeObservable(this, {
      index: observable,
      base: observable,
      drawn: observableRef,
      rest: action,
      moveTo: action,
      slideTo: action,
    });
    this.rest(index);
  }

  /** Calls at every step of a movement; gives the function that ends it. */
  follow(follower: () => void) {
    this.#followers.add(follower);
    return () => void this.#followers.delete(follower);
  }

  /** How far a page stands from the middle, in pages; beyond 1 it is out of sight. */
  placeOf(page: number) {
    if (!this.#way) return page - this.position;
    const { from, to, places } = this.#way;
    const share = (this.position - from) / (to - from);
    const place = places.get(page);
    return place === undefined ? 2 : place - places.get(to)! * share;
  }

  /** Where the page stands that the pages are on their way to, as if none were left out. */
  get pagePosition() {
    return this.index - this.placeOf(this.index);
  }

  /** A finger holds the covers where they are, or the pages: on a way past others these are further. */
  hold(position = this.position) {
    cancelAnimationFrame(this.#frame);
    if (this.#way || this.index !== this.base) this.rest(this.index); // a turn goes on from the page that the last one leads to
    this.position = position;
    this.#held = position;
  }

  /** Draws the pages around one anew. */
  rest(base: number) {
    this.#way = undefined;
    this.base = base;
    this.#held = base;
    this.drawn = [base - 1, base, base + 1].filter((page) => page >= 0 && page < this.length);
  }

  moveTo(position: number) {
    const inside = clamp(position, 0, this.length - 1);
    const past = position - inside;
    this.#put(inside + (GIVE * past) / (1 + Math.abs(past)));
    const nearest = Math.round(inside);
    if (nearest !== this.index) this.index = nearest;
    if (Math.abs(inside - this.base) > 1) this.rest(nearest);
  }

  /** Moves on as far as a finger has turned the page. */
  turn(speed: number) {
    const way = this.position - this.#held;
    const isEnough = Math.abs(speed) > FLICK ? speed * way > 0 : Math.abs(way) > ENOUGH;
    this.slideTo(isEnough ? this.base + Math.sign(way) : this.base);
  }

  slideTo(index: number) {
    cancelAnimationFrame(this.#frame);
    const to = clamp(index, 0, this.length - 1);
    const from = this.position;
    this.#way = from === to ? undefined : { from, to, places: this.#placesFor(to, Math.sign(to - from)) };
    if (!this.drawn.includes(to)) this.drawn = [...this.drawn, to];
    this.index = to;
    const moveFor = (time: number) => this.#put(from + (to - from) * easeOut(Math.min(time / SLIDE, 1)));
    moveFor(FRAME); // at once: the next frame, the first after a tap, already shows the pages move
    let start: number | undefined;
    const step = (now: number) => {
      start ??= now;
      const time = now - start + FRAME;
      moveFor(time);
      if (time < SLIDE) this.#frame = requestAnimationFrame(step);
      else this.rest(to);
    };
    this.#frame = requestAnimationFrame(step);
  }

  /** The pages in sight go on from where they are, and the wanted one comes right after them. */
  #placesFor(wanted: number, side: number) {
    const places = new Map<number, number>();
    let last = 0;
    for (const page of this.drawn) {
      const place = this.placeOf(page);
      if (Math.abs(place) >= 1) continue;
      places.set(page, place);
      last = Math.max(last, place * side);
    }
    return places.has(wanted) ? places : places.set(wanted, (last + 1) * side);
  }

  #put(position: number) {
    this.position = position;
    for (const follower of this.#followers) follower();
  }
}
