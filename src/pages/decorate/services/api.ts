/*
 * Names the requests of the decoration shop and ties each to the model that decodes its answer.
 * Those models require `data`, but the parts within it can be missing, so callers check for them.
 * Its raw `userInfo` is meant for `decorationUser.learn`. Putting on and taking off go through the
 * keyboard's own api.
 */
import { api as keyboard } from "#components/keyboard/api.ts";
import { get, publish } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { type DecorationKind, kindNumbers } from "./decorations.ts";
import * as models from "./models.ts";

/** The decoration shop. Each tab comes whole. */
export const api = {
  getRecommendTab: () => get("/api/v1/decoration/recommendInfo", models.RecommendTabModel),
  getPendantTab: () => get("/api/v1/decoration/pendantInfo", models.PendantTabModel),
  getBackgroundTab: () => get("/api/v1/decoration/backgroundInfo", models.BackgroundTabModel),
  getThemeTab: () => get("/api/v1/decoration/themeInfo", models.ThemeTabModel),
  getEmojiTab: () => get("/api/v1/decoration/emojiInfo", models.EmojiTabModel),
  getBgcTab: () => get("/api/v1/decoration/bgcInfo", models.BgcTabModel),
  getMyPendantTab: () => get("/api/v1/decoration/myPendantInfo", models.MyPendantTabModel),
  getMyBackgroundTab: () => get("/api/v1/decoration/myBackgroundInfo", models.MyBackgroundTabModel),
  getMyThemeTab: () => get("/api/v1/decoration/myThemeInfo", models.MyThemeTabModel),
  getMyBgcTab: () => get("/api/v1/decoration/myBgcInfo", models.MyBgcTabModel),
  getTheme: (themeId: string) => get("/api/v1/decoration/themeInfoById", models.ThemeModel, { themeId }),
  getBackground: (backgroundId: string) =>
    get("/api/v1/decoration/backgroundInfoById", models.BackgroundModel, { backgroundId }),
  getEmojiPackById: (packId: string) => get("/api/v1/emoji/detail", models.EmojiDetailModel, { packId }),
  getEmojiList: keyboard.getEmojiList,

  // The kind travels as its number, so a theme is sent as type 3. Packs of emoticons have no
  // number, and the type of `kind` keeps them out.
  buyDecoration: (kind: DecorationKind, id: string | undefined, priceId: string | undefined) =>
    publish("/api/v1/decoration/buy", ResponseDataBaseModel, { type: kindNumbers[kind], id, priceId }),
  wear: (kind: DecorationKind, id: string | undefined) => keyboard.wear(id, kindNumbers[kind]),
  // The same request as `wear`, told apart by the 0 at the end. Note that the keyboard's api takes
  // the id before the kind.
  takeOff: (kind: DecorationKind, id: string | undefined) => keyboard.wear(id, kindNumbers[kind], 0),
};
