/*
 * Pins what encode and decode give for odd input in tables, then sends a thousand seeded random
 * texts to the service's form and back. build, readText and cutRuns are tried on hand-written
 * texts. Nothing is mocked, so each case passes through the real readers of elements and emoji.
 */
import { expect, test } from "vitest";
import { Emoji } from "./emoji.ts";
import { cutRuns, readText } from "./read_text.ts";
import { RichTextUtils } from "./rich_text_utils.ts";
import { readRuns } from "./runs.ts";

const { build, encode, decode } = RichTextUtils;
/**
 * Keys stand in the order in which encode writes them, as the results are compared as strings.
 */
const runs = (...items: [type: number, context: string, extend?: object][]) =>
  JSON.stringify(items.map(([type, context, extend = {}]) => ({ type, context, extend })));
const PICTURE = "https://pictures.example/a.png";

test("a text is read for what it shows, its length and what is in it", () => {
  const text = build(`a[emoji=1f600][img=144x144 催更 ${PICTURE}][book=7|书][book=8|书][book=7|书]`);
  expect(text.content).toBe("a😀[催更]《书》《书》《书》");
  expect(text.lengthText).toBe("a  《书》《书》《书》");
  expect([text.emojis.length, text.imgs.length, text.books.length]).toEqual([1, 1, 3]);
  expect([text.hasBook("8"), text.hasBook("9")]).toEqual([true, false]);
  // The ids are 7, 8, 7, so the later copy at index 2 is the duplicate, and toBe asks for that
  // very object.
  expect(text.firstDuplicateBook).toBe(text.books[2]);
  expect(build("[book=7|书]").firstDuplicateBook).toBeUndefined();
});

// A closed element that can't be read drops out and its neighbours join in one run, as in "ab";
// one that is never closed stays as words. An element ends at the first closing bracket, so the
// picture after "[emoji=" goes with it.
test.each([
  ["a[emoji=1f600]b", runs([1, "a[emoji=1f600]b"])],
  ["a[book=1|甲][book=2|乙|丙]b", runs([1, "a"], [4, "甲", { cbid: "1" }], [4, "乙", { cbid: "2" }], [1, "b"])],
  [`[img=72x72 哈 ${PICTURE}]`, runs([2, PICTURE, { width: 72, height: 72, alt: "哈" }])],
  ["[fn=1][fn=10][fn=yq_01]😀", runs([1, "[emoji=1f600][emoji=1f611][emoji=f1001][emoji=1f600]"])],
  ["[fn=0][fn=81]👍", runs([1, "[fn=0][fn=81]👍"])],
  ["a[img=72x72 哈 ftp://x]b[book=x|书][book=12|][emoji=1F600]", runs([1, "ab"])],
  [`[emoji=[img=72x72 哈 ${PICTURE}]`, ""],
  ["[emoji=zzz]", ""],
  ["", ""],
  ["a[emoji=1f600", runs([1, "a[emoji=1f600"])],
  ["<b>[1]</b>\\n", runs([1, "<b>[1]</b>\\n"])],
])("%s goes out in the service's form", (markup, serverText) => expect(encode(markup)).toBe(serverText));

// Undefined stands for a text that comes back unchanged. One run of the wrong shape is enough for
// that, while an unknown or incomplete run only gives an empty string.
test.each([
  ["plain words", undefined],
  ["5", undefined],
  ["null", undefined],
  ["[1,2]", undefined],
  ['[{"type":1,"context":3}]', undefined],
  ['[{"type":2,"context":"http://x","extend":{"width":"1"}}]', undefined],
  ["[]", ""],
  [runs([3, "x"], [4, "", { cbid: "1" }], [4, "书"], [2, PICTURE], [1, "还在"]), "还在"],
  [runs([2, "http://x_640x480", { width: 9, alt: "图" }]), "[img=640x480 图 http://x_640x480]"],
  [runs([4, "[综]某|书", { cbid: "1" }]), "[book=1|【综】某｜书]"],
])("%s comes from the service", (serverText, markup) => expect(decode(serverText)).toBe(markup ?? serverText));

test("a text of the service shows with its line breaks and backslashes, compact without spare blanks", () => {
  const text = runs([1, " C:\\read  me \r\n\n 下一行"]);
  expect(readText(text)).toEqual([" C:\\read  me \n\n 下一行"]);
  expect(readText(text, true)).toEqual(["C:\\read me\n下一行"]);
  expect(readText(text)).toBe(readText(text));
});

test("a long text is cut to the characters that can show", () => {
  const emoji = Emoji.emojis[7]!;
  expect(cutRuns(readRuns("abcdef"), 3)).toEqual(["abc"]);
  // The emoji counts as one character: after "abc" it is the fourth and goes, after "ab" the third
  // and stays.
  expect(cutRuns(readRuns(`abc${emoji}`), 3)).toEqual(["abc"]);
  expect(cutRuns(readRuns(`ab${emoji}c`), 3)).toEqual(["ab", emoji]);
  expect(cutRuns(readRuns(`ab${emoji}`), 9)).toEqual(["ab", emoji]);
});

test("a thousand texts come back from the service as they went", () => {
  // A fixed seed gives the same texts on every run. The first step is 16 * 48271 = 772336, so the
  // first markup has 772336 % 40 = 16 parts.
  let seed = 16;
  const whole = (end: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % end;
  };
  const one = <T>(list: readonly T[]) => list[whole(list.length)]!;
  const parts = [
    () => one([..."好看的书，真。\n \t\"\\{}[]|'<>&%é☕👍🏽𠮷"]),
    () => one(["[emoji=", "[img=", "[book=", "<script>", "\\n", '[{"type":1}]', "[fn=99]"]),
    () => `${one(Emoji.emojis)}`,
    () => one(Emoji.emojis).unicode,
    () => `[img=${whole(999)}x${whole(999)} 表情 ${PICTURE}?${whole(99)}]`,
    () => `[book=${whole(1e9)}|${one(["某书", "[综]某书", "《双》", "a|b"])}]`,
  ];
  for (let i = 0; i < 1000; i++) {
    const markup = Array.from({ length: whole(40) }, () => one(parts)()).join("");
    const sent = encode(markup);
    // Compared in the service's form, because markup may change on the way: what can't be read is
    // gone after the first encode.
    expect(encode(decode(sent))).toBe(sent);
    expect(build(decode(sent)).content).toBe(build(markup).content);
  }
});
