import { ensure, get } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { DecorateListModel, EmoticonPackModel, PackListModel } from "./models.ts";

/** What readers write with, beside words. */
export const api = {
  getMyEmojiPack: (signal?: AbortSignal) => get("/api/v1/decoration/myEmojiPack", EmoticonPackModel, {}, { signal }),
  getEmojiList: (packId?: string) => get("/api/v1/emoji/getEmojiList", PackListModel, { packId }),
  getDecorateList: (signal?: AbortSignal) => get("/api/v1/decoration/myObtainBgcs", DecorateListModel, {}, { signal }),
  /** Puts a decoration of a kind on, or takes it off with 0. */
  wear: (id: string | undefined, type: number, operationType: 0 | 1 = 1) =>
    ensure("/api/v1/decoration/use", ResponseDataBaseModel, { type, operationType, id }),
};
