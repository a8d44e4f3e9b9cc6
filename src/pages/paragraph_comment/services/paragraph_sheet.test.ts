import { expect, test, vi } from "vitest";
import { countPublished } from "#components/comment/paragraph_counts.ts";
import { hibridge, nativeBridge } from "#core/channels/channels.ts";
import { api } from "#pages/book_comment/services/api.ts";
import { ParagraphSheet } from "./paragraph_sheet.ts";

vi.spyOn(nativeBridge.appChannel, "ask").mockResolvedValue(false as never);
vi.spyOn(api, "likeEmotion").mockResolvedValue({} as never);
const told: string[] = [];
vi.spyOn(hibridge, "invoke").mockImplementation((async (path: string) => void told.push(path)) as never);
vi.spyOn(hibridge, "sendEvent").mockImplementation(((event: string) => void told.push(event)) as never);

test("what the reader does before the counts are there is added to them, and the app hears of it in the end", async () => {
  const place = { bookId: "1", chapterId: "2", paragraphId: "3", paragraphContent: "夜", isVipChapter: "0", isHot: 0 };
  const moods = [4, 7, 0, 0, 0, 0].map((emotionCnt, i) => ({
    emotionId: `${i + 1}`,
    emotionCnt,
    isLike: i === 1 ? 1 : 0,
  }));
  let answer = () => {};
  const answered = new Promise<void>((done) => {
    answer = done;
  });
  vi.spyOn(api, "getEmotionList").mockImplementation((async () => {
    await answered;
    return { data: { emotionList: moods, commentCnt: 9 } };
  }) as never);
  const sheet = new ParagraphSheet(place);
  const loading = sheet.load();
  void sheet.load();
  sheet.mood.toggle(1);
  answer();
  await loading;
  expect(api.getEmotionList).toHaveBeenCalledTimes(1);
  expect(sheet.counts).toEqual([9, 5, 6, 0, 0, 0, 0]);

  let publish = (_: boolean) => {};
  countPublished(place, new Promise((done) => (publish = done)));
  sheet.startReading();
  const end = sheet.end();
  sheet.startReading();
  await new Promise((done) => setTimeout(done, 10));
  expect(told).toEqual(["/reader/startReadParagraph", "/reader/pauseReadParagraph"]);
  publish(true);
  await end;
  expect([sheet.counts[0], told.at(-1)]).toEqual([10, "reloadSummaries"]);
});
