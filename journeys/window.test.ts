import { expect, type Phone, test } from "./phone.ts";

/** How large pictures, buttons, tabs and rows are, and how large their texts. */
const sizes = ({ module }: Phone) =>
  module.evaluate(({ ownerDocument }) => {
    const views = [...ownerDocument.querySelectorAll<HTMLElement>("img, button, [role=tab], button > *, h2, h3")];
    const stays = (view: HTMLElement) => !view.closest("[data-last-read]"); // which goes by itself
    const look = (view: HTMLElement) => {
      const { fontSize } = getComputedStyle(view);
      // Some texts are drawn by lot, so that only their height says something.
      const width = view.tagName === "IMG" || view.role === "tab" ? view.offsetWidth : "";
      return `${view.role ?? view.tagName} ${width} x ${view.offsetHeight}, ${fontSize}`;
    };
    return [...new Set(views.filter(stays).map(look))].sort();
  });

const SHAPES = [
  { width: 390, height: 844 },
  { width: 320, height: 640 },
  { width: 844, height: 390 },
  { width: 768, height: 1024 },
];

const PAGES = [
  ["/store?catName=index", "一品红文"],
  ["/velt/demo?section=book_layouts", "BookItemsCol4, rankTag"],
] as const;

test("a phone that turns or unfolds shows its pages as if they had been opened so", { timeout: 90_000 }, async ({
  phone,
}) => {
  for (const [path, text] of PAGES) {
    const open = async () => {
      await phone.open(path);
      await phone.see(text);
      await phone.rest();
    };
    await phone.page.setViewportSize(SHAPES.at(-1)!);
    await open();
    const turned = [];
    for (const shape of SHAPES) {
      await phone.page.setViewportSize(shape);
      await phone.rest();
      turned.push(await sizes(phone));
    }
    for (const [i, shape] of SHAPES.entries()) {
      await phone.page.setViewportSize(shape);
      await open();
      await expect(() => sizes(phone), { message: `${path} at ${shape.width}` }).toEqual(turned[i]);
    }
  }
});

test("nothing to tap or to read lies under the camera of a phone on its side", { timeout: 60_000 }, async ({
  phone,
}) => {
  await phone.page.setViewportSize({ width: 844, height: 390 });
  for (const page of ["/my", "/rank", "/post/900001/videoFeed", "/modal/redpacket/readingSheet?bookId=5"]) {
    await phone.open(page, { user: "member" });
    await phone.host((host) => host.call("safe_area", "change", { top: 0, right: 59, bottom: 21, left: 59 }));
    await phone.rest();
    const covered = () =>
      phone.module.evaluate(({ ownerDocument }) => {
        const places = [20, 50, 794, 824].flatMap((x) =>
          Array.from({ length: 39 }, (_, i) => [x, i * 10 + 5] as const),
        );
        const views = places.map(([x, y]) => ownerDocument.elementFromPoint(x, y)!);
        const isSeen = (view: Element) =>
          !view.matches("[aria-label=关闭]") && view.closest("button, a, img, p, h1, h2");
        return [...new Set(views.filter(isSeen).map((view) => view.outerHTML.slice(0, 200)))];
      });
    await expect(covered, { message: page }).toEqual([]);
  }
});
