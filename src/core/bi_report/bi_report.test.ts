/*
 * Checks the form in which an analytics event reaches the host, and which way it takes. The
 * channel's handler flattens each call into one line of `received`, which is emptied before each
 * test. The table has to run before the last test: a native function, once found, is kept, and
 * later events on iOS would no longer fall back to the channel.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { device } from "#platform/device.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BIReport } from "./bi_report.ts";

const host = connectTestHost();
const received: unknown[] = [];
host.handle("app.channel", (method, record) => {
  received.push([method, ...Object.entries(record).map(([key, value]) => `${key}=${value}`)].join(" "));
  throw new Error("nobody listens to the answer");
});

beforeEach(() => {
  received.length = 0;
  device.isAndroid = false;
});

// A given id leads the line, a built one comes last. In the fourth case the further keys replace
// the page before the id is built, hence zq_E_b, and their empty value stays.
test.each<[Parameters<typeof BIReport.report>, string]>([
  [["level", "P", { pdid: "123" }], "event_type=P pagename=level pdid=123 event_id=zq_P_level"],
  [
    ["tag", "A", { uiName: "follow", dt: "tagid", did: "7", pdt: "", extend1: { a: 1, b: null } }],
    'event_type=A pagename=tag uiname=follow dt=tagid did=7 extend1={"a":1} event_id=zq_A_tag_follow',
  ],
  [["posteidt", "A", { eventId: "zq_A_x", extend1: { b: null } }], "event_id=zq_A_x event_type=A pagename=posteidt"],
  [["a", "E", { extendedParams: { pagename: "b", more: "" } }], "event_type=E pagename=b more= event_id=zq_E_b"],
])("sends %j", async (event, record) => {
  BIReport.report(...event);
  await vi.waitFor(() => expect(received).toEqual([`bi.report ${record}`]));
});

test("prefers the host's own function on iOS, and drops an event that has no page and no id", async () => {
  const native = vi.fn();
  vi.stubGlobal("native_bi_report", native);
  BIReport.report("", "A");
  // A native function without an id to pass fails, and that is only logged: the channel is no
  // fallback here.
  await BIReport.reportWithData({ pagename: "a" });
  expect(native).not.toHaveBeenCalled();
  await BIReport.reportWithData({ event_id: "zq_A_a", pagename: "a" });
  expect(native).toHaveBeenCalledExactlyOnceWith("zq_A_a", '{"pagename":"a"}');
  expect(received).toEqual([]);

  device.isAndroid = true;
  await BIReport.reportWithData({ pagename: "a" });
  expect(received).toEqual(["bi.report pagename=a"]);
});
