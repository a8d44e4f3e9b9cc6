import { nativeBridge } from "#core/channels/channels.ts";
import { inJson, list, text } from "#core/model/decode.ts";
import { HiveSearchHistoryKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

const LENGTH = 20;

const words = inJson(list(text));

/** The last step on the history: each waits for the one before, so that no word is lost, and none comes back. */
let last: Promise<unknown> = Promise.resolve();

/** Only by its name: its message may hold what the reader has looked for. */
const tellFailure = (error: unknown) => ZqLogger.debug(`SearchHistoryStore error ${(error as Error)?.name}`);

/** Runs a step after those before it. When it fails the history counts as empty, so that the page shows none. */
function inTurn(step: () => Promise<string[]>): Promise<string[]> {
  const result = last.then(step).catch((error) => {
    tellFailure(error);
    return [];
  });
  last = result;
  return result;
}

/** What the app remembers from before the module kept the history. An app that tells nothing of it remembers nothing. */
async function readHost() {
  try {
    const given = await nativeBridge.appChannel.ask("sql.selectSearchHistory", text.or(""));
    return given
      .split(",")
      .map((word) => word.trim())
      .filter(Boolean);
  } catch (error) {
    tellFailure(error);
    return [];
  }
}

async function read() {
  return (await HiveManager.appBox).getIfReady(HiveSearchHistoryKeys.history, words) ?? readHost();
}

async function add(keyword: string) {
  const known = await read();
  const box = await HiveManager.appBox;
  await box.update(HiveSearchHistoryKeys.history, (stored) => {
    const others = (words.read(stored, {}) ?? known).filter((word) => word !== keyword);
    return JSON.stringify([keyword, ...others].slice(0, LENGTH));
  });
  return box.getIfReady(HiveSearchHistoryKeys.history, words.required);
}

async function clear() {
  await (await HiveManager.appBox).put(HiveSearchHistoryKeys.history, "[]");
  return [];
}

/** The words that were looked for on this phone, the newest first. */
export const SearchHistoryStore = {
  getItems: () => inTurn(read),
  /** Gives the history with this word in front. */
  saveItem: (keyword: string) => inTurn(() => add(keyword)),
  /** Leaves an empty history, so that the app's is not read again. */
  clear: () => inTurn(clear),
};
