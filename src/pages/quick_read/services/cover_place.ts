const SMALLEST = 0.6;

/** The curve that style sheets know as "ease-out". */
function easeOut(x: number) {
  let low = 0;
  let high = 1;
  for (let i = 0; i < 16; i++) {
    const t = (low + high) / 2;
    if (3 * 0.58 * (1 - t) * t ** 2 + t ** 3 < x) low = t;
    else high = t;
  }
  return 3 * (1 - low) * low ** 2 + low ** 3;
}

/**
 * How a cover of the carousel stands when it is so many places left of the middle: its scale, and how far it is moved, as
 * a part of its width. Those beside the middle are smaller, those beyond them are drawn towards it.
 */
export function coverPlace(distance: number) {
  const scale = Math.min(Math.max(1 - Math.abs(distance), SMALLEST), 1);
  const side = distance > 1 ? -1 : 1;
  return { scale, shift: -(1 - easeOut(scale)) * side * Math.abs(Math.abs(distance) - 1) };
}
