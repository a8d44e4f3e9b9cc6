import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { DecorateListModel, EmoticonPackModel, PackListModel } from "./models.ts";

const { get } = service(dioManager.client, APP_API);

/** What readers write with, beside words. */
export const api = {
  getMyEmojiPack: (signal?: AbortSignal) => get("/api/v1/decoration/myEmojiPack", EmoticonPackModel, {}, { signal }),
  getEmojiList: (packId?: string) => get("/api/v1/emoji/getEmojiList", PackListModel, { packId }),
  getDecorateList: (signal?: AbortSignal) => get("/api/v1/decoration/myObtainBgcs", DecorateListModel, {}, { signal }),
};
