import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type AppPerfMetricsMedian, BlockInfo } from "./records.ts";
import { RecordStorage } from "./storage.ts";

const isText = (value: unknown) => typeof value === "string";
const isNumber = (value: unknown) => typeof value === "number";

function readBlock({ level, timestamp, callStacks, cpuUsage }: any) {
  const isRight =
    Number.isInteger(level) &&
    (timestamp == null || Number.isInteger(timestamp)) &&
    Array.isArray(callStacks) &&
    callStacks.every(isText) &&
    (cpuUsage == null || isNumber(cpuUsage));
  if (!isRight) throw new TypeError("The values of jank_info have other kinds.");
  return Object.assign(new BlockInfo(), { level, timestamp, callStacks: callStacks.join("\n"), cpuUsage });
}

/** Listens to what the host measures about the app. An embedding application can have it reported. */
class Monitor {
  readonly #channel = new MethodChannel("com.kostra.monitor.command");
  /** Is given up to ten stored blocks, and removes them by calling `done`. */
  blockReporter?: (blocks: ReturnType<BlockInfo["toMap"]>[], done: () => Promise<void>) => void;
  handleActivePeriodMemoryExtremumReport?: (min: number, max: number) => void;
  /** For the medians that the embedding application itself computes. */
  handleAppPeriodicPerfMetricsMedianReport?: (median: AppPerfMetricsMedian) => void;

  constructor() {
    this.#channel.handle((method, data) => {
      if (method === "jank_info") void RecordStorage.add(readBlock(data));
      if (method === "memory_usage_extremum") this.#takeMemory(data);
      return null;
    });
    void this.#channel.invoke("get_max_fps");
  }

  /** Tells the host of a frame that took longer than `timeout` milliseconds. */
  tellJank(level: number, timeout: number) {
    this.#channel
      .invoke("jank_detected", { level, timeout })
      .catch((error) => ZqLogger.debug(`jank not told: ${error}`));
  }

  #takeMemory({ min, max }: any) {
    if (!isNumber(min) || !isNumber(max)) throw new TypeError("The values of memory_usage_extremum must be numbers.");
    this.handleActivePeriodMemoryExtremumReport?.(min, max);
  }
}

let monitor: Monitor | undefined;

/** The one monitor, started at the first call. */
export function ensureMonitor() {
  monitor ??= new Monitor();
  return monitor;
}
