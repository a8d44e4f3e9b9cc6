import { expect, test } from "vitest";
import { Tag, withUsed } from "./recent_tags.ts";
import { cleanTopicDescription, cleanTopicName } from "./topic_name.ts";

test("names of topics hold letters, some with punctuation, and never a blank", () => {
  expect(cleanTopicName("a b!c，d'\\")).toBe("abc，d");
  expect(cleanTopicName("a b!c，d'\\【书】😀", true)).toBe("ab!c，d【书】");
  expect(cleanTopicDescription("一 句\n话\u3000。")).toBe("一句话\u3000。");
});

test("the tags of the last post are the latest of ten", () => {
  const tags = (names: string) => [...names].map((name) => Tag.of(name, name));
  const ids = (list: readonly Tag[]) => list.map(({ id }) => id).join("");
  expect(ids(withUsed(tags("BC"), tags("AB")))).toBe("CAB");
  expect(ids(withUsed(tags("0123456789"), tags("3A")))).toBe("124567893A");
});
