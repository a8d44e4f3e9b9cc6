import type { Host } from "../host/page/host.ts";
import { expect, type Phone, test } from "./phone.ts";

interface Packet {
  hongBaoId: string;
  bookName: string;
  realStatus: number;
}

/** Red packets that the reader can still grab, by the last digit of their id: 5 asks for the slider first. */
async function findOpen({ address }: Phone) {
  const answer = await fetch(`${address}/api/v1/hongBao/getSquareList?pageIndex=1&pageSize=64`);
  const { items }: { items: Packet[] } = (await answer.json()).data;
  const open = items.filter(({ realStatus }) => realStatus === 0);
  return {
    plain: open.find(({ hongBaoId }) => !/[3459]$/.test(hongBaoId))!,
    risky: open.find(({ hongBaoId }) => hongBaoId.endsWith("5"))!,
  };
}

async function openRow(phone: Phone, { bookName }: Packet) {
  const row = phone.reachable.getByRole("link", { name: bookName, exact: true }).first();
  while (!(await row.count())) await phone.drag({ from: { x: 195, y: 600 }, to: { x: 195, y: 200 } });
  await phone.tap(row);
}

test("a share is grabbed once, with the slider where the service wants it", async ({ phone }) => {
  const { plain, risky } = await findOpen(phone);
  await phone.open("/redpacket/square");
  await phone.see("红包广场");
  await openRow(phone, plain);
  await phone.module.getByRole("button", { name: "抢红包" }).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.see("红包详情");
  await phone.see("林小满");
  await expect(() => phone.pages()).toHaveLength(2);
  await phone.tap("返回");
  await phone.see("已抢过");

  await openRow(phone, risky);
  await phone.tap("抢红包");
  await phone.page.getByRole("button", { name: "关闭", exact: true }).tap();
  const answered = (host: Host) => host.log.calls.find(({ data }) => data?.url?.includes("sliderVarify"))!.took;
  await expect(() => phone.host(answered)).toBeDefined(); // by then the module knows it
  await phone.tap("抢红包");
  await phone.page.getByRole("button", { name: "完成拼图" }).tap();
  await phone.see("红包详情");
  await expect(() => phone.requested("useHongBao")).toHaveLength(4);
});

test("a red packet is paid for, and those who sent it come back to their list", async ({ phone }) => {
  await phone.open("/redpacket/square");
  await phone.tap("发红包");
  await phone.tap("下一步");
  await phone.see("收藏红包手续费15%");
  const fields = phone.reachable.getByRole("textbox");
  await fields.first().fill("0100");
  await fields.last().fill("20");
  await phone.see("单个红包不低于10墨柚币");
  await expect(() => phone.reachable.getByRole("button", { name: "发红包" }).isDisabled()).toBe(true);
  await fields.last().fill("5");
  await phone.tap("发红包");
  await phone.see("请选择作品");
  await phone.tap("选择作品");
  await phone.reachable.getByRole("searchbox").fill("一品仵作");
  await phone.tap(phone.reachable.getByText("一品仵作").first());
  await phone.tap("发红包");
  await phone.see("114墨柚币");
  await phone.fail("/api/v1/hongBao/addHongBao", "garbage");
  await phone.tap("确认支付");
  await phone.see("还没有收到支付结果");
  await phone.heal();
  await phone.tap("网络异常，请点击刷新");
  await phone.see("不会重复扣款");
  await phone.tap("确认支付");
  await phone.see("红包发送成功");
  await expect(() => phone.pages()).toEqual(["/redpacket/square"]);
});

test("one whose answer was lost is found by itself, and the next that is filled in so is another", async ({
  phone,
}) => {
  const pay = async () => {
    await phone.open("/redpacket/send?ruleType=4&bookId=5&bookName=x", { user: "member" });
    const fields = phone.reachable.getByRole("textbox");
    await fields.first().fill("200");
    await fields.last().fill("2");
    await phone.tap("发红包");
    await phone.tap("确认支付");
    await phone.see("红包发送成功");
    await expect(() => phone.stores("uuid")).toBe(false); // it is no longer open
  };
  await phone.fail("/api/v1/hongBao/addHongBao", "lost");
  await pay();
  await phone.heal();
  await pay();
  await phone.open("/redpacket/my?tabName=sendList", { user: "member" });
  await phone.see("共发出2个红包");
});
