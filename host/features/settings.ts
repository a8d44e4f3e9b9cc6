/*
 * Answers the settings with what phone and app keep: cache sizes, permissions and the books bought
 * chapter by chapter. These live in variables of the module, so a change shows in later answers
 * and is gone after a reload. The phone's settings screen flips the same permissions that the
 * permission paths read.
 */
import type { SubscribedBook } from "../../wire/features/settings.ts";
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/**
 * The clear path builds the field's name from its parameter: type `chapter` sets `chapterCache` to
 * 0, so the names must keep the ending `Cache`.
 */
const caches = { chapterCache: 48_392_110, otherCache: 13_107_200 };

/** What the phone lets the app use. */
const permissions: Record<string, boolean> = { phone: true, write_external: true, camera: false, audio: false };
/**
 * The calendar has no entry in `permissions`: it counts as off, and its first turn adds it as
 * true.
 */
const NAMES = { phone: "电话", write_external: "存储", camera: "相机", audio: "麦克风", write_calendar: "日历" };

/** The books that each reader has bought chapter by chapter, until they say no. */
const subscriptions = new Map<string, SubscribedBook[]>();

/**
 * Fetches a reader's books on first use and keeps the list, so that cancelled books do not come
 * back with the next call.
 */
async function subscribed({ account }: Host) {
  // Asks whether a list exists, not whether it has books: a reader who has cancelled everything
  // keeps an empty one.
  if (!subscriptions.has(account.id)) {
    const answer = await fetch("/api/v1/bookShortage/list");
    const { data } = await answer.json();
    // At most five books, with invented progress: the first gets 1天前 and chapter 87, the second
    // 2天前 and chapter 118.
    const books = data.bookList
      .slice(0, 5)
      .map(({ bookId, bookName, authorName }: Record<string, string>, i: number) => ({
        bookId,
        bookName,
        authorName,
        lastUpdateTimeStr: `${i + 1}天前`,
        lastChapter: `第${87 + i * 31}章`,
      }));
    // Accounts other than these two start with an empty list, which is stored as well.
    subscriptions.set(account.id, ["10001", "10002"].includes(account.id) ? books : []);
  }
  return subscriptions.get(account.id)!;
}

const turn = (name: string, host: Host) => async () => {
  permissions[name] = !permissions[name];
  await host.close();
};

/** What the app itself keeps, allows and updates, for the settings. */
export default {
  paths: {
    "/cache/currentSize": () => caches,
    "/cache/clear": ({ type }) => {
      caches[`${type}Cache`] = 0;
    },
    "/app/isDebug": () => true,
    "/device/versionCode": () => 813,
    "/app/upgrade": () => null,
    "/preference/selected": () => null,
    "/preference/pass": () => null,
    "/device/systemVersion": (_parameters, host) => (host.settings.platform === "ios" ? "17.6" : "14"),
    "/device/header": (_parameters, host) => `platform=${host.settings.platform};version=8.1.3;model=开发机`,
    "/audio/permission/status": () => permissions.audio!,
    "/audio/permission/request": () => (permissions.audio = true),
    "/notification/checkPermission": () => true,
    "/notification/gotoSettings": (_parameters, host) => void host.open("/phone/settings"),
    "/permission/checkPermission": () => permissions,
    "/permission/goSettings": (_parameters, host) => void host.open("/phone/settings"),
    "/book/subscribe/auto/list": async (_parameters, host) => ({ books: await subscribed(host) }),
    "/book/subscribe/auto/cancel": async ({ bookIdList }, host) => {
      // Makes sure that the list exists before it is filtered. The ids come separated by commas:
      // `3,7` drops books 3 and 7, and ids that are not in the list change nothing.
      const books = await subscribed(host);
      subscriptions.set(
        host.account.id,
        books.filter(({ bookId }) => !bookIdList.split(",").includes(bookId)),
      );
    },
  },
  screens: {
    "/phone/settings": (_parameters, host) => ({
      title: "手机设置",
      text: "墨柚读书可以使用什么。",
      buttons: Object.fromEntries(
        Object.entries(NAMES).map(([name, label]) => [
          `${permissions[name] ? "关闭" : "开启"}${label}`,
          turn(name, host),
        ]),
      ),
    }),
    "/native/debug": () => ({ title: "Native 工具", text: "给工程师用的工具。" }),
  },
} satisfies Feature;
