/** For the `ref` of a text of a few lines: the element has `data-cut` while there is more of the text. */
export function markCut(element: HTMLElement) {
  const observer = new ResizeObserver(() => {
    element.toggleAttribute("data-cut", element.scrollHeight > element.clientHeight + 1);
  });
  observer.observe(element);
  return () => observer.disconnect();
}
