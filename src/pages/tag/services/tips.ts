/** The first text whose key has not been seen yet; now it has. */
export function nextTip(tips: Record<string, string> = {}, seen: Set<string>) {
  const [key, text] = Object.entries(tips).find(([key, text]) => text && !seen.has(key)) ?? [];
  if (key !== undefined) seen.add(key);
  return text;
}
