export interface Size {
  width: number;
  height: number;
}

/** How large a picture may be shown. At 1 it lies whole within its page. */
export interface Scales {
  initial: number;
  min: number;
  max: number;
  /** How far two fingers may take it, until they let go. */
  pinchMin: number;
  pinchMax: number;
}

const shape = ({ width, height }: Size) => height / width;

/** The scale at which a picture that is taller than the page fills the page's width. */
export const fitWidthScale = (picture: Size, page: Size, other = 1) =>
  shape(picture) > shape(page) ? shape(picture) / shape(page) : other;

/** The scale at which a picture that is flatter than the page fills the page's height. */
export const fitHeightScale = (picture: Size, page: Size) => shape(page) / shape(picture);

/** Twice the page's width, or as much as it takes to fill the page's height. */
export function calcMaxScale(picture: Size, page: Size) {
  const height = shape(picture) * page.width;
  return Math.max(2, page.height / height) * fitWidthScale(picture, page);
}
