import { expect, test } from "./phone.ts";

/** When its link is tapped, it also tries to play the host, to reach the module and to take its place. */
const HOSTILE = `<!doctype html><h1>first</h1><a href="/second">on</a><script>
  const attempts = [
    () => parent.postMessage({ type: "host", start: {} }, "*", [new MessageChannel().port1]),
    () => parent.document.body.remove(),
    () => { parent.location = "/gone" },
    () => { top.location = "/gone" },
  ];
  document.querySelector("a").onclick = () => {
    for (const attempt of attempts) try { attempt() } catch {}
  };
</script>`;

test("a web page stays in its frame, and the way back leads through its own pages first", async ({ phone }) => {
  await phone.page.route("https://example.com/**", (route) => {
    const body = route.request().url().endsWith("/second") ? "<h1>second</h1>" : HOSTILE;
    return route.fulfill({ contentType: "text/html", body });
  });
  await phone.open("/velt/demo?section=web_views");
  await phone.tap("外部网页");
  const web = phone.module.frameLocator("iframe");
  await web.getByText("first").waitFor();
  await web.getByText("on").tap();
  await web.getByText("second").waitFor();
  await phone.tap("返回");
  await web.getByText("first").waitFor();
  // The page's own steps back count too: the last one leads to the gallery, not out of the module.
  await web.getByText("on").tap();
  await web.getByText("second").waitFor();
  await web.locator("body").evaluate(() => history.back());
  await web.getByText("first").waitFor();
  await phone.tap("返回");
  await phone.see("ZqWebView");
  expect.now(await phone.asked("example.com")).toEqual([]);
});

test("a document of our own wears the theme, and its links open outside of it", async ({ phone }) => {
  await phone.open("/velt/demo?section=web_views", { theme: "dark" });
  await phone.tap("自带文档");
  const web = phone.module.frameLocator("iframe");
  await expect(() => web.locator("body").evaluate((body) => getComputedStyle(body).backgroundColor)).toBe(
    "rgb(26, 23, 24)",
  );
  await web.getByText("更多").tap();
  await expect(() => phone.asked("https://example.com/more")).toHaveLength(1);
});

test("the phone's bars can be read over a page in the colours of the day, also in a dark theme", async ({ phone }) => {
  const icons = () => phone.host((host) => host.statusBar);
  await phone.open("/velt/demo?section=web_views", { theme: "dark" });
  await expect(icons).toBe("light");
  await phone.tap("日间颜色");
  await expect(icons).toBe("dark");
});

test("a web page that needs more than a frame can do opens in the host's web view", async ({ phone }) => {
  await phone.open("/velt/demo?section=web_views");
  await phone.tap("由应用打开");
  await expect(() => phone.asked("https://example.com/")).toHaveLength(1);
  await phone.host((host) => host.back());
  await phone.see("ZqWebView");
});

test("the feedback's site hears who writes, and the way back leads out of it", async ({ phone }) => {
  await phone.open("/my", { user: "reader" });
  await phone.see("3120");
  await expect(() => phone.stores("林小满")).toBe(true);
  await phone.host((host) => void host.open("/tucao/34758"));
  const site = phone.module.frameLocator("iframe");
  await site.getByText("你好，林小满").waitFor();
  await site.getByRole("textbox").fill("灯笼真好看");
  await site.getByRole("button", { name: "发表" }).tap();
  await site.getByText("已收到").waitFor();
  await phone.tap("返回");
  await phone.see("3120");
});

test("markup that gets in runs no script", async ({ phone }) => {
  await phone.open("/my");
  const hasRun = await phone.module.evaluate(async (body) => {
    const refused = new Promise((done) => body.ownerDocument.addEventListener("securitypolicyviolation", done));
    body.insertAdjacentHTML("beforeend", `<img src="nothing:" onerror="document.title = 'in'">`);
    await refused;
    return body.ownerDocument.title === "in";
  });
  expect.now(hasRun).toBe(false);
});
