import { expect, type Phone, test } from "./phone.ts";

const button = (phone: Phone, name: string | RegExp) =>
  phone.module.getByRole("button", { name }).filter({ visible: true }).last();

async function back(phone: Phone) {
  await phone.rest();
  await phone.tap(button(phone, "返回"));
  await phone.rest();
}

/** An author's words at a chapter, with a reader who has answered them. */
async function findWords({ address }: Phone) {
  const ask = async (path: string) => (await (await fetch(`${address}/api/${path}`)).json()).data;
  for (let bookId = 1; ; bookId++) {
    const { id, userInfo } = await ask(`v1/chapter/getAuthorComment?bookId=${bookId}&chapterId=1`);
    const { items } = await ask(`v3/comment/getAuthorCommentDetail?bookId=${bookId}&commentId=${id}`);
    const [reader] = items.map((reply: any) => reply.userInfo).filter(({ isAuthor }: any) => !isAuthor);
    if (reader)
      return { page: `/book/${bookId}/1/authorComment/${id}`, author: userInfo.nickName, reader: reader.nickName };
  }
}

test("a comment leads to its writer and to its author, whose pages all know that they are followed", async ({
  phone,
}) => {
  const { page, author, reader } = await findWords(phone);
  await phone.open(page);
  await phone.see(reader);
  await phone.rest();
  await phone.tap(phone.module.getByRole("button", { name: reader }).first());
  await phone.module.getByRole("heading", { name: reader }).waitFor();
  await phone.tap("社区帖子");
  await phone.rest();
  await phone.module.getByRole("article").or(phone.module.getByText("暂无发帖记录")).first().waitFor();
  await back(phone);

  await phone.tap(button(phone, author));
  await phone.tap("个人主页");
  await phone.see("作家主页");
  await phone.tap(button(phone, /^关注$/));
  await phone.see("关注成功");
  await back(phone);
  await button(phone, "已关注").waitFor();
  await expect(() => phone.pages()).toHaveLength(2);
  await phone.see("全部作品");
});

test("works that their author keeps in cases all show", async ({ phone }) => {
  await phone.open("/author/700000010970307635");
  await phone.see("写完了的");
  await phone.see("影子恋人");
});

test("a medal is shared after its dialog and its page have gone", async ({ phone }) => {
  await phone.open("/modal/medal?badgeName=嗜书如命&tip=读完一百本书");
  await phone.see("读完一百本书");
  await phone.tap("炫耀一下");
  await phone.page.getByText("我已经获得了勋章嗜书如命").waitFor();
  const [share] = await phone.asked("/share/shareMedal");
  expect.now(share!.data.url).toContain("%E6%9E%97%E5%B0%8F%E6%BB%A1");
});

test("a reader finds what they have written, and a review that they delete no longer counts", async ({ phone }) => {
  await phone.open("/my/comments");
  await phone.see("查看全部心情记录");
  await phone.tap(phone.module.getByRole("tab", { name: /书评\s*24/ }));
  await phone.rest();
  const reviews = phone.module.getByRole("article").filter({ hasText: "作品详情", visible: true });
  const text = (await reviews.first().innerText()).split("\n").find((line) => line.length > 12)!;
  await phone.tap(reviews.first().getByText(text));
  await phone.see("评论回复(0)");
  await phone.tap("更多");
  await phone.tap("删除");
  await phone.see("其他回复也会被删除");
  await phone.tap("删除");
  await phone.see("发表评论"); // the reviews of the book
  await back(phone);
  await phone.module.getByRole("tab", { name: /书评\s*23/ }).waitFor();
});

test("a page that is open knows who has logged in", async ({ phone }) => {
  await phone.open("/person/10001", { user: "guest" });
  await button(phone, /^关注$/).waitFor();
  await phone.host((host) => host.change("user", "reader"));
  await button(phone, /^关注$/).waitFor({ state: "detached" }); // it is their own
});
