import type { Page } from "playwright-core";

/** What only newer style sheets may say, by the Safari that came to know it; the last one none does. */
const NEW_STYLES = {
  "@starting-style": 17.5,
  "transition-behavior": 18,
  "content-visibility": 18,
  "scrollbar-width": 18.2,
  "animation-timeline": 26,
  "scroll-timeline": 26,
  "view-timeline": 26,
  "position-anchor": 26,
  "field-sizing": 26.2,
  "interpolate-size": Infinity,
};
const newStyle = new RegExp(`(?<![\\w-])(${Object.keys(NEW_STYLES).join("|")})(?=\\s*[:{])`, "g");

/** Takes away what newer browsers do for a page's code. What belongs to the language the compiler watches. */
function forget() {
  Reflect.deleteProperty(Element.prototype, "checkVisibility"); // 17.4
  Reflect.deleteProperty(AbortSignal, "any"); // 17.4
  Reflect.deleteProperty(URL, "parse"); // 18
  Reflect.deleteProperty(Document.prototype, "startViewTransition"); // 18
  Reflect.deleteProperty(Element.prototype, "moveBefore");
  Reflect.deleteProperty(self, "requestIdleCallback");
  const Observer = IntersectionObserver;
  self.IntersectionObserver = class extends Observer {
    constructor(take: IntersectionObserverCallback, { root, rootMargin, threshold }: IntersectionObserverInit = {}) {
      super(take, { root, rootMargin, threshold }); // `scrollMargin`: 26
    }
  };
}

/** From the next page on the browser knows no more than Safari 17.0, the oldest that the module runs in. */
export async function becomeSafari17(page: Page) {
  await page.addInitScript(forget);
  await page.route(/\.css$/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace(newStyle, "unknown-$1") });
  });
}
