/** The field that holds the keyboard until the reader's own one is there. */
function holder() {
  const focused = document.activeElement as HTMLElement | null;
  return focused?.dataset.keyboard ? focused : undefined;
}

/**
 * Brings the soft keyboard up. Phones allow that only within a tap, so this is for a field that the tap is still to
 * draw: it takes the focus over, and the keyboard stays. When no field comes, `dismissKeyboard` sends it away again.
 */
export function callKeyboard() {
  if (holder()) return; // the keyboard has been called already
  const field = document.createElement("input");
  field.dataset.keyboard = "called"; // pages that open leave it the focus
  field.setAttribute("aria-hidden", "true");
  field.style.cssText = "position: fixed; top: 0; opacity: 0; font-size: 16px; pointer-events: none";
  field.addEventListener("blur", () => field.remove(), { once: true });
  document.body.append(field);
  field.focus({ preventScroll: true });
}

/** Whether the keyboard has come up for a field that is still to take the focus. */
export const isKeyboardCalled = () => !!holder();

/** Sends the keyboard away that was called for nothing. */
export const dismissKeyboard = () => holder()?.blur();
