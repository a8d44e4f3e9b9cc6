/** Changes the phone's screen; with a move it slides as native screens do. */
export async function slide(move: "push" | "pop" | undefined, change: () => Promise<unknown>) {
  if (!move || !document.startViewTransition || matchMedia("(prefers-reduced-motion: reduce)").matches) return change();
  document.documentElement.dataset.move = move;
  await document.startViewTransition(change).updateCallbackDone;
}
