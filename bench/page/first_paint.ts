/** Waits until the page holds what this selector finds, without a frame of its own. */
const appearance = (selector: string) =>
  new Promise<void>((done) => {
    const look = () => {
      if (!document.querySelector(selector)) return;
      changes.disconnect();
      done();
    };
    const changes = new MutationObserver(look);
    changes.observe(document, { childList: true, subtree: true });
    look();
  });

/** When the page, as it is now, has come on the screen. A dot that comes with it tells. */
function timeOnScreen() {
  const dot = document.body.appendChild(document.createElement("p"));
  dot.textContent = "·";
  dot.style.position = "fixed";
  dot.setAttribute("elementtiming", "dot");
  return new Promise<number>((done) => {
    new PerformanceObserver((list, observer) => {
      const [entry] = list.getEntries();
      observer.disconnect();
      dot.remove();
      done((entry as PerformanceEntry & { renderTime: number }).renderTime);
    }).observe({ type: "element" });
  });
}

/** How long it takes from now until what this selector finds is on the screen, in milliseconds. */
export async function firstPaint(draw: () => void, selector: string) {
  const start = performance.now();
  draw();
  await appearance(selector);
  return (await timeOnScreen()) - start;
}

/** How long what is on the page takes without a script, from its markup alone. */
export async function paintCopy(selector: string) {
  const { innerHTML } = document.body;
  document.body.replaceChildren();
  await new Promise((done) => setTimeout(done, 100)); // what the module does after its first paint is not the copy's
  return firstPaint(() => void (document.body.innerHTML = innerHTML), selector);
}
