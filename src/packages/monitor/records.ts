import { dateTimeText } from "#packages/kt_foundation/date_time.ts";

/** A record that is kept in a box of its own kind. */
export interface HiveObjectName {
  readonly classTableName: string;
}

function localTime(timestamp: number) {
  const time = new Date(timestamp);
  return `${dateTimeText(time)}.${String(time.getMilliseconds()).padStart(3, "0")}`;
}

const describe = (type: string, fields: object) =>
  `${type}(${Object.entries(fields)
    .map(([name, value]) => `\n${name}: ${Array.isArray(value) ? `[${value.join(", ")}]` : value}`)
    .join(",")},\n)`;

/** A moment in which the app did not react, as the host saw it. Times are in milliseconds since the epoch. */
export class BlockInfo implements HiveObjectName {
  level = 0;
  timestamp?: number;
  /** One line for each call. */
  callStacks = "";
  cpuUsage?: number;

  get classTableName() {
    return "BlockInfo";
  }

  toMap() {
    return { lv: this.level, ts: this.timestamp, cs: this.callStacks, cpu: this.cpuUsage };
  }

  toString() {
    const time = this.timestamp === undefined ? "" : localTime(this.timestamp);
    return `Time: ${time}\nLevel: ${this.level}\nCpu: ${this.cpuUsage}\nCallStack:\n${this.callStacks}`;
  }
}

/** How the app performed while one thing happened. */
export class EventPerfMetrics implements HiveObjectName {
  name = "";
  fpsSamples: number[] = [];
  cpuSamples: number[] = [];
  memorySamples: number[] = [];
  startTimestamp = 0;
  endTimestamp = 0;

  get classTableName() {
    return "EventPerfMetrics";
  }

  toString() {
    const { name, startTimestamp, endTimestamp, fpsSamples, cpuSamples, memorySamples } = this;
    const times = { startTimestamp: localTime(startTimestamp), endTimestamp: localTime(endTimestamp) };
    return describe("EventPerfMetrics", { name, ...times, fpsSamples, cpuSamples, memorySamples });
  }
}

/** The middle values of a stretch of the app's running time. */
export class AppPerfMetricsMedian implements HiveObjectName {
  timestamp = 0;
  cpu = 0;
  memory = 0;
  fps = 0;

  get classTableName() {
    return "AppPerfMetricsMedian";
  }

  toString() {
    const { timestamp, cpu, memory, fps } = this;
    return describe("AppPerfMetricsMedian", { timestamp: localTime(timestamp), cpu, memory, fps });
  }
}
