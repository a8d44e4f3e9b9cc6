import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { ensureMonitor } from "./monitor.ts";
import { BlockInfo } from "./records.ts";
import { RecordStorage } from "./storage.ts";

const FRAMES = 3;
const BATCH = 10;
const REPORT_INTERVAL = 15_000;

/** How bad a frame of this length is, next to the average of the last ones; nothing when it is fine. */
function jankOf(cost: number, average: number) {
  const limits = [
    { level: 3, timeout: 1000 },
    { level: 2, timeout: Math.max(2 * average, 125) },
    { level: 1, timeout: Math.max(2 * average, 1000 / 12) },
  ];
  return limits.find(({ timeout }) => cost > timeout);
}

/** Times frames and tells the host of those that took much longer than the ones before. */
export class BlockMonitor {
  #recent: number[] = [];
  #start = 0;
  #isBusy = false;

  handleBeginFrame() {
    this.#start = performance.now();
  }

  handleDrawFrame() {
    const cost = performance.now() - this.#start;
    this.#recent = [...this.#recent, cost].slice(-FRAMES);
    const isKnown = this.#recent.length === FRAMES;
    const jank = jankOf(cost, isKnown ? this.#recent.reduce((sum, frame) => sum + frame) / FRAMES : 0);
    if (!jank) return;
    ZqLogger.debug(`jankLevel: ${jank.level}`);
    ensureMonitor().tellJank(jank.level, jank.timeout);
  }

  /** Hands the host's stored records to the reporter, batch after batch, until none is left. */
  async reportBlocksIfNeeded() {
    const { blockReporter } = ensureMonitor();
    if (!blockReporter || this.#isBusy) return;
    this.#isBusy = true;
    const { records, remove } = await RecordStorage.take(BlockInfo, BATCH);
    const goOn = async () => {
      await remove();
      this.#isBusy = false;
      await this.reportBlocksIfNeeded();
    };
    if (records.length)
      blockReporter(
        records.map((record) => record.toMap()),
        goOn,
      );
    else this.#isBusy = false;
  }
}

/**
 * Watches every frame until the given function is called. The module leaves it off; it is there for an embedding
 * application that wants to know.
 */
export function watchFrames(monitor = new BlockMonitor()) {
  const timer = setInterval(() => void monitor.reportBlocksIfNeeded(), REPORT_INTERVAL);
  const painted = new MessageChannel();
  painted.port1.onmessage = () => monitor.handleDrawFrame();
  let frame = requestAnimationFrame(function begin() {
    monitor.handleBeginFrame();
    painted.port2.postMessage(null); // arrives once the frame is drawn
    frame = requestAnimationFrame(begin);
  });
  return () => {
    clearInterval(timer);
    cancelAnimationFrame(frame);
    painted.port1.close();
  };
}
