import { expect, test } from "vitest";
import { startDocument } from "./start_document.ts";

test("neither a name nor an address of a link gets out of its place in the form", () => {
  const user = { userId: "1", nickName: `"><script>'小&`, headImage: "" };
  const address = startDocument(`1"/../<x>`, user, "");
  const page = Buffer.from(address.split("base64,")[1]!, "base64").toString();
  expect(page).toContain('value="&#34;&#62;&#60;script&#62;&#39;小&#38;"');
  expect(page).toContain('/product/1%22%2F..%2F%3Cx%3E"');
  expect(page).not.toContain("privateKey");
});
