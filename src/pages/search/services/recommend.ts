import { forgetWithReader } from "#core/user/reader.ts";
import { api } from "./api.ts";
import type { SearchRecommendModelData } from "./models.ts";

/** These keep their places. */
const FIXED = 2;

/** The last answer, for the next page to begin with. */
let last: SearchRecommendModelData | undefined;
forgetWithReader(() => {
  last = undefined;
});

/** In another order each time, but for the first two. */
function shuffle<T>(items: readonly T[]) {
  const others = items.slice(FIXED);
  for (let i = others.length - 1; i > 0; i--) {
    const other = Math.floor(Math.random() * (i + 1));
    [others[i], others[other]] = [others[other]!, others[i]!];
  }
  return [...items.slice(0, FIXED), ...others];
}

const shuffled = (data: SearchRecommendModelData) => ({ ...data, hot: shuffle(data.hot) });

const hasSameWords = (shown: readonly string[], hot: readonly string[]) =>
  shown.length === hot.length && shown.every((word, i) => (i < FIXED ? word === hot[i] : hot.includes(word)));

/** What the start page offers, as it was last known. */
export function lastRecommend() {
  last = last && shuffled(last);
  return last;
}

/** Words that show already stay where they are: the reader may be about to tap one. */
export async function loadRecommend(signal: AbortSignal) {
  const { data } = await api.getSearchRecommend(signal);
  last = last && hasSameWords(last.hot, data.hot) ? { ...data, hot: last.hot } : shuffled(data);
  return last;
}
