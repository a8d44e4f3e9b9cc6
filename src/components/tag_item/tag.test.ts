import { expect, it } from "vitest";
import { Tag } from "./tag.ts";

it.each([
  [{ tagId: 12 }, {}, "/tag/12"],
  [{ id: 12 }, { supTagId: "3" }, "/tag/3?subTagId=12"],
  [{ id: 12 }, { supTagId: "12" }, "/tag/12"],
  [{ id: 12, orderBy: 2 }, { subTagId: "7" }, "/tag/12?subTagId=7&orderBy=2"],
  [{ id: 12, orderBy: 2 }, { subTagId: "12" }, "/tag/12?orderBy=2"],
  [{ id: 12, tagUrl: "/rank" }, { supTagId: "3" }, "/rank"],
  [{ id: 12, tagUrl: "" }, { supTagId: "3" }, "/tag/3?subTagId=12"],
  [{ tagName: "古言" }, {}, undefined],
])("the tag %j in %j leads to %s", (json, family, url) => {
  expect(Tag.decode(json, family)!.url).toBe(url);
});
