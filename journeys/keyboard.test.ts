import { expect, test } from "./phone.ts";

declare global {
  interface Window {
    /** Whether a field had the focus when the last tap was over. A phone's keyboard comes up for no later one. */
    hasKeyboard: boolean;
  }
}

test.for([
  ["/_main", ["搜索"]],
  ["/book/5/comments", ["发表评论"]],
  ["/post/900001", ["回眸一顾，想看你的回复"]],
  ["/community", ["发帖", "图文"]],
] as const)(
  "on %s the keyboard comes with the tap, and stays while a guest logs in",
  async ([page, taps], { phone }) => {
    await phone.page.addInitScript(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => {
        self.hasKeyboard = !!document.activeElement?.matches("input, [contenteditable]");
      };
      addEventListener("click", () => port2.postMessage(""), { capture: true });
    });
    await phone.open(page, { user: "guest" });
    if (page === "/community") await expect(() => phone.stores("enableVideoComment")).toBe(true); // there is more than "图文"
    for (const button of taps) await phone.tap(button);
    await expect(() => phone.module.evaluate(() => self.hasKeyboard)).toBe(true);

    if (page !== "/_main") await phone.page.getByRole("button", { name: "林小满" }).tap();
    const field = phone.module.locator(":is([type=search], [role=textbox]):focus");
    await field.waitFor();
    await phone.page.keyboard.type("好");
    await expect(() => field.evaluate((view) => (view as HTMLInputElement).value ?? view.textContent)).toBe("好");
  },
);

test("a field keeps the focus where the keyboard covers it at first, but not under a screen of the app", async ({
  phone,
}) => {
  await phone.open("/redpacket/send");
  const field = phone.module.getByPlaceholder("填写个数");
  const hasFocus = () => field.evaluate((field) => field === document.activeElement);
  await field.tap();
  await phone.page.setViewportSize({ width: 390, height: 300 });
  await phone.host((host) => void host.open("/recharge"));
  await expect(hasFocus).toBe(false);
  await phone.host((host) => host.back());
  await expect(hasFocus).toBe(true);
});
