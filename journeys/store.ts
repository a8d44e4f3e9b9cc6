import { expect, type Phone } from "./phone.ts";

/** The store tab that is shown. */
export const tab = ({ module }: Phone) => module.locator("[role=tabpanel]:not([inert], [inert] *)").first();

/** Scrolls that tab on until a text stands in sight. */
export async function scrollTo(phone: Phone, text: string) {
  const goal = tab(phone).getByText(text, { exact: true }).first();
  const scroll = async () => {
    await tab(phone).evaluate((page) => {
      for (const view of page.querySelectorAll("*")) if (view.clientHeight > 400) view.scrollTop += 600;
    });
    return goal.isVisible();
  };
  await expect(scroll, { timeout: 10_000 }).toBe(true);
  await goal.evaluate((view) => view.scrollIntoView({ block: "center" })); // clear of the bars
  await phone.rest();
  return goal;
}
