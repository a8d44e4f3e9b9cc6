import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { DecorateListModel, EmoticonPackModel, PackListModel } from "./models.ts";

const { get, post } = service(dioManager.client, APP_API);

/** What readers write with, beside words. */
export const api = {
  getMyEmojiPack: (signal?: AbortSignal) => get("/api/v1/decoration/myEmojiPack", EmoticonPackModel, {}, { signal }),
  getEmojiList: (packId?: string) => get("/api/v1/emoji/getEmojiList", PackListModel, { packId }),
  getDecorateList: (signal?: AbortSignal) => get("/api/v1/decoration/myObtainBgcs", DecorateListModel, {}, { signal }),
  /** Puts a decoration of a kind on, or takes it off with 0. */
  useDecoration: (id: string | undefined, type: number, operationType: 0 | 1 = 1) =>
    post("/api/v1/decoration/use", ResponseDataBaseModel, { type, operationType, id }),
};
