import { expect, test } from "vitest";
import { UgcInputerController } from "./ugc_inputer_controller.ts";
import { UgcInputerValidator } from "./ugc_inputer_validator.ts";

const { text, emoji, emoticon, book } = UgcInputerValidator;
const EMOJI = "[emoji=1f600]";
const PICTURE = "[img=72x72 哈 http://x]";

test.each([
  ["four emoji are too short a text", text(), EMOJI.repeat(4), 500, "不能少于5个字哦"],
  ["blanks around a text don't count", text(), " 12345\n", 5, undefined],
  ["a book counts with its marks", text(), "[book=1|某书]12", 5, "不能超过5个字哦"],
  ["a hundred emoji may stay", emoji(), EMOJI.repeat(100), 3000, undefined],
  ["but get no other one", emoji({ isAdding: true }), EMOJI.repeat(100), 3000, "当前表情最多支持发100个"],
  ["a long text holds more", emoji({ isAdding: true }), EMOJI.repeat(100), 20_000, undefined],
  ["eleven pictures are too many", emoticon(), PICTURE.repeat(11), 3000, "最多添加10个图片表情"],
  ["no second book", book(1, "2"), "[book=1|书]", 500, "仅支持添加1本书"],
  ["no book twice", book(1, "1"), "[book=1|书]", 500, "该书籍已添加"],
  ["no book written twice", book(15), "[book=1|书][book=1|书]", 500, "请删除重复的书籍"],
  ["too many books", book(2), "[book=1|书][book=1|书][book=1|书]", 500, "最多添加2本书"],
])("%s", (_, validate, written, maxLength, message) => {
  const inputer = new UgcInputerController();
  inputer.setLimits(5, maxLength);
  inputer.draft.change({ text: written });
  expect(validate(inputer)).toBe(message);
});
