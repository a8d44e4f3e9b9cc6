import { answer, map } from "#core/model/decode.ts";
import { APP_API } from "./addresses.ts";
import { dioManager } from "./dio_manager.ts";
import { service } from "./service.ts";

class MapAnswer extends answer(map.required) {}

const { get } = service(dioManager.client, APP_API);

/** The data of a small answer that needs no model of its own. */
export async function fetchData(path: string, signal?: AbortSignal) {
  return (await get(path, MapAnswer, {}, { signal })).data;
}
