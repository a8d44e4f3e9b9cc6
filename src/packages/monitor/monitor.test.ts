/*
 * Runs the monitor against a test host and an in-memory IndexedDB. Jank goes both ways: the host's
 * records pass into a box and on to a reporter, and frames timed here are told to the host. One
 * monitor and one `heard` list serve all the tests, so what a test hears must be taken out before
 * the next one looks.
 */
import "fake-indexeddb/auto";
import { beforeEach, expect, test, vi } from "vitest";
import { openBox } from "#platform/box_store.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BlockMonitor } from "./block_monitor.ts";
import { ensureMonitor } from "./monitor.ts";
import { BlockInfo, EventPerfMetrics } from "./records.ts";
import { RecordStorage } from "./storage.ts";

const CHANNEL = "com.kostra.monitor.command";
const host = connectTestHost();
const heard: unknown[] = [];
host.handle(CHANNEL, (method, data) => void heard.push(data ? [data.level, +data.timeout.toFixed(2)] : method));

/**
 * Comes after the handler above, because the constructor asks for the frame rate at once.
 */
const monitor = ensureMonitor();
const stored = async () => (await openBox("BlockInfo")).keys.length;
const jank = (timestamp: number, values = {}) =>
  host.call(CHANNEL, "jank_info", { level: 1, timestamp, callStacks: ["a", "b"], cpuUsage: 0.5, ...values });

beforeEach(async () => {
  const box = await openBox("BlockInfo");
  await box.delete(...box.keys);
});

test("asks for the frame rate once, however often it is started", async () => {
  expect(ensureMonitor()).toBe(monitor);
  await vi.waitFor(() => expect(heard.splice(0)).toEqual(["get_max_fps"]));
});

test("keeps the host's records of jank, at most 100, and refuses those of another form", async () => {
  await Promise.all(
    Array.from({ length: 105 }, (_, i) =>
      RecordStorage.add(Object.assign(new BlockInfo(), { timestamp: i }), { limit: 0 }),
    ),
  );
  expect(await stored()).toBe(105);
  // The answer doesn't wait for the storage, hence the polling below. With 105 records present the
  // first call drops 105 - 100 + 1 = 6 and the second one more, so 0 to 6 go and 7 is the oldest
  // left.
  expect(await Promise.all([jank(200), jank(201)])).toEqual([null, null]);
  await vi.waitFor(async () => expect((await RecordStorage.take(BlockInfo, 200)).records.at(-1)!.timestamp).toBe(201));
  const { records } = await RecordStorage.take(BlockInfo, 200);
  expect(records).toHaveLength(100);
  expect(records[0]!.timestamp).toBe(7);
  expect(records.at(-1)!.toMap()).toEqual({ lv: 1, ts: 201, cs: "a\nb", cpu: 0.5 });
  await expect(jank(202, { callStacks: "a" })).rejects.toThrow("kinds");
  await expect(host.call(CHANNEL, "memory_usage_extremum", { min: "1", max: 2 })).rejects.toThrow("numbers");
  expect(await host.call(CHANNEL, "anything")).toBeNull();
});

test("a record comes back as it was", async () => {
  const record = Object.assign(new EventPerfMetrics(), { name: "open", fpsSamples: [60, 58], endTimestamp: 9 });
  await RecordStorage.add(record);
  expect((await RecordStorage.take(EventPerfMetrics, 1)).records).toEqual([record]);
});

test("an application that has its blocks reported gets them in batches of ten", async () => {
  const batches: number[] = [];
  monitor.blockReporter = (blocks, done) => {
    batches.push(blocks.length);
    void done();
  };
  await Promise.all(Array.from({ length: 12 }, () => RecordStorage.add(new BlockInfo())));
  // Resolves once the first batch is handed over; `done` removes it and starts the next round, so
  // 12 records go as 10 and 2, and an empty round ends it.
  await new BlockMonitor().reportBlocksIfNeeded();
  await vi.waitFor(async () => expect(await stored()).toBe(0));
  expect(batches).toEqual([10, 2]);
});

// The average includes the frame itself: 16, 16 and 200 give 77.33, and twice that is the limit
// told. Before three frames are known it counts as 0, so only the fixed limits hold: 120 exceeds
// 83.33 twice, then its own average of 120 raises the limit to 240.
test.each([
  ["far above the average", [16, 16, 200], [[2, 154.67]]],
  ["somewhat above the average", [16, 16, 100], [[1, 88]]],
  ["over a second", [1500], [[3, 1000]]],
  [
    "slow all along",
    [120, 120, 120, 120],
    [
      [1, 83.33],
      [1, 83.33],
    ],
  ],
])("tells the host of frames %s", async (_, frames, told) => {
  // Only the clock is faked; real timers must go on for the polling below.
  vi.useFakeTimers({ toFake: ["performance"] });
  const blocks = new BlockMonitor();
  for (const time of frames) {
    blocks.handleBeginFrame();
    vi.advanceTimersByTime(time);
    blocks.handleDrawFrame();
  }
  vi.useRealTimers();
  await host.call(CHANNEL, "end");
  await vi.waitFor(() => expect(heard).toHaveLength(told.length));
  expect(heard.splice(0)).toEqual(told);
});
