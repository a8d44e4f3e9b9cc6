/*
 * Sets the browser's events against the host's calls on one timeline, noting after each browser
 * event which of the two prevails.
 */
import { expect, test, vi } from "vitest";
import { NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { connectTestHost } from "./test_host.ts";

test("the host's word holds whatever the browser notices, but without a line there is none", async () => {
  const connection = Object.assign(new EventTarget(), { type: "wifi" });
  vi.stubGlobal("navigator", { onLine: true, connection });
  // The module reads `navigator` while it loads, so the stub must come first and this import can't
  // be static.
  const { connectivity } = await import("./connectivity.ts");
  const host = connectTestHost();
  const kinds = [connectivity()];
  const notice = (type: string) => {
    connection.type = type;
    connection.dispatchEvent(new Event("change"));
    kinds.push(connectivity());
  };
  notice("cellular");
  await host.call(NETWORK_CHANNEL, "change", "none");
  notice("wifi");
  await host.call(NETWORK_CHANNEL, "change", "mobile");
  notice("wifi");
  // "mobile" is still told here, yet "none" seen overrides it.
  notice("none");
  expect(kinds).toEqual(["wifi", "mobile", "none", "mobile", "none"]);
});
