import { answer, map } from "#core/model/decode.ts";
import { dioManager } from "./dio_manager.ts";
import { service } from "./service.ts";

/** What a feature's table of endpoints is made of, ready to use. */
export const { get, post, publish, ensure, remove, claim } = service(dioManager.client);

class MapAnswer extends answer(map.required) {}

/** The data of a small answer that needs no model of its own. */
export async function fetchData(path: string, signal?: AbortSignal) {
  return (await get(path, MapAnswer, {}, { signal })).data;
}
