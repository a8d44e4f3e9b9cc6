/*
 * Writes comments and reviews through the module's field, by keyboard, input method and emoticon
 * panels, and checks the counter, the sent text and the requests. `open` brings up the comment
 * field of the demo page, which counts up to 500; reviews open over the host and count up to 2000.
 * Where a test makes the service fail or slow, it does so before the step whose request should
 * suffer.
 */
import { expect, type Phone, test } from "./phone.ts";

/**
 * Looked up anew at each use, so it serves comments and reviews alike, as long as just one text
 * field is there.
 */
const field = (phone: Phone) => phone.module.getByRole("textbox");
const button = (phone: Phone, name: string) => phone.module.getByRole("button", { name, exact: true });

async function open(phone: Phone) {
  await phone.open("/velt/demo?section=inputers");
  await phone.tap("写评论");
  await field(phone).waitFor();
}

test("words from an input method and emoji stand where the caret is, and go one by one", async ({ phone }) => {
  await open(phone);
  await phone.compose("h", "hao", "好");
  await phone.tap(button(phone, "表情"));
  await phone.tap(button(phone, "高兴"));
  await phone.tap(button(phone, "大笑"));
  // The caret now stands between the two emoji, so 看 becomes the third of four signs. Two
  // Backspaces then take 看 and 高兴, which leaves 好 and 大笑: 2.
  await phone.page.keyboard.press("ArrowLeft");
  await phone.compose("k", "kan", "看");
  await phone.see("4/500");
  await phone.page.keyboard.press("Backspace");
  await phone.page.keyboard.press("Backspace");
  await phone.see("2/500");
  // A single undo has to bring back both deletions, from 2 to 4.
  await phone.page.keyboard.press("Control+z");
  await phone.see("4/500");
});

test("iPhones may write what a reader dictates, and paint no words", async ({ phone }) => {
  await open(phone);
  const mayDo = (inputType: string) =>
    field(phone).evaluate((it, inputType) => {
      // `dispatchEvent` returns false when a listener has cancelled the event, so true means that
      // the field lets this input through.
      return it.dispatchEvent(new InputEvent("beforeinput", { inputType, cancelable: true }));
    }, inputType);
  expect.now([await mayDo(""), await mayDo("formatBold")]).toEqual([true, false]);
});

test("a comment with an emoticon and a background is read as it was written", async ({ phone }) => {
  await open(phone);
  await phone.page.keyboard.type("<b>好看");
  await phone.tap(button(phone, "表情"));
  await phone.tap(phone.module.getByRole("tab", { name: "表情包1" }));
  await phone.tap(button(phone, "催更"));
  await phone.tap(button(phone, "评论装扮"));
  await phone.tap(button(phone, "灯下夜读"));
  await phone.tap("发表");
  await phone.see("装扮：402，1");
  // The typed `<b>` has to come back as letters; taken as markup, it would not be found as text.
  const read = phone.module.locator("#inputers").getByText("<b>好看");
  await read.getByAltText("催更").waitFor();
  // `innerText` leaves out a picture's alternative text, so the emoticon adds nothing here.
  await expect(() => read.innerText()).toBe("<b>好看");
});

test("an emoticon at the end of a long text is in sight, also when the keyboard comes up", async ({ phone }) => {
  await open(phone);
  // Thirty line breaks make the text long, so that its end has to be scrolled into sight.
  await phone.page.keyboard.type("\n".repeat(30));
  await phone.tap(button(phone, "表情"));
  await phone.tap(phone.module.getByRole("tab", { name: "表情包1" }));
  await phone.tap(button(phone, "催更"));
  // How far the picture's lower edge lies beneath the field's: 520 against 500 gives 20, hidden by
  // that much; zero or less is in sight.
  const below = async () => {
    const bottoms = [field(phone).getByAltText("催更"), field(phone)].map((it) =>
      it.evaluate((box) => box.getBoundingClientRect().bottom),
    );
    const [picture, text] = await Promise.all(bottoms);
    return picture! - text!;
  };
  await expect(async () => (await below()) <= 0).toBe(true);
  await phone.tap("键盘");
  // The lower viewport plays the part of the keyboard that comes up.
  await phone.page.setViewportSize({ width: 390, height: 508 });
  // Waits for the next frame, lest the positions be measured before the page has followed the new
  // size.
  await field(phone).evaluate(() => new Promise(requestAnimationFrame));
  await expect(async () => (await below()) <= 0).toBe(true);
});

