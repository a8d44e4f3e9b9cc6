/*
 * Checks where the configuration is fetched from, how its answer is decoded and how a failed load
 * is repeated. Requests end at the spied `send`, whose answer each test sets, while `baseUrl` is
 * what the host gives as the address of the API. `ConfigResource` keeps its state from one `init`
 * to the next, so the steps of the test on whole resources build on each other.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { dioManager } from "#core/http/dio_manager.ts";
import { askAgain } from "#core/user/until_answered.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { configApi, loadConfigs } from "./config_api.ts";
import { ConfigResource } from "./config_resource.ts";

const host = connectTestHost();
let baseUrl = "";
host.handle("zq_data", () => baseUrl);

const send = vi.spyOn(dioManager.client, "send");
const answerWith = (data: unknown) => send.mockResolvedValue({ data: { code: 0, data } } as never);
beforeEach(() => void answerWith({}));

// Without an address the default is used. Otherwise the label in the host name is exchanged, a
// slash at the end is dropped, and "pre" becomes "oa": preappapi leads to oaconfig, while oa2
// stays.
test.each([
  ["", "https://config.velt.example/zqAppConfig/a"],
  ["https://oa2appapi.velt.example/", "https://oa2config.velt.example/zqAppConfig/a"],
  ["https://preappapi.velt.example", "https://oaconfig.velt.example/zqAppConfig/a"],
])("with the API at %j the configuration is at %s", async (api, path) => {
  baseUrl = api;
  await configApi.loadOnlyConfig("a");
  expect(send).toHaveBeenLastCalledWith(expect.objectContaining({ path, query: { version: "8.13.0" } }));
});

test("one key goes into the path, any other number into the body", async () => {
  await loadConfigs(["a"]);
  expect(send.mock.lastCall![0].path).toMatch(/\/a$/);
  await loadConfigs([]);
  expect(send.mock.lastCall![0]).toMatchObject({ method: "POST", body: { version: "8.13.0", configKeys: [] } });
});

// The first answer lacks `membershipBenefitWithZqIcon`, and that alone leaves everything
// undefined.
test("the resources are there as a whole, or not at all", async () => {
  const membership = {
    normalMembershipImg: "a.png",
    ...{ normalMembershipImgRatio: "2.5", yearMembershipImgRatio: "3", oldMembershipImgRatio: "1" },
  };
  const whole = { membership, fanslevel: [null, { fanslevel: 2 }], membershipBenefit: [{ title: "月票" }] };
  answerWith(whole);
  await ConfigResource.init();
  expect([ConfigResource.membership, ConfigResource.fanslevel]).toEqual([undefined, undefined]);

  answerWith({ ...whole, membershipBenefitWithZqIcon: [] });
  await ConfigResource.init();
  expect(ConfigResource.membership?.normalMembershipImgRatio).toBe(2.5);
  // The null keeps its place as undefined, so level 2 is still found at index 1.
  expect(ConfigResource.fanslevel?.map((level) => level?.fanslevel)).toEqual([undefined, 2]);
  expect(ConfigResource.membershipBenefit).toMatchObject([{ title: "月票", btnText: "", isYearMember: 0 }]);

  // "2.6:1" is not a number, so decoding fails and an empty result replaces what the step before
  // had loaded, the sound benefits included.
  answerWith({
    ...whole,
    membershipBenefitWithZqIcon: [],
    membership: { ...membership, oldMembershipImgRatio: "2.6:1" },
  });
  await ConfigResource.init();
  expect(ConfigResource.membershipBenefit).toBeUndefined();

  answerWith({ ...whole, membershipBenefitWithZqIcon: [], fanslevel: [{ fanslevel: "1" }, { fanslevel: 2 }] });
  await ConfigResource.init();
  expect(ConfigResource.fanslevel).toBeUndefined(); // the second badge is not the first level's
});

test.each([
  ["the network is back", "none", () => host.call(NETWORK_CHANNEL, "change", "mobile")],
  ["a page is tried again", "mobile", askAgain],
])("a failure is reported, and they come as soon as %s", async (_, network, chance) => {
  // Listens before `init` starts, because the failure shows itself only as an unhandled rejection.
  const reported = new Promise((done) => process.once("unhandledRejection", done));
  // Only the first request fails. It sets the network while under way, as `init` would not send at
  // all with "none"; the next one gets the empty answer from `beforeEach`.
  send.mockClear().mockImplementationOnce(async () => {
    await host.call(NETWORK_CHANNEL, "change", network); // the browser knew nothing of it
    throw new Error("no answer");
  });
  const loaded = ConfigResource.init();
  await vi.waitFor(() => expect(send).toHaveBeenCalledOnce());
  expect(await reported).toEqual(new Error("no answer"));
  await chance();
  await loaded;
  expect(send).toHaveBeenCalledTimes(2);
});
