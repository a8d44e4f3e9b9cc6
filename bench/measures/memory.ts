import { measure } from "../measure.ts";
import type { Phone } from "../phone.ts";

const PAGES = `
/rank /newbook /tags /booklistSquare /role/rank/1 /search /store/free /store/finished /store/love /store/plove
/store/publication /store/member-serial /store/allrecommend /store/index/redBooks /tag/1 /person/1 /topic/1
/my/account /my/level /my/redBean
`
  .trim()
  .split(/\s+/);

/** Opens all pages over each other and goes back, then reads a little in every tab of the store, and of the main screen. */
async function wander(phone: Phone) {
  for (const page of PAGES) {
    await phone.page.evaluate((page) => host.open(page), page);
    await phone.page.waitForTimeout(50);
  }
  for (const _ of PAGES) await phone.host((host) => host.close());
  await phone.frame.locator('role=tab[name="书城"]').dispatchEvent("click"); // the last round ended elsewhere
  for (const tab of await phone.frame.locator("[role=tab]:visible").elementHandles()) {
    await tab.dispatchEvent("click");
    await phone.page.waitForTimeout(400);
    await phone.page.mouse.wheel(0, 3000);
    await phone.page.waitForTimeout(200);
  }
}

/** The script memory in use after some rounds. */
async function memoryAfter(phone: Phone, rounds: number) {
  await phone.openStore();
  for (let round = 0; round < rounds; round++) await wander(phone);
  return { memory: await phone.memory() };
}

/** The baseline is the first round. */
export default measure({
  slowdown: 1,
  isSteady: true,
  patience: 15,
  rows: { memory: { name: "script memory after 10 rounds of 20 pages", unit: "MB", atMost: 120 } },
  module: (phone) => memoryAfter(phone, 10),
  baseline: (phone) => memoryAfter(phone, 1),
});
