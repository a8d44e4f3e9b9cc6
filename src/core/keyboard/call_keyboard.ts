/**
 * Brings the soft keyboard up. Phones allow that only within a tap, so this is for a field that the tap is still to
 * draw: it takes the focus over, and the keyboard stays. Gives the function that sends the keyboard away again, when no
 * field has come.
 */
export function callKeyboard() {
  const focused = document.activeElement as HTMLElement | null;
  if (focused?.dataset.keyboard) return () => focused.blur(); // it has been called already
  const field = document.createElement("input");
  field.dataset.keyboard = "called"; // pages that open leave it the focus
  field.setAttribute("aria-hidden", "true");
  field.style.cssText = "position: fixed; top: 0; opacity: 0; font-size: 16px; pointer-events: none";
  field.addEventListener("blur", () => field.remove(), { once: true });
  document.body.append(field);
  field.focus({ preventScroll: true });
  return () => field.blur();
}
