/** The JSON text of the entries that have a value; nothing when there is none. */
export function extendText(extend: Record<string, unknown> = {}) {
  const entries = Object.entries(extend).filter(([, value]) => value != null);
  return entries.length ? JSON.stringify(Object.fromEntries(entries)) : undefined;
}
