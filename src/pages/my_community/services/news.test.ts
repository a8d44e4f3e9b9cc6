import "fake-indexeddb/auto";
import { expect, test } from "vitest";
import { FollowedTag } from "#pages/community/services/models/follows.ts";
import { countText, news } from "./news.ts";

const tag = (socialTagId: string, postCount: number) => FollowedTag.fromJson({ socialTagId, postCount });
const shown = async (...tags: FollowedTag[]) =>
  (await news.sort(tags)).map(({ topic, newCount }) => topic.socialTagId + newCount).join(" ");

test("what has new posts stands first until it is opened", async () => {
  await news.see(tag("b", 9));
  expect(await shown(tag("a", 30), tag("b", 7), tag("c", 2))).toBe("c2 a30 b0");
  await news.see(tag("a", 30));
  expect(await shown(tag("a", 33), tag("b", 9))).toBe("a3 b0");
});

test.each([
  [0, undefined],
  [10_000, "(10000)"],
  [12_999, "(1.2万)"],
  [20_000, "(2.0万)"],
  [123_456, "(12.3万)"],
])("%i stands beside a title as %s", (count, text) => expect(countText(count)).toBe(text));
