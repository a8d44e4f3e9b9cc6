import { isMap } from "#core/model/field.ts";

/** The first text whose key has not been seen yet; now it has. */
export function nextTip(tips: unknown, seen: Set<string>) {
  if (!isMap(tips)) return;
  const [key, tip] = Object.entries(tips).find(([key, tip]) => tip && typeof tip === "string" && !seen.has(key)) ?? [];
  if (key !== undefined) seen.add(key);
  return tip as string | undefined;
}
