import { expect, type Phone, test } from "./phone.ts";

interface Served {
  url: string;
  headers: Record<string, string>;
  cookies: Record<string, string>;
}

/** The last request that the service has had for its API. */
async function lastRequest({ address }: Phone) {
  const answer = await fetch(`${address}/dev/requests`);
  const served: Served[] = (await answer.json()).data;
  return served.findLast(({ url }) => url.startsWith("/api/"));
}

test("who logs in is known to the next request", async ({ phone }) => {
  await phone.open("/_main", { user: "guest" });
  await expect(() => lastRequest(phone)).toMatchObject({
    cookies: { ktguid: "0" },
    headers: { deviceinfo: expect.any(String), userinfo: "service-guest" },
  });
  await phone.host((host) => host.change("user", "reader"));
  await expect(() => lastRequest(phone)).toMatchObject({
    cookies: { ktguid: "10001", ktkey: "key-10001" },
    headers: { userinfo: "user-10001" },
  });
});

test("an Android phone may leave every request to its app", async ({ phone }) => {
  await phone.open("/_main", { platform: "android", routed: "on" });
  await phone.see("书城");
  await phone.host((host) => host.change("user", "member"));
  await expect(() => phone.asked("/native/request")).not.toHaveLength(0);
  await expect(() => lastRequest(phone)).toMatchObject({ cookies: { ktguid: "10002" } });
  await expect(async () => (await lastRequest(phone))!.headers.userinfo).toBeUndefined();
});

test("a purchase that the app could not make for the module is not taken for paid", async ({ phone }) => {
  await phone.open("/decorate?tab=pendant", { user: "lapsed", platform: "android", routed: "on" });
  await phone.tap(phone.module.getByRole("button", { name: /^月兔/ }).first());
  await phone.tap("立即购买");
  await phone.fail("/api/v1/decoration/buy", "status");
  await phone.tap("购买");
  await phone.see("正在确认…");
});

test("the next reader sees nothing of the one before, whatever the service does", async ({ phone }) => {
  await phone.open("/store?catName=index", { user: "member" });
  await phone.see("一品红文"); // and the store learns that it has the membership's tab
  await phone.open("/store?catName=membership", { user: "member" });
  await phone.see("月下听风");
  await phone.fail("/api/", "status");
  await phone.host((host) => host.change("user", "guest"));
  await phone.module.getByText("月下听风").waitFor({ state: "detached" });
  await expect(() => phone.module.getByText("节省").count()).toBe(0);
});
