import { nativeBridge } from "#core/channels/channels.ts";
import { HiveManager } from "#core/io/hive_manager.ts";
import { list, text } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

const KEY = "searchHistory";
const LENGTH = 20;

const texts = list(text).required;

/** The last step: each waits for the one before, so that no word is lost and none comes back. */
let last: Promise<unknown> = Promise.resolve();

/** Does one thing with the history. What fails leaves none to show. */
function inTurn(step: () => Promise<string[]>): Promise<string[]> {
  const result = last.then(step).catch((error) => {
    ZqLogger.debug(`SearchHistoryStore error ${error?.name}`); // its message may hold what the reader has looked for
    return [];
  });
  last = result;
  return result;
}

/** What the app remembers from before the module kept the history. */
async function readHost() {
  const words = await nativeBridge.appChannel.ask("sql.selectSearchHistory", text.required);
  return words
    .split(",")
    .map((word) => word.trim())
    .filter(Boolean);
}

async function read() {
  const stored = (await HiveManager.appBox).get(KEY);
  return stored === undefined ? readHost() : texts.read(JSON.parse(stored), {});
}

async function write(words: string[]) {
  await (await HiveManager.appBox).put(KEY, JSON.stringify(words));
  return words;
}

/** The words that were looked for on this phone, the newest first. */
export const SearchHistoryStore = {
  getItems: () => inTurn(read),
  /** Gives the history with this word in front. */
  saveItem: (keyword: string) =>
    inTurn(async () => write([keyword, ...(await read()).filter((word) => word !== keyword)].slice(0, LENGTH))),
  /** Leaves an empty history, so that the app's is not read again. */
  clear: () => inTurn(() => write([])),
};