test("comment backgrounds that have failed are asked for each time that their keyboard opens", async ({ phone }) => {
  const asked = async () => (await phone.requested("/myObtainBgcs")).length;
  await phone.fail("/api/v1/decoration/myObtainBgcs", "status");
  // Only the difference counts, so earlier requests do no harm. It is taken before `open`, which
  // already asks once.
  const before = await asked();
  await open(phone);
  await expect(asked).toBe(before + 1);
  await phone.tap("评论装扮");
  await expect(asked).toBe(before + 2);
  await phone.heal();
  // The backgrounds' keyboard has to close and open again, since opening it is what asks anew.
  await phone.tap("键盘");
  await phone.tap("评论装扮");
  await button(phone, "灯下夜读").waitFor();
});

test("a review waits for its reader until it is sent, and is not offered again on its way", async ({ phone }) => {
  const TEXT = "这本书我看了三遍，每一遍都有新的感受";
  await phone.open();
  const write = async () => {
    await phone.host((host) => host.open("/modal/book/7/comments/send"));
    await field(phone).waitFor();
    await phone.rest();
  };
  await write();
  await phone.page.keyboard.type(TEXT);
  await phone.tap("取消");
  await phone.see("已保存草稿");
  await phone.rest();

  await write();
  await phone.see(TEXT);
  await phone.compose("h", "ha", "hao", "好");
  await phone.see(`${TEXT}好`);
  // A slow answer takes three seconds, which leaves time to close the review and open it again
  // while it is being sent.
  await phone.fail("/api/v3/comment/addComment", "slow");
  await phone.tap("发表");
  await phone.tap("取消");
  await phone.rest();
  await write();
  // Here the draft would show if it were still kept while the review is on its way.
  await phone.see("0/2000");
  await phone.see("发表成功");
  // Checked once more, because the late success must not change the field that was opened
  // meanwhile.
  await phone.see("0/2000");
});

test("a members' emoticon is written also when the service is slow to say who is one", async ({ phone }) => {
  await phone.open("/decorate/emojiPreview?packageId=1001", { user: "member" });
  await phone.see("移除");
  // Set only after the preview has shown its text, so that the page itself loads at full speed.
  await phone.fail("/api/v1/decoration/myEmojiPack", "slow");
  await phone.host((host) => host.open("/modal/book/7/comments/send"));
  await phone.tap(button(phone, "表情"));
  await phone.tap(phone.module.getByRole("tab", { name: "表情包3" }));
  // Three taps, some perhaps before the answer is there, have to end at 1 and not at 3.
  for (let i = 0; i < 3; i++) await phone.tap(button(phone, "谢谢打赏"));
  await phone.see("1/2000");
});

test("who becomes a member for a background may use the members' emoticons too", async ({ phone }) => {
  await phone.open("/velt/demo?section=inputers", { user: "reader", platform: "android" });
  await phone.tap("写评论");
  await phone.tap(button(phone, "表情"));
  await phone.tap(phone.module.getByRole("tab", { name: "表情包3" }));
  await phone.see("成为会员");
  await phone.tap(button(phone, "评论装扮"));
  await phone.tap(phone.module.getByRole("button", { name: "书堆成山" }));
  await phone.tap("成为会员");
  await phone.tap("立即开通");
  // Sought in the whole page, not within the module like the other buttons.
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.see("立即续费");
  await phone.host((host) => host.back());
  // 表情包3 is not tapped again, so the choice made before the purchase has to hold.
  await phone.tap(button(phone, "表情"));
  await phone.tap(button(phone, "谢谢打赏"));
  await phone.see("1/500");
});
