/*
 * Checks how a route's fields turn an address into a page's props, by drawing a page that prints
 * its props as JSON and reading them back.
 */
import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { text } from "#core/model/decode.ts";
import { KTRouter } from "#packages/ktrouter/router.ts";
import { is, page, unescaped, whole, wholeIfAny } from "./page.tsx";

/**
 * JSON leaves out undefined, so an absent period is missing from the result.
 */
const Given = (props: object) => <>{JSON.stringify(props)}</>;
const fields = {
  id: text,
  count: whole.or(2),
  period: wholeIfAny,
  isSheet: is("1"),
  kind: text.or("1").from("kind", "oldKind"),
  word: unescaped,
};
const router = new KTRouter();
router.define(page("/book/:id", { Page: Given }, fields));
// The fixed "badge" must win over a tab in the address.
router.define(page("/medal", { Page: Given }, { tab: text }, { tab: "badge" }));

function open(url: string) {
  const { content } = router.matchRoute(url)!;
  // React escapes the quotes in a text, and JSON.parse could not read them that way.
  return JSON.parse(renderToStaticMarkup(content).replaceAll("&quot;", '"'));
}

// The 21-digit id stays exact because it is kept as text. Of the two oldKind values the first, 4,
// counts. "100%" can't be decoded and stays as written.
test.each([
  ["/book/123456789012345678901", { id: "123456789012345678901", count: 2, isSheet: false, kind: "1", word: "" }],
  ["/book/1?count=-7&period=x&isSheet=1", { id: "1", count: -7, isSheet: true, kind: "1", word: "" }],
  ["/book/1?id=2&period=3&oldKind=4&oldKind=5", { id: "1", count: 2, period: 3, isSheet: false, kind: "4", word: "" }],
  ["/book/1?word=%25E5%25A5%25BD", { id: "1", count: 2, isSheet: false, kind: "1", word: "好" }],
  ["/book/1?word=100%25", { id: "1", count: 2, isSheet: false, kind: "1", word: "100%" }],
  ["/medal?tab=exp", { tab: "badge" }],
])("%s gives its page what it reads", (url, props) => expect(open(url)).toEqual(props));

test("a page whose number can't be read fails when it is drawn, and says which", () => {
  expect(() => open("/book/1?count=many")).toThrow("count must be an integer");
});
