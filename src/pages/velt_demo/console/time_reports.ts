import { nativeBiReport } from "#core/bi_report/ffi_bi.ts";
import { nativeBridge } from "#core/channels/channels.ts";

const COUNT = 10_000;
const REPORT = {
  event_id: "aaaaaa",
  pagename: "cccccc",
  ...Object.fromEntries([1, 2, 3, 4, 5].map((i) => [`param${i}`, "abcdefg"])),
};

/** Compares the two ways in which reports reach the app. The times go to the browser's console. */
export async function timeReports() {
  let start = Date.now();
  for (let i = 0; i < COUNT; i++) await nativeBiReport(REPORT.event_id, REPORT).catch(() => {}); // an app without it fails at once
  console.log(`ffi耗时：${Date.now() - start}`);
  start = Date.now();
  for (let i = 0; i < COUNT; i++) nativeBridge.appChannel.invoke("bi.report", REPORT).catch(() => {}); // only sending counts
  console.log(`channel耗时：${Date.now() - start}`);
}
