import type { Phone } from "./phone.ts";

/** Holds something down so long, in milliseconds. Gives the share of frames that come late in two seconds after that, in percent. */
export async function droppedWhileHeld(phone: Phone, target: string, time: number) {
  const { x, y } = (await phone.frame.locator(target).first().boundingBox())!;
  const touch = (type: "touchStart" | "touchEnd", touchPoints: { x: number; y: number }[]) =>
    phone.browser.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", [{ x: x + 20, y: y + 20 }]);
  await phone.page.waitForTimeout(time);
  const dropped = await phone.frame.evaluate(async () => {
    const next = () => new Promise<number>(requestAnimationFrame);
    const start = await next();
    let [last, frames] = [start, 0];
    for (; last - start < 2000; frames++) last = await next();
    return Math.max(0, 100 * (1 - frames / Math.round((last - start) / (1000 / 60))));
  });
  await touch("touchEnd", []);
  return dropped;
}
