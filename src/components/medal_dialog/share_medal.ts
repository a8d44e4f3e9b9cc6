import { hibridge } from "#core/channels/channels.ts";
import { WEB_SITE } from "#core/http/addresses.ts";
import { get } from "#core/http/http.ts";
import { Toast } from "#core/modal/toast.tsx";
import { answer, model, one, text } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

export interface Medal {
  badgeName?: string;
  coverUrl?: string;
  tip?: string;
  /** The reader's level of it, from 1; then also when they received it, and the way to the next level in percent. */
  curLv?: number;
  receiveTime?: string;
  precent?: number;
}

const some = text.or("");

/** The reader as the app's sharing names them. */
class ReaderModel extends answer(one(model({ nickName: some, headImage: some })).required) {}

/** Lets the app share a medal in the name of the reader who has seen it. `time`: when they received it. */
export async function shareMedal({ badgeName = "", coverUrl = "" }: Medal, sender: number, time = "") {
  const { nickName, headImage } = (await get("/api/v1/user/update", ReaderModel, {}, { sender })).data;
  try {
    await hibridge.invoke("/share/shareMedal", {
      title: `我已经获得了勋章${badgeName}`,
      desc: "快来和我一起看书吧！",
      url: WEB_SITE,
      time,
      imageUrl: coverUrl,
      medalName: badgeName,
      headImage,
      nickName,
    });
  } catch (error) {
    ZqLogger.error(`sharing a medal: ${error}`);
    Toast.show("分享失败");
  }
}
