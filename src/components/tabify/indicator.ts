/** The bar under the selected label. */
export interface TabifyIndicator {
  show: boolean;
  /** How wide it is under a label of the given width. */
  getWidth: (labelWidth: number) => number;
  /** How thick, and how round at its corners. */
  weight: number;
  color: string;
}

export const defaultGetWidth = (labelWidth: number) => labelWidth / 2;
