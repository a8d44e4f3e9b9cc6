import { useSyncExternalStore } from "react";
import { hibridge } from "#core/channels/channels.ts";
import { IMAGE_CLOUD } from "#core/http/addresses.ts";
import { by, looseText, map } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

/** Where covers lie when the host names no other place. */
const COVER_HOST = `https://${IMAGE_CLOUD}`;
const BUCKET = "/cover/1001";
const SIZE = 180;
const STAMPS = "bookCoverUpdateTime";
const stampsField = by((found, json) => {
  const given = map.or({}).read(found, json);
  return Object.fromEntries(
    Object.entries(given).map(([bookId, stamp]) => [bookId, looseText.required.read(stamp, given)]),
  );
});

/** So many are kept: the oldest covers have long come anew everywhere. */
const MOST = 2000;
const newest = (all: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(all)
      .sort(([, a], [, b]) => Number(b) - Number(a))
      .slice(0, MOST),
  );

let host = COVER_HOST;
/** When the covers of books last changed, by book. */
let stamps: Record<string, string> = {};
const watchers = new Set<() => void>();

function change() {
  for (const watcher of watchers) watcher();
}
function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

/** Where a book's cover lies on the host of pictures. */
export const coverPath = (bookId: string) => `${BUCKET}/c_${bookId}/${SIZE}`;

/** The address of a book's cover. */
export function getUrl(bookId = "") {
  const stamp = stamps[bookId];
  return `${host}${coverPath(bookId)}?imageMogr2/format/webp${stamp ? `|t/${stamp}` : ""}`;
}

/** The address of a book's cover; the component draws again when it changes. */
export const useCoverUrl = (bookId?: string) => useSyncExternalStore(watch, () => getUrl(bookId));

/** The address of another picture of the service's, such as "/pictures/activity/flower.svg". */
export const pictureUrl = (path: string) => `${host}${path}`;

/** The same for a component, which draws again when it changes. */
export const usePictureUrl = (path: string) => useSyncExternalStore(watch, () => pictureUrl(path));

/** Whether a picture lies where the service keeps its own. */
export const isOfService = (address: string) => address.includes(IMAGE_CLOUD) || address.startsWith(host);

function mergeStamps(newer: typeof stamps) {
  stamps = { ...stamps, ...newer };
  change();
}

async function askHost() {
  const given = await ZqData.imageUrl;
  if (!given || given === host) return;
  host = given;
  change();
}

/** Follows the host: where covers lie, and which of them have changed. Begins with what is stored. */
export function configureBookCovers() {
  const ignore = (error: unknown) => ZqLogger.error(`book covers: ${error}`);
  void askHost().catch(ignore);
  const stored = Storage.getItem(STAMPS, stampsField).then(mergeStamps, ignore);
  hibridge.addListener("updateCover", async (_, { updateMap }) => {
    if (updateMap === undefined) return;
    const changed = stampsField.read(JSON.parse(updateMap), {});
    await stored; // otherwise the older stamps would be lost
    mergeStamps(changed);
    await Storage.updateItem(STAMPS, stampsField, (others) => newest({ ...others, ...changed }));
  });
}
