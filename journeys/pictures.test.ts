import { expect, type Phone, test } from "./phone.ts";

const open = async (phone: Phone) => {
  await phone.open("/velt/demo?section=pictures");
  await phone.tap(phone.module.getByRole("button", { name: "图片2", exact: true }).first());
  await phone.see("2/10");
  await phone.rest();
};
const viewer = (phone: Phone) => phone.module.getByRole("dialog", { name: "图片" });
/** The place of the shown picture, in whole pixels. */
const place = async (phone: Phone) => {
  const { x, y, width, height } = (await viewer(phone).locator("img").last().boundingBox())!;
  return [x, y, width, height].map(Math.round);
};
const MIDDLE = { x: 195, y: 420 };

test("pictures are swiped, enlarged by two taps, and closed by one", async ({ phone }) => {
  await open(phone);
  const whole = [0, 312, 390, 219];
  await expect(() => place(phone)).toEqual(whole);
  await viewer(phone).dblclick({ position: MIDDLE });
  await expect(async () => (await place(phone))[3]).toBe(844); // as high as the screen
  await phone.drag({ from: { x: 60, y: 420 }, to: { x: 360, y: 420 } }); // an enlarged picture moves under the finger
  await phone.drag({ from: { x: 200, y: 300 }, to: { x: 190, y: 600 } }); // and isn't taken away
  await phone.see("2/10");
  await viewer(phone).dblclick({ position: MIDDLE });
  await expect(() => place(phone)).toEqual(whole);

  await phone.drag({ from: { x: 330, y: 420 }, to: { x: 60, y: 420 } });
  await phone.see("3/10");
  await expect(() => place(phone)).toEqual([0, 0, 390, 1950]); // a long picture fills the width, from its top
  await phone.drag({ from: { x: 200, y: 600 }, to: { x: 200, y: 300 }, time: 300 });
  await expect(async () => (await place(phone))[1]).toBeLessThan(-250);
  await viewer(phone).tap({ position: MIDDLE });
  await viewer(phone).waitFor({ state: "detached" });
}, 40_000);

test("a phone on its side shows a photo whole, and a long picture as wide as it is", async ({ phone }) => {
  await phone.page.setViewportSize({ width: 844, height: 390 });
  await open(phone);
  await expect(() => place(phone)).toEqual([75, 0, 693, 390]);
  await phone.drag({ from: { x: 700, y: 200 }, to: { x: 100, y: 200 } });
  await phone.see("3/10");
  await expect(() => place(phone)).toEqual([0, 0, 844, 4220]);
});

test("a picture that is taken away springs back, or closes the viewer when taken far", async ({ phone }) => {
  await open(phone);
  const before = await place(phone);
  await phone.drag({ from: MIDDLE, to: { x: 200, y: 485 }, time: 300 });
  await expect(() => place(phone)).toEqual(before);
  await phone.see("2/10");
  await phone.drag({ from: MIDDLE, to: { x: 200, y: 320 }, time: 300 });
  await viewer(phone).waitFor({ state: "detached" });
});

test.for([
  ["taken away", (phone: Phone) => phone.drag({ from: MIDDLE, to: { x: 230, y: 620 }, time: 300 })],
  ["closed by its button", (phone: Phone) => phone.tap("关闭")],
] as const)("a picture that is %s flies back to its place in the grid", async ([, leave], { phone }) => {
  await open(phone);
  const landing = phone.module.evaluate(
    ({ ownerDocument }) =>
      new Promise<DOMRect>((resolve) => {
        const { prototype } = ownerDocument.defaultView!.Element;
        const { animate } = prototype;
        prototype.animate = function (...how) {
          const flight = animate.apply(this, how);
          flight.currentTime = 299.9;
          resolve([...this.querySelectorAll("img")].at(-1)!.getBoundingClientRect().toJSON());
          return flight;
        };
      }),
  );
  await leave(phone);
  await viewer(phone).waitFor({ state: "detached" });
  const cell = (await phone.module.getByRole("button", { name: "图片2", exact: true }).first().boundingBox())!;
  const { x, y, width, height } = await landing;
  expect.now([x, width].map(Math.round)).toEqual([cell.x, cell.width].map(Math.round));
  expect.now(y + height / 2).toBeCloseTo(cell.y + cell.height / 2, 0);
});

test("a long press offers to save the picture", async ({ phone }) => {
  await open(phone);
  for (const [isThere, answer] of [
    [true, "保存成功"],
    [false, "保存失败"],
  ] as const) {
    if (!isThere) await phone.fail("/pictures/photo/city", "status");
    await phone.hold(MIDDLE);
    await phone.tap("保存");
    await phone.see(answer);
    await phone.module.getByText("取消").waitFor({ state: "detached" });
  }
  await expect(async () => (await phone.asked("image.save"))[0]!.data).toMatch(
    /\/pictures\/photo\/city-1_1600x900\.jpg$/,
  );
  await phone.see("2/10");
});

test("a picture that fails keeps its place in the grid, whose tap loads it again", async ({ phone }) => {
  await phone.fail("/pictures/photo/city", "status");
  await phone.open("/velt/demo?section=pictures");
  const again = phone.module.getByRole("button", { name: "重新加载图片" }).first();
  const { width, height } = (await again.boundingBox())!;
  expect.now(width).toBe(height);
  await phone.heal();
  await phone.tap(again);
  await phone.module.getByRole("button", { name: "图片2", exact: true }).first().waitFor();
});
