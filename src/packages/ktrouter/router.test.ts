import { describe, expect, it, vi } from "vitest";
import { Navigator } from "#toolkit/navigator.ts";
import { KTRouter } from "./router.ts";

vi.stubGlobal("document", { activeElement: null });

const PATHS = [
  "/",
  "/booklist/create",
  "/booklist/:booklistId",
  "/booklist/:booklistId/edit",
  "/book/:bookId/comments",
  "/book/:bookId/comment/:commentId",
  "/book/:bookId/:chapterId/comment",
  "/search",
];

function setUp(hooks: ConstructorParameters<typeof KTRouter>[0] = {}) {
  const router = new KTRouter(hooks);
  for (const path of PATHS) router.define({ path, handler: () => path, transitionType: "native" });
  const navigator = new Navigator();
  void navigator.push({ name: "/", content: null });
  return { router, navigator, context: navigator.context, names: () => navigator.routes.map(({ name }) => name) };
}

describe("the route of a URL", () => {
  const { router } = setUp();
  it.each([
    ["/?x=1", "/", { x: ["1"] }],
    ["", undefined],
    ["//", undefined],
    ["/booklist", undefined],
    ["/booklist/create", "/booklist/create", {}],
    ["/booklist/create/edit", "/booklist/:booklistId/edit", { booklistId: ["create"] }],
    ["/book/1/2/comment", "/book/:bookId/:chapterId/comment", { bookId: ["1"], chapterId: ["2"] }],
    ["/book/1/comment/9", "/book/:bookId/comment/:commentId", { bookId: ["1"], commentId: ["9"] }],
    ["/BOOK/A%20b/comments?bookId=9&tab=2", "/book/:bookId/comments", { bookId: ["A%20b"], tab: ["2"] }],
    ["/search?keyword=a+b&keyword=%E5%A5%BD&constructor", "/search", { keyword: ["a b", "好"], constructor: [""] }],
  ])("%s", (url, path, parameters?: object) => {
    const match = router.tree.matchRoute(url);
    expect([match?.route.path, match?.parameters]).toEqual([path, parameters]);
  });
});

describe("the router's hooks", () => {
  it("hands unknown URLs over and pushes nothing", () => {
    const notFoundHandler = vi.fn();
    const { router, context, names } = setUp({ notFoundHandler });
    void router.navigateTo(context, "/recharge");
    expect(notFoundHandler).toHaveBeenCalledWith(context, "/recharge");
    expect(names()).toEqual(["/"]);
  });

  it("may keep a page from opening or closing", () => {
    const { router, context, names } = setUp({
      beforeNavigate: ({ navigator }, url) => navigator.top?.name !== url,
      beforePop: ({ navigator }) => navigator.top?.name !== "/booklist/1",
    });
    void router.navigateTo(context, "/booklist/1");
    void router.navigateTo(context, "/search");
    void router.navigateTo(context, "/search");
    void context.navigator.push({ content: null, look: "dialog" });
    expect(names()).toEqual(["/", "/booklist/1", "/search", undefined]);
    router.popMultiple(context, 2);
    router.pop(context);
    expect(names()).toEqual(["/", "/booklist/1"]);
  });

  it("gives the opener what the page is closed with", async () => {
    const { router, context } = setUp();
    const result = router.navigateTo(context, "/search");
    router.pop(context, "chosen");
    await expect(result).resolves.toBe("chosen");
  });
});
