/*
 * Shares a book list through the app. A missing or blocked list ends in a toast before the app is
 * asked for anything; otherwise the app's cover host and version go into the cover addresses, and
 * these go with the texts and links into one share request.
 */
import { coverPath } from "#components/book_cover/cover_address.ts";
import { hibridge } from "#core/channels/channels.ts";
import { IMAGE_CLOUD, MOBILE_SITE, WEB_SITE } from "#core/http/addresses.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { int, model, one, text } from "#core/model/decode.ts";
import type { BookListInfo } from "./models.ts";

class ShareAnswer extends model({ status: int }) {}
const SHARED = 1;

/** 7.9.12 as a number that grows with each version: 70912. */
export function versionNumber(version: string) {
  const parts = version.split(".").map((part) => {
    // Number("") is 0, so without this check 7..1 would pass as 7.0.1.
    if (!/^\d+$/.test(part)) throw new TypeError(`no version: ${version}`);
    return Number(part);
  });
  // Each step makes room for two digits: 7.10.0 gives 71000, above 70912. The order holds while
  // the parts after the first stay below 100 and versions have equally many parts.
  return parts.reduce((sum, part) => sum * 100 + part, 0);
}

/** Lets the app share a list wherever the reader likes. */
export async function shareBookList(info?: BookListInfo) {
  if (!info?.id) return Toast.show("出错了，请稍后重试");
  if ((info.blockFlag ?? 0) > 0) return Toast.show("书单已被封禁，不可分享");
  const { id, bookListName = "", recommendation: desc = "", coverBookIdList = [] } = info;
  const host = await hibridge.ask("/app/baseUrl/cover", text.required);
  const version = versionNumber(await hibridge.ask("/app/version", text.required));
  const covers = coverBookIdList.map((bookId) => `${host}${coverPath(bookId)}?imageView2/format/webp/${version}`);
  try {
    const { status } = await hibridge.ask("/share/booklist", one(ShareAnswer).required, {
      url: `${WEB_SITE}/booklist/${id}`,
      id,
      title: `给你安利《${bookListName}》`,
      desc,
      coverBookIdList: covers.join(),
      imageUrl: `https://${IMAGE_CLOUD}/static/booklist/bookList.png`,
      redirect: `${MOBILE_SITE}/booklist/info/${id}`,
    });
    if (status === SHARED) Toast.show("分享成功");
  } catch (error) {
    defaultOnError(error);
  }
}
