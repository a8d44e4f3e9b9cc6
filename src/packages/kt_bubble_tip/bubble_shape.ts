const ARROW_WIDTH = 14.6;
export const ARROW_HEIGHT = 6;
/** How far a bubble stays from the sides of the screen. */
const MARGIN = 6;

export interface Size {
  width: number;
  height: number;
}

/**
 * Where a bubble stands: below its target, or above it in the lowest third of the screen, and centred on it as far as
 * the screen allows. The arrow, which is part of the height, stays on the target's centre.
 */
export function placeBubble(target: DOMRectReadOnly, { width, height }: Size, spacing: number, screen: Size) {
  const isAbove = target.top > (screen.height * 2) / 3;
  const centered = target.left + (target.width - width) / 2;
  const over = centered + width + MARGIN - screen.width;
  const shift = over > 0 ? over : Math.min(centered - MARGIN, 0);
  return {
    isAbove,
    left: centered - shift,
    top: isAbove ? target.top - spacing - height : target.bottom + spacing,
    arrowX: width / 2 + shift,
  };
}

/** The outline of a bubble with its arrow, as SVG path data. */
export function bubbleOutline({ width, height }: Size, radius: number, arrowX: number, isAbove: boolean) {
  const r = Math.min(radius, (height - ARROW_HEIGHT) / 2);
  const half = ARROW_WIDTH / 2;
  /** Counted from the arrow's tip. */
  const y = (distance: number) => (isAbove ? height - distance : distance);
  const corner = (x: number, distance: number) => `A${r} ${r} 0 0 ${isAbove ? 0 : 1} ${x} ${y(distance)}`;
  const [tip, edge] = [y(0), y(ARROW_HEIGHT)];
  return [
    `M${r} ${edge}H${arrowX - half}`,
    `C${arrowX - half * (2 / 3)} ${edge} ${arrowX - half / 3} ${tip} ${arrowX} ${tip}`,
    `C${arrowX + half / 3} ${tip} ${arrowX + half * (2 / 3)} ${edge} ${arrowX + half} ${edge}`,
    `H${width - r}${corner(width, ARROW_HEIGHT + r)}V${y(height - r)}${corner(width - r, height)}`,
    `H${r}${corner(0, height - r)}V${y(ARROW_HEIGHT + r)}${corner(r, ARROW_HEIGHT)}Z`,
  ].join("");
}
