// @vitest-environment happy-dom
import "fake-indexeddb/auto";
import { act, useState } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { draftOf } from "#core/draft/draft_of.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { CurrentPage } from "#toolkit/page_context.ts";
import { useFormDraft } from "./use_form_draft.ts";

connectTestHost().handle("zq_data", () => "1");

let type = (_text: string) => {};
function Form() {
  const [text, setText] = useState("");
  const draft = useFormDraft("form", (written) => setText(written.text));
  type = (text) => {
    setText(text);
    draft.change({ text });
  };
  return text;
}

test("what a phone brings back late joins what has been typed by then, and nothing of it is lost", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const box = await HiveManager.draftBox;
  await box.put("draft 1 form", { text: "旧稿" });
  const asleep = vi.spyOn(HiveManager, "draftBox", "get").mockImplementation(() => Promise.reject(new Error("asleep")));

  const navigator = new Navigator();
  void navigator.push({ content: null });
  const root = createRoot(document.body);
  const page = navigator.top!.context;
  await act(async () =>
    root.render(
      <CurrentPage value={page}>
        <Form />
      </CurrentPage>,
    ),
  );
  await act(async () => type("新"));
  asleep.mockRestore();
  await act(() => draftOf("form").save());
  expect(document.body.textContent).toBe("旧稿\n新");
  await act(async () => type("旧稿\n新的"));
  await draftOf("form").save();
  expect(box.get("draft 1 form")).toMatchObject({ text: "旧稿\n新的" });
  await act(async () => root.unmount());
});
