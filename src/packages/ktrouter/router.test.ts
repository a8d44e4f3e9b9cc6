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
  return {
    router,
    navigator,
    page: () => navigator.top!.context,
    names: () => navigator.routes.map(({ name }) => name),
  };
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
    ["/book/C#/*/comment?x=1#y", "/book/:bookId/:chapterId/comment", { bookId: ["C#"], chapterId: ["*"], x: ["1"] }],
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
    const { router, page, names } = setUp({ notFoundHandler });
    void router.navigateTo(page(), "/recharge");
    expect(notFoundHandler).toHaveBeenCalledWith(page(), "/recharge");
    expect(names()).toEqual(["/"]);
  });

  it("may keep a page from opening or closing", () => {
    const { router, page, names } = setUp({
      beforeNavigate: ({ navigator }, url) => navigator.top?.name !== url,
      beforePop: ({ route }) => route.name !== "/booklist/1",
    });
    void router.navigateTo(page(), "/booklist/1");
    void router.navigateTo(page(), "/search");
    void router.navigateTo(page(), "/search");
    void page().navigator.push({ content: null, look: "dialog" });
    expect(names()).toEqual(["/", "/booklist/1", "/search", undefined]);
    router.popMultiple(page(), 2);
    router.pop(page());
    expect(names()).toEqual(["/", "/booklist/1"]);
  });
});

describe("closing", () => {
  it("is the page's own, wherever it stands by now, and gives its opener the result", async () => {
    const { router, page, names } = setUp();
    const result = router.navigateTo(page(), "/search");
    const search = page();
    void router.navigateTo(search, "/booklist/1");
    router.pop(search, "chosen");
    router.pop(search, "late");
    await expect(result).resolves.toBe("chosen");
    expect(names()).toEqual(["/", "/booklist/1"]);
  });

  it("of several goes down from the page that asks, and leaves what the reader has opened since", () => {
    const { router, page, names } = setUp();
    const pages = ["/booklist/1", "/booklist/2", "/search"].map((url) => {
      void router.navigateTo(page(), url);
      return page();
    });
    router.popUntil(pages[1]!, (url) => url === "/");
    expect(names()).toEqual(["/", "/search"]);
    router.popMultiple(pages[1]!, 1);
    router.popMultiple(pages[2]!, 9);
    expect(names()).toEqual(["/"]);
  });

  it("of a page that another replaces takes that one out, not what lies over it", () => {
    const { router, page, names } = setUp();
    void router.navigateTo(page(), "/booklist/create");
    const form = page();
    void router.navigateTo(form, "/search");
    void router.navigateTo(form, "/booklist/1", { replace: true });
    expect(names()).toEqual(["/", "/search", "/booklist/1"]);
  });

  it("ends what a page can open: a late answer takes nobody elsewhere", () => {
    const { router, page, names } = setUp();
    void router.navigateTo(page(), "/booklist/create");
    const form = page();
    router.pop(form);
    void router.navigateTo(form, "/search");
    void router.navigateTo(form, "/booklist/1", { replace: true });
    expect(names()).toEqual(["/"]);
  });
});
