import type { Scales } from "./zoom.ts";

export interface Point {
  x: number;
  y: number;
}

/** What a movement that starts with a finger's speed and fades away looks like; its speed is that many times the mean. */
const FADING = "cubic-bezier(0.16, 1, 0.3, 1)";
const START_SPEED = 6.25;
/** How far a thrown picture would go, in pixels for each pixel a millisecond. */
const THROW = 325;

const within = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** One picture on its page: how large it is shown, and which part. */
export class PictureView {
  scale: number;
  /** How far its middle is from that of the page. */
  x = 0;
  y: number;

  constructor(
    readonly element: HTMLElement,
    readonly scales: Scales,
    /** The scale at which it is as wide as its page: so the element lies there, whole pixels wide. */
    readonly unit: number,
  ) {
    this.scale = scales.initial;
    this.y = this.reach.y; // a long picture begins at its top
    this.#put();
  }

  /** How far its middle may move to either side. */
  get reach(): Point {
    const { offsetWidth, offsetHeight, parentElement } = this.element;
    const { clientWidth, clientHeight } = parentElement!;
    return {
      x: Math.max(0, ((offsetWidth * this.scale) / this.unit - clientWidth) / 2),
      y: Math.max(0, ((offsetHeight * this.scale) / this.unit - clientHeight) / 2),
    };
  }

  get isEnlarged() {
    return this.scale - this.scales.initial > 1e-6;
  }

  /** Whether there is more of it to see for a finger that goes this way. */
  canMove({ x, y }: Point) {
    const { reach } = this;
    return Math.abs(x) > Math.abs(y)
      ? Math.sign(x) * this.x < reach.x - 1 //
      : Math.sign(y) * this.y < reach.y - 1;
  }

  /** Holds it where a movement has taken it. */
  catch() {
    const { a, e, f } = new DOMMatrix(getComputedStyle(this.element).transform);
    Object.assign(this, { scale: a * this.unit, x: e, y: f });
    this.#put();
  }

  moveTo({ x, y }: Point) {
    this.#place(x, y);
    this.#put();
  }

  /** Lets it glide on from a finger's speed, in pixels a millisecond. */
  throw(speed: Point) {
    const { x, y } = this;
    this.#place(x + speed.x * THROW, y + speed.y * THROW);
    const isAcross = Math.abs(speed.x) > Math.abs(speed.y);
    const way = isAcross ? (this.x - x) / speed.x : (this.y - y) / speed.y;
    if (way > 0) this.#put(way * START_SPEED, FADING);
    else this.#put();
  }

  /** Changes its size while the point stays where it is: one of the page, counted from its middle. */
  zoom(scale: number, { x, y }: Point, time = 0) {
    const { pinchMin, pinchMax } = this.scales;
    const to = within(scale, pinchMin, pinchMax);
    const factor = to / this.scale;
    this.scale = to;
    this.#place(x - (x - this.x) * factor, y - (y - this.y) * factor);
    this.#put(time);
  }

  /** Between the size that it has at first and its largest. */
  toggle(point: Point) {
    const { initial, max } = this.scales;
    this.zoom(Math.abs(this.scale - initial) < 1e-6 ? max : initial, point, 150);
  }

  /** Back to a size that it may keep. */
  settle(point: Point) {
    const { min, max } = this.scales;
    const scale = within(this.scale, min, max);
    if (scale !== this.scale) this.zoom(scale, point, 200);
  }

  #place(x: number, y: number) {
    const { reach } = this;
    this.x = within(x, -reach.x, reach.x);
    this.y = within(y, -reach.y, reach.y);
  }

  #put(time = 0, easing = "ease-out") {
    const { style } = this.element;
    style.transition = time ? `transform ${time}ms ${easing}` : "none";
    style.transform = `translate(${this.x}px, ${this.y}px) scale(${this.scale / this.unit})`;
  }
}
