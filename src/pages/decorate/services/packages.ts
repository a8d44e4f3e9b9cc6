import { hibridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { int, model } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { Background, Theme } from "./decorations.ts";
import { Progress } from "./progress.ts";
import type { Skin } from "./skins.ts";

class PackageStatus extends model({ status: int }) {}

/** The app has the package; or there is nothing to be done. */
const [PRESENT, DONE] = [2, 1];
/** A download that takes longer never comes: the next tap begins it anew. In milliseconds. */
const PATIENCE = 300_000;
/** How long the last tenth of a download takes, in milliseconds. */
const ENDING = { theme: 500, background: 300 };

/** Tells the reader why the app has not done something. */
export const tell = (otherwise: string) => (error: unknown) => {
  ZqLogger.error(`${otherwise}: ${error}`);
  tellRefusal(error, otherwise);
  return undefined;
};

/** What the app needs of a theme or a background. It goes on getting that when the reader has left the page. */
class Package {
  readonly progress = new Progress();
  #coming?: Promise<boolean>;

  constructor(readonly kind: Skin) {}

  /** Has the app get what it lacks, and gives whether it now has it all. */
  get(item: Theme | Background) {
    this.#coming ??= this.#get(item).finally(() => {
      this.#coming = undefined;
    });
    return this.#coming;
  }

  async #get({ id = "", downloadUrl: url, updateTime: time }: Theme | Background) {
    const path = `/decorate/${this.kind}/${encodeURIComponent(id)}` as const;
    const updateTime = String(time);
    const asked = hibridge.ask(`${path}/status`, PackageStatus, { updateTime });
    const answer = await asked.catch(tell("获取状态失败，请稍后再试"));
    if (!answer || answer.status === DONE) return false;
    if (answer.status === PRESENT) return true;
    void this.progress.moveTo(90);
    const loading = hibridge.invoke(`${path}/download`, { url, updateTime }, AbortSignal.timeout(PATIENCE));
    if (!(await loading.catch(tell("下载失败，请稍后再试")))) return false;
    await this.progress.moveTo(100, ENDING[this.kind]);
    return true;
  }
}

const packages = new Map<string, Package>();

export function packageOf(kind: Skin, id = "") {
  const key = `${kind} ${id}`;
  const known = packages.get(key) ?? new Package(kind);
  packages.set(key, known);
  return known;
}
