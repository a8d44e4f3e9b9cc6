/**
 * The host names a container and its first page in one text: the page's URL, a "?" and the container's own query,
 * which holds its address as "addr".
 */
export function addressOf(page: string) {
  const part = page
    .slice(page.lastIndexOf("?") + 1)
    .split("&")
    .find((pair) => pair.includes("addr"));
  return part?.slice(part.lastIndexOf("=") + 1);
}

/** The URL of the container's first page, its own query included. */
export function urlOf(page: string) {
  const end = page.lastIndexOf("?");
  return end < 0 ? undefined : page.slice(0, end);
}
