import { expect, test } from "./phone.ts";

test("each module of the store leads to its page and reports the tap", async ({ phone }) => {
  await phone.open("/velt/demo?section=store_modules");
  const links = [
    ["更多", "/rank?tagId=-10304&subTagId=0&rankId=Popularity", "zq_A_seeall 热门榜单"],
    ["排行", "/store/finished", "zq_A_navoperation 排行 0"],
    ["标签", "/tags", "zq_A_navbutton 标签 0"],
    ["活动", "/store/allrecommend", "zq_A_textlink"],
    ["女主榜", "/role/rank/2", "zq_A_rolelist 角色 2"],
    ["治愈", "/tag/10432", "zq_A_tag 标签 tagid 10432 0"],
    [
      "月票榜",
      "/rank?tagId=-1&subTagId=0&rankId=Month_Ticket&periodId=3",
      'zq_A_buttonrank 新用户榜单 Month_Ticket -1_0 {"rankname":"人气榜"}',
    ],
  ] as const;
  const lastTap = async () => {
    const reports = (await phone.asked("bi.report")).map(({ data }) => data);
    const { event_id, col, dt, did, rankid, extend1 } = reports.find(({ event_type }) => event_type === "A") ?? {};
    return [event_id, col, dt, did, rankid, extend1].filter(Boolean).join(" ");
  };
  for (const [label, page, report] of links) {
    await phone.tap(phone.module.getByRole("button", { name: label }).first());
    await expect(async () => (await phone.pages()).at(-1)).toBe(page);
    await expect(lastTap).toBe(report);
    await phone.host((host) => host.back());
    await phone.rest();
  }
});

test("the names of ranks follow their strip of books, and lead along it", async ({ phone }) => {
  await phone.open("/velt/demo?section=store_modules");
  const selected = phone.module.locator("[aria-pressed=true]");
  await phone.tap("完结榜");
  await phone.rest();
  await expect(() => selected.textContent()).toBe("完结榜");
  const strip = phone.module.getByText("头条男主角").first();
  await expect(async () => (await strip.boundingBox())!.x).toBeLessThan(-1000);
  const y = (await selected.boundingBox())!.y + 100;
  await phone.drag({ from: { x: 60, y }, to: { x: 380, y } });
  await expect(() => selected.textContent()).toBe("新书榜");
});

test("a finger that starts on ranks, books or a banner scrolls the page", async ({ phone }) => {
  await phone.open("/velt/demo?section=store_modules");
  for (const name of ["头条男主角", "完整榜单", "广告 1/5"]) {
    const part = phone.module.getByRole("button", { name }).or(phone.module.getByText(name)).first();
    await part.scrollIntoViewIfNeeded();
    const { x, y } = (await part.boundingBox())!;
    await phone.drag({ from: { x: x + 20, y: y + 10 }, to: { x: x + 20, y: y - 140 } });
    await expect(async () => (await part.boundingBox())!.y).toBeLessThan(y - 60);
  }
});
