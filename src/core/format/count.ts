const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

/** A count as readers take it in: 9999, 1.2万, 10万, 1.5亿. Nothing for none. */
export function nice(count = 0) {
  if (count <= 0) return;
  if (count < TEN_THOUSAND) return String(count);
  if (count < 10 * TEN_THOUSAND) return `${(count / TEN_THOUSAND).toFixed(1)}万`;
  if (count < HUNDRED_MILLION) return `${Math.trunc(count / TEN_THOUSAND)}万`;
  return `${(count / HUNDRED_MILLION).toFixed(1)}亿`;
}

/** The same in a sentence: it says 0, too, and "-" for what is not known. */
export const niceOrNone = (count?: number) => (count === undefined ? "-" : (nice(count) ?? "0"));

/** Every digit, in groups of three: 1,234,567. */
export const enUS = (count = 0) => count.toLocaleString("en-US");
