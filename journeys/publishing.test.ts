import { expect, type Phone, test } from "./phone.ts";

const text = (phone: Phone) => phone.module.getByRole("textbox", { name: "键盘给你" });
const TEXT = "今天读完的书，还想再读一遍";

/** Opens the community, where the button for posts unfolds once it is known that readers may post videos. */
async function openCommunity(phone: Phone) {
  await phone.open("/community?tabId=hubfollow");
  await expect(() => phone.stores("enableVideoComment")).toBe(true);
}

const sent = async (phone: Phone) => (await phone.requested("createPost")).length;

test("a post is there again until it is sent, whatever comes between, and is sent once", async ({ phone }) => {
  await openCommunity(phone);
  const write = async () => {
    await phone.tap("发帖");
    await phone.module.getByRole("button", { name: "图文" }).dblclick(); // opens one editor, and nothing below it
    await text(phone).waitFor();
    await phone.rest();
  };
  await write();
  await phone.page.keyboard.type(TEXT);
  await phone.tap("添加图片");
  await phone.page.getByRole("button", { name: "选择 1 张，上传失败" }).tap();
  phone.expectedErrors.push(/upload has failed/);
  await phone.see(`${TEXT.length}/20000`);
  await phone.tap("关闭");
  await phone.see("已保存草稿");
  await phone.rest();

  await write();
  await phone.see(TEXT);
  await phone.tap("下一步");
  await phone.tap("名场面");
  await phone.fail("/api/v1/community/post/createPost", "code");
  await phone.tap("发表");
  await expect(() => sent(phone)).toBe(1);
  await phone.heal();
  await phone.tap("返回");
  await phone.see(TEXT);

  await phone.rest();
  await phone.tap("下一步");
  await phone.rest();
  await phone.module.getByRole("button", { name: "发表", exact: true }).dblclick();
  await phone.see("发出去了哦");
  await phone.see("我的关注");
  await phone.see(TEXT);
  await expect(() => phone.pages()).toHaveLength(1);
  await expect(() => sent(phone)).toBe(2);

  await phone.rest();
  await write();
  await phone.see("0/20000");
});

test("emoji give way to the phone's keyboard when the title is written, and come back for the text", async ({
  phone,
}) => {
  const [emoji, happy] = ["表情", "高兴"].map((name) => phone.module.getByRole("button", { name, exact: true }));
  await phone.open("/community/sendpost", { user: "member" });
  await text(phone).waitFor();
  await phone.tap(emoji!);
  await phone.tap(happy!);
  await phone.tap(phone.module.getByRole("textbox", { name: "标题" }));
  await phone.tap(emoji!);
  await phone.tap(happy!);
  await phone.see("2/20000");
});

test("a topic that is founded while posting goes into the post", async ({ phone }) => {
  await phone.open("/community/sendpost", { user: "member" });
  await text(phone).waitFor();
  await phone.page.keyboard.type(TEXT);
  await phone.tap("下一步");
  await phone.see("0/16");
  await phone.tap("输入话题/标签");
  await phone.module.getByRole("textbox", { name: "输入话题" }).waitFor();
  await phone.compose("j", "jin tian", "今天读完的那本书");
  await phone.tap("创建");
  await phone.see("创建话题");
  await phone.rest();
  await phone.fail("/api/v1/community/post/createTag", "slow");
  await phone.tap(phone.module.getByRole("button", { name: "创建", exact: true }));
  await phone.host((host) => host.back()); // too late: the topic would be lost to the post
  await phone.see("话题创建成功");
  await phone.module.getByRole("button", { name: "删除今天读完的那本书" }).waitFor();
});

test("a video's post is among the topic's newest right away, and its editor is not seen again", async ({ phone }) => {
  await phone.open("/community/topic/5006");
  await phone.tap("最新");
  await phone.rest();
  await phone.tap("发帖");
  await phone.tap("视频");
  await phone.page.getByRole("button", { name: "拍好了" }).tap();
  await text(phone).waitFor();
  await phone.rest();
  await phone.page.keyboard.type(TEXT);
  await phone.tap("下一步");
  await phone.see("选择话题/标签");
  await phone.rest();
  await phone.tap("发表");
  await phone.see(TEXT);
  await phone.rest();
  const views = (await phone.asked("bi.report")).map(({ data }) => data.event_id);
  expect.now(views.filter((view) => view === "zq_P_postedit")).toHaveLength(1);
});

test("a book that is chosen after the title goes into the text", async ({ phone }) => {
  await phone.open("/community/sendpost", { user: "member" });
  await text(phone).waitFor();
  await phone.page.keyboard.type(TEXT);
  await phone.tap(phone.module.getByRole("textbox", { name: "标题" }));
  await phone.page.keyboard.type("书荒");
  await phone.tap("添加书籍");
  await phone.tap("渡雪");
  await text(phone).getByRole("button", { name: "《渡雪》" }).waitFor();
});

test("what somebody has written waits for them, and is not there for the next reader", async ({ phone }) => {
  await openCommunity(phone);
  const become = (user: string) => phone.host((host, user) => host.change("user", user), user);
  const written = async () => (await text(phone).innerText()).trim();
  const openEditor = async () => {
    await phone.tap("发帖");
    await phone.tap("图文");
    await text(phone).waitFor();
    await phone.rest();
  };
  await openEditor();
  await phone.page.keyboard.type(TEXT);
  await phone.tap("下一步");
  await phone.see("选择话题/标签");
  const sent = (await phone.requested("createPost")).length;
  await become("guest");
  await phone.tap("发表");
  await phone.page.getByRole("button", { name: "月下听风" }).tap();
  await text(phone).waitFor({ state: "detached" }); // with the page over it
  await openEditor();
  expect.now(await written()).toBe("");
  expect.now(await phone.requested("createPost")).toHaveLength(sent);
  await phone.tap("关闭");
  await phone.rest();
  await become("reader");
  await openEditor();
  await expect(written).toBe(TEXT);
});
