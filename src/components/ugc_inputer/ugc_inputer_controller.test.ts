import { expect, test } from "vitest";
import { UgcInputerController } from "./ugc_inputer_controller.ts";

const unreadable = () => Promise.reject(new Error("unreadable"));

test.each([
  ["comes after the reader has left", async () => "旧稿", "", ["旧稿"]],
  ["comes after the first new words", async () => "旧稿", "新 ", ["旧稿\n新"]],
  ["can't be read", unreadable, "", []],
  ["can't be read, beside new words", unreadable, "新", ["新"]],
])("an earlier text that %s", async (_, load, typed, expected) => {
  const inputer = new UgcInputerController();
  const kept: string[] = [];
  const loading = inputer.load(load());
  inputer.setText(typed);
  inputer.keep((text) => kept.push(text));
  expect(kept).toEqual([]);
  await loading.catch(() => {});
  expect(kept).toEqual(expected);
});
