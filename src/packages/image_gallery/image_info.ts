import type { Size } from "./zoom.ts";

let uuid = 0;

/** One picture of a gallery. */
export class KTImageInfo {
  /** Tells the same picture in two grids apart. */
  readonly uuid = uuid++;

  constructor(
    /** The small version, which grid and previewer show first. */
    readonly thumbnailUrl: string,
    readonly url: string,
    /** In pixels of its own. */
    readonly size: Size,
    readonly isLongImage: boolean,
  ) {}

  /** Names the place in the grid from which the picture flies into the previewer. */
  get heroTag() {
    return `${this.thumbnailUrl}--${this.uuid}`;
  }
}
