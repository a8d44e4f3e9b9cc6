import { hibridge } from "#core/channels/channels.ts";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { defaultOnError, toastMessage } from "#core/http/on_error.ts";
import { InputSheetController } from "#core/modal/input_sheet_controller.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { model, one, text } from "#core/model/decode.ts";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { PATIENTLY } from "#wire/port_link.ts";
import { api, type Profile } from "../services/profile_api.ts";

/** Tells why it was not taken. `wordless`: where the service refuses it and gives no reason. */
function tellWhyNot(error: unknown, wordless: string) {
  const cause = error instanceof HttpError ? error.cause : error;
  if (cause instanceof UnexpectCodeError) toastMessage(cause, wordless);
  else defaultOnError(error);
}

class Picked extends model({ path: text }) {}

/** What the reader has chosen and cut in their album. Nothing when they have chosen nothing, or the app cannot show it. */
async function pickPicture() {
  try {
    const picked = await hibridge.ask("/pick/image/crop", one(Picked), { maxCount: "1", needClip: "true" }, PATIENTLY);
    if (!picked?.path) return;
    const answer = await fetch(picked.path);
    if (!answer.ok) throw new Error(`the picture's address answers ${answer.status}`);
    return await answer.blob();
  } catch (error) {
    ZqLogger.error(`no picture: ${error}`);
    Toast.show("选择图片失败，请稍后再试");
  }
}

/**
 * Has the reader choose a new picture, which somebody will look at first. `onTried` hears after each try: the service may have
 * taken also one whose answer is lost.
 */
export async function changePicture(context: PageContext, profile: Profile | undefined, onTried: () => void) {
  if (profile?.headImageUnAudited) return Toast.show("小主，你的头像正在审核哦");
  const choose = async (sheet: PageContext) => {
    const reader = presentReader();
    const picture = await pickPicture();
    if (!picture || sheet.isGone || hasLeft(reader)) return;
    try {
      await Loading.during(sheet, api.uploadHeadImg(picture));
      Toast.show("头像进入审核啦");
      sheet.close();
    } catch (error) {
      tellWhyNot(error, "选择图片失败，请稍后再试");
    } finally {
      onTried();
    }
  };
  const taps = new OneAtATime();
  const onTap = (sheet: PageContext) => void taps.run(() => choose(sheet));
  const row = { text: "从相册选择照片", color: "var(--primary1)", onTap };
  await Modal.actionSheet(context, [row]);
}

/** Nobody calls themselves as the service calls those without a name. */
const RESERVED = "墨柚书友";

/** Has the reader write a new name, for which they have one try in a while. `onTried` as above. */
export const changeName = (context: PageContext, onTried: () => void) =>
  Modal.inputSheet(
    context,
    new InputSheetController({
      title: "修改昵称",
      placeholder: "请输入2~12个汉字、数字或字母",
      ...{ minLength: 2, maxLength: 12, topOffset: 167, isOneLine: true },
      tip: "90天内可修改一次",
      async onSubmit(name) {
        if (name.startsWith(RESERVED)) {
          Toast.show("小主，昵称不能以“墨柚书友”开头，换一个吧！");
          return false;
        }
        try {
          await Loading.during(context, api.updateNickName(name));
        } catch (error) {
          tellWhyNot(error, "修改昵称失败，请稍后再试");
          return false;
        } finally {
          onTried();
        }
        Toast.show("昵称修改成功");
      },
    }),
  );
