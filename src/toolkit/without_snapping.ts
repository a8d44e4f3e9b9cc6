/**
 * Changes where pages may come to rest. WebKit remembers the number of the snap point where it stands, and once other
 * pages have snap points it would move on to the page that has the number then; so it has to look anew where it stands.
 */
export function withoutSnapping(pager: HTMLElement, change: () => void) {
  pager.style.scrollSnapType = "none";
  pager.getBoundingClientRect(); // the browser takes no notice of the change unless it lays out here
  change();
  pager.style.scrollSnapType = "";
}
