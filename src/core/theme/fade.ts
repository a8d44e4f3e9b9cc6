let fade: ViewTransition | undefined;

/**
 * Changes how the whole page looks, by a view transition: a picture of the old look fades over the new one. The browser
 * does that without the page, which is restyled only once. A change that comes during a fade joins it. Old web views
 * change at once.
 */
export function fadeTo(change: () => void) {
  if (!document.startViewTransition) return change();
  if (fade) return void fade.updateCallbackDone.then(change);
  fade = document.startViewTransition(change);
  // The picture lies over the page, which a finger is meant for.
  addEventListener("pointerdown", () => fade?.skipTransition(), { once: true, capture: true });
  // It is not even ready when the page is out of sight.
  void Promise.allSettled([fade.ready, fade.finished]).then(() => {
    fade = undefined;
  });
}
