import { nativeBridge } from "#core/channels/channels.ts";
import { list, model, text } from "#core/model/decode.ts";

/** A picture that the app has uploaded: its address, and the file on the phone that it came from. */
class PickedImage extends model({ cosUrl: text.required, fileUrl: text.required }) {}

class PickedImages extends model({ data: list(PickedImage).required }) {}

/** Lets the reader choose so many pictures at most; the app uploads them. */
export async function pickImage(maxNum: number) {
  const answer = await nativeBridge.appChannel.ask("community.upload.images", text.required, { maxNum });
  return PickedImages.fromJson(JSON.parse(answer)).data;
}
