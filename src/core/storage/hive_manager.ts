import { largeBox, openBox } from "#platform/box_store.ts";

/**
 * The key-value stores ("boxes") in which features keep things on the device. Each is opened at its first use and stays
 * open. On a phone whose storage does not open they live in memory.
 */
export const HiveManager = {
  get appBox() {
    return openBox("app");
  },
  /** The box "app" for what readers have written: it waits for a slow phone, and fails while nobody knows what that holds. */
  get draftBox() {
    return openBox("app").then(async (box) => {
      await box.ready();
      if (!box.isRead) await box.sync();
      return box;
    });
  },
  get debugBox() {
    return openBox("debug");
  },
  /** The reader's choices "recommend" and "advertisement", both true until they say no. */
  get individualizationBox() {
    return openBox("individualizationBox");
  },
  /** How often the guide of each welfare task was shown, by the task's id. */
  get taskGuideBox() {
    return openBox("taskGuideBox");
  },
  /** The post count of each tag when the reader last opened it, by the tag's id. */
  get tagPostCountBox() {
    return openBox("tagPostCountBox");
  },
  /** The first chapters that were leafed through last, by their book's id: some 20 KB each. */
  firstChapters: largeBox("recommend_quick_read_content", 200),
  /** What readers were recommended, each under their id. */
  get recommendBox() {
    return openBox("book_store_recommend");
  },
  box: openBox,
};
