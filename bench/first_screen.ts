import type { Phone } from "./phone.ts";

/** Tells the window above when all covers in sight have come: as many as this, since the host's first page list. */
function tellWhenShown(covers: number) {
  if (parent === self) return;
  let start = 0; // a page without scripts begins at once
  addEventListener("message", ({ data }) => {
    if (data?.type === "host") start = performance.now();
  });
  const isInSight = (image: HTMLImageElement) => {
    const { left, top, right, bottom } = image.getBoundingClientRect();
    return right > Math.max(left, 0) && bottom > Math.max(top, 0) && left < innerWidth && top < innerHeight;
  };
  const coversInSight = () => [...document.images].filter((image) => image.src.includes("/cover/") && isInSight(image));
  // The frame has been painted by then, with the covers that the module has given it at the last moment.
  const look = () => void scheduler.postTask(tell, { priority: "user-blocking" });
  const tell = () => {
    const images = coversInSight();
    if (images.length < covers || !images.every(({ complete }) => complete)) requestAnimationFrame(look);
    else parent.tellShown(performance.now() - start);
  };
  if (covers) requestAnimationFrame(look);
  self.countCovers = () => coversInSight().length;
}

/** The store as it stands, without its scripts; one line puts its tabs where they were. */
function copyMarkup() {
  for (const view of document.querySelectorAll("*")) {
    if (view.scrollLeft) view.setAttribute("data-left", String(view.scrollLeft));
  }
  const copy = document.documentElement.cloneNode(true) as HTMLElement;
  for (const code of copy.querySelectorAll("script, link[rel=modulepreload], meta[http-equiv]")) code.remove();
  const putBack = "for (const view of document.querySelectorAll('[data-left]')) view.scrollLeft = view.dataset.left";
  return `<!doctype html><base href="${document.baseURI}">${copy.outerHTML}<script>${putBack}</script>`;
}

/** Opens the store twice, and times the second opening, whose pictures the browser has kept; or that of a static copy. */
export async function timeFirstScreen(phone: Phone, isStatic: boolean): Promise<number> {
  await phone.page.addInitScript(tellWhenShown, 0);
  await phone.openStore();
  const covers = await phone.frame.evaluate(() => self.countCovers());
  const markup = await phone.frame.evaluate(copyMarkup);
  await phone.page.addInitScript(tellWhenShown, covers);
  return phone.page.evaluate(
    (markup) =>
      new Promise<number>((done) => {
        self.tellShown = done;
        if (markup) document.querySelector("iframe")!.srcdoc = markup;
        else self.host.starts++;
      }),
    isStatic && markup,
  );
}
