/*
 * Takes a reader's shelf through login, sorting, filters, syncing, deletion and logout, then
 * through a missing network and a damaged file. The module is worked by taps, while `elsewhere`
 * changes or just reads the same reader's shelf on the server, past the module. In the first test
 * the steps build on each other: the ids known after login decide which book is added later. The
 * second compares what it sees offline and after the damage with the names from its first opening.
 */
import type { Host } from "../host/page/host.ts";
import { expect, type Phone, test } from "./phone.ts";

const READER = "10001";
const timeout = 60_000;

/** What another device of the reader's does to their shelf. Gives the ids on it. */
async function elsewhere({ address }: Phone, changes: object = {}): Promise<string[]> {
  const body = JSON.stringify({ user: READER, ...changes });
  const headers = { "content-type": "application/json" };
  const answer = await fetch(`${address}/dev/bookshelf`, { method: "POST", body, headers });
  return (await answer.json()).data;
}

const book = ({ module }: Phone, name: string) => module.getByRole("link", { name, exact: true });
const names = ({ module }: Phone) => module.locator("[role=link]").filter({ visible: true }).allTextContents();
/**
 * Waits until the option's text has left the document, so that the next tap cannot land on a menu
 * that is still closing.
 */
const chooseOption = async (phone: Phone, name: string) => {
  await phone.tap(phone.module.getByRole("img", { name: "书架选项" }));
  await phone.tap(name);
  await phone.module.getByText(name).waitFor({ state: "detached" });
};

test("a visitor logs in and reads, another device adds a book, and two are taken off the shelf", { timeout }, async ({
  phone,
}) => {
  phone.page.context().setDefaultTimeout(20_000); // the database is new, and waits for the disk
  await phone.open("/_main", { user: "guest" });
  await phone.tap("书架");
  await phone.tap("立即登录");
  await phone.page.getByRole("button", { name: "林小满" }).tap();
  await phone.see("同步书架成功");
  const known = await elsewhere(phone);

  // The second book is taken because the first is at the top already, and would show nothing by
  // being there.
  const [, second] = await names(phone);
  await phone.tap(book(phone, second!));
  await phone.page.getByRole("button", { name: "置顶", exact: true }).tap();
  await phone.host((host) => host.back());
  await expect(async () => (await names(phone))[0]).toBe(second);
  await phone.see("上次阅读");

  await chooseOption(phone, "图墙模式"); // the app's old shelf was a list
  // The filter is switched on and off again: the book just read must leave the list, and then come
  // back.
  await phone.tap(phone.module.getByRole("button", { name: "未读过" })); // so many books come with their filters
  await book(phone, second!).waitFor({ state: "detached" });
  await phone.tap(phone.module.getByRole("button", { name: "未读过" }));
  await book(phone, second!).waitFor();

  // One more than the highest id is sure to be new to this shelf: ids 3, 12 and 7 give "13".
  const wanted = String(Math.max(...known.map(Number)) + 1);
  await elsewhere(phone, { add: [wanted] });
  await phone.drag({ from: { x: 200, y: 300 }, to: { x: 200, y: 480 } });
  await phone.see("同步书架成功");
  // Turns a refused call into false, so that a book not there yet is an answer and not an error.
  const isThere = (host: Host, bookId: string) =>
    host.callPath(`/bookshelf/isInShelf?bookId=${bookId}`).then(
      () => true,
      () => false,
    );
  await expect(() => phone.host(isThere, wanted)).toBe(true);

  await chooseOption(phone, "批量管理");
  // The second and third names, which makes the two books that the question below counts.
  const unwanted = (await names(phone)).slice(1, 3);
  for (const name of unwanted) await phone.tap(book(phone, name));
  await phone.tap("删除");
  await phone.see("从书架删除选中的2本书吗？");
  await phone.tap(phone.module.getByRole("dialog").getByRole("button", { name: "删除" }));
  await phone.see("删除成功");
  for (const name of unwanted) await book(phone, name).waitFor({ state: "detached" });
  await expect(async () => (await elsewhere(phone)).length, { timeout: 10_000 }).toBeLessThan(known.length + 3);
  await expect(() => elsewhere(phone)).toContain(wanted);

  await phone.host((host) => host.change("user", "guest"));
  await phone.see("未登录，登录后将同步账号收藏的作品");
});

/** Writes over a part of the shelf's file, as a phone's broken storage would. */
async function damage({ page, address }: Phone) {
  // This storage belongs to the origin, so another page of the same address reaches the shelf's
  // file, while the shelf's own page is left.
  await page.goto(`${address}/dev/requests`);
  const write = () =>
    page.evaluate(async () => {
      const pool = await (await navigator.storage.getDirectory()).getDirectoryHandle(".shelf");
      for await (const file of (
        await pool.getDirectoryHandle(".opaque")
      ).values() as AsyncIterable<FileSystemFileHandle>) {
        // In a file of at least 20,000 bytes, the bytes 4096 to 8191 that are overwritten lie well
        // inside, and its size stays the same.
        if ((await file.getFile()).size < 20_000) continue;
        // Without `keepExistingData` the file would start out empty, and be cut short instead of
        // damaged in one place.
        const writer = await file.createWritable({ keepExistingData: true });
        await writer.write({ type: "write", position: 4096, data: new Uint8Array(4096).fill(7) });
        await writer.close();
        return true;
      }
    });
  // `write` gives true only after a file was changed. No file large enough gives undefined and a
  // refusal gives a text, and neither passes.
  await expect(() => write().catch(String)).toBe(true); // the module's worker may still have it
}

test("without a network the shelf is there at once, and with one also when its file is damaged", { timeout }, async ({
  phone,
}) => {
  phone.page.context().setDefaultTimeout(20_000);
  await elsewhere(phone, { add: ["1001"] });
  await phone.open("/bookshelf");
  await phone.see("同步书架成功");
  const before = await names(phone);
  await phone.open("/bookshelf", { network: "none" });
  await phone.see("网络异常，请检查网络设置");
  await expect(() => names(phone)).toEqual(expect.arrayContaining(before.slice(0, 3)));
  await damage(phone);
  phone.expectedErrors.push(/was damaged/);
  await phone.open("/bookshelf");
  await expect(() => names(phone)).toEqual(expect.arrayContaining(before.slice(0, 3)));
  // The name holds a space, "&" and "%", which need encoding: a bare "&" would end the name after
  // its second character.
  await phone.open(`/bookshelf/bookoffline/1001?${new URLSearchParams({ bookName: "长夜 & 灯%" })}`);
  await phone.see("长夜 & 灯%");
  await phone.see("根据你阅读本书为你推荐");
});
