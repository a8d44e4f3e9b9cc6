import { expect, type Phone, test } from "./phone.ts";

const up = { from: { x: 200, y: 700 }, to: { x: 200, y: 300 } };
const left = { from: { x: 330, y: 600 }, to: { x: 60, y: 600 } };

/** Texts that a mask hides in whole or in part, on the page in front. */
const maskedTexts = ({ module }: Phone) =>
  module.locator("#root > :not([hidden])").evaluateAll((pages) =>
    pages
      .flatMap((page) => [...page.querySelectorAll("*")])
      .filter((view) => [...view.childNodes].some((node) => node instanceof Text && node.data.trim()))
      .filter((view) => getComputedStyle(view).maskImage !== "none")
      .map((view) => view.textContent),
  );

const scrolled = ({ module }: Phone) =>
  module.evaluate(({ ownerDocument }) =>
    Math.max(...[...ownerDocument.querySelectorAll("*")].map(({ scrollTop }) => scrollTop)),
  );

const background = ({ module }: Phone) =>
  module.evaluate((body) => getComputedStyle(body.parentElement!).backgroundColor);

test("on an old phone one leafs, reads, writes and changes the theme as on any other", async ({ phone }) => {
  await phone.becomeOld();
  await phone.open("/rank");
  await phone.tap("人气榜");
  const readOn = () => phone.drag(up).then(() => scrolled(phone));
  await expect(readOn).toBeGreaterThan(100); // once there are rows
  const place = await scrolled(phone);
  await phone.host((host) => host.open("/book/5/comments"));
  await phone.see("送出了一束花");
  await expect(() => maskedTexts(phone)).toEqual([]);

  await phone.tap("发表评论");
  await phone.module.getByRole("textbox").fill("旧手机也能写");
  await phone.tap("发表");
  await phone.see("发表成功");
  await phone.tap("旧手机也能写");
  await phone.see("评论回复(0)");
  await expect(() => maskedTexts(phone)).toEqual([]);
  await phone.tap("返回");
  await phone.rest();
  await phone.drag(left);
  await phone.module.getByRole("tab", { name: "本章说", selected: true }).waitFor();

  await phone.host((host) => host.change("theme", "dark"));
  await expect(() => background(phone)).toBe("rgb(26, 23, 24)");
  await phone.tap("返回");
  await expect(() => scrolled(phone)).toBe(place);
});

test("a row above the tabs stays as it is when one swipes to the next tab, and is not counted as seen again", async ({
  phone,
}) => {
  await phone.becomeOld();
  await phone.open("/role/rank/1", { user: "reader" });
  await phone.see("我支持的角色");
  const cardInSight = () =>
    phone.module.evaluate(({ ownerDocument }) => ownerDocument.elementFromPoint(200, 120)?.textContent);
  const seen = async (part: string) =>
    (await phone.asked("bi.report")).filter(({ data }) => data.event_type === "E" && data.col === part).length;
  const first = await cardInSight();
  await phone.drag({ from: { x: 330, y: 120 }, to: { x: 60, y: 120 } });
  const card = await cardInSight();
  expect.now(card).not.toBe(first);
  await expect(() => seen("collected")).toBeGreaterThan(3);
  const [cards, rows] = [await seen("collected"), await seen("list")];

  await phone.drag(left);
  await expect(() => seen("list")).toBeGreaterThan(rows + 5);
  await phone.rest();
  expect.now([await cardInSight(), await seen("collected")]).toEqual([card, cards]);
});
