const KEYS = { 1: "bookCnt", 2: "chapterCnt", 3: "roleCnt", 4: "booklistCnt" } as const;

type Key = (typeof KEYS)[keyof typeof KEYS];

/** How much there is of each kind of comment: as numbers that can go on counting, and as texts where they are none. */
export function readCounts(counts: readonly { type?: number; countStr: string }[]) {
  const numbers: Partial<Record<Key, number>> = {};
  const texts: Partial<Record<Key, string>> = {};
  for (const { type, countStr } of counts) {
    const key = KEYS[type as keyof typeof KEYS];
    if (!key || !countStr) continue;
    if (/^\d+$/.test(countStr)) numbers[key] = Number(countStr);
    else texts[key] = countStr;
  }
  return { numbers, texts };
}
