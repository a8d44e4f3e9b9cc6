/*
 * Checks how a `ParagraphSheet` joins what the reader does with answers that come late, and what
 * the app is told. The requests and the channels to the app are replaced, while the stores behind
 * the sheet are real. Promises resolved by hand decide whether an act or an answer comes first.
 * Each test uses its own paragraph, because the stores are shared.
 */
import { expect, test, vi } from "vitest";
import { countPublished } from "#components/comment/paragraph_counts.ts";
import { hibridge, nativeBridge } from "#core/channels/channels.ts";
import { forgetReader, forgetWithReader } from "#core/user/reader.ts";
import { api } from "#pages/book_comment/services/api.ts";
import { ParagraphSheet } from "./paragraph_sheet.ts";

vi.spyOn(nativeBridge.appChannel, "ask").mockResolvedValue(false as never);
const send = vi.spyOn(api, "likeEmotion").mockResolvedValue({} as never);
/**
 * Both ways of telling the app write here, so their order can be compared. Later tests empty it
 * before the part they look at.
 */
const told: string[] = [];
vi.spyOn(hibridge, "invoke").mockImplementation((async (path: string) => void told.push(path)) as never);
vi.spyOn(hibridge, "sendEvent").mockImplementation(((event: string) => void told.push(event)) as never);

test("what the reader does before the counts are there is added to them, and the app hears of it in the end", async () => {
  const place = { bookId: "1", chapterId: "2", paragraphId: "3", paragraphContent: "夜", isVipChapter: "0", isHot: 0 };
  // Moods 1 and 2 have 4 and 7 votes, and one of those 7 is the reader's.
  const moods = [4, 7, 0, 0, 0, 0].map((emotionCnt, i) => ({
    emotionId: `${i + 1}`,
    emotionCnt,
    isLike: i === 1 ? 1 : 0,
  }));
  let answer = () => {};
  // The function given to a promise runs at once, so `answer` is the real one before anybody calls
  // it.
  const answered = new Promise<void>((done) => {
    answer = done;
  });
  vi.spyOn(api, "getEmotionList").mockImplementation((async () => {
    await answered;
    return { data: { emotionList: moods, commentCnt: 9 } };
  }) as never);
  const sheet = new ParagraphSheet(place);
  const loading = sheet.load();
  // Asking again while the first request is under way must not cause another; one call is expected
  // below.
  void sheet.load();
  sheet.mood.toggle(1);
  answer();
  await loading;
  expect(api.getEmotionList).toHaveBeenCalledTimes(1);
  // The mood chosen during loading moves the reader's vote from 2 to 1: 4 + 1 = 5 and 7 - 1 = 6.
  expect(sheet.counts).toEqual([9, 5, 6, 0, 0, 0, 0]);

  let publish = (_: boolean) => {};
  // A comment whose publishing is still open: `end` has to wait for it before the app reloads its
  // summaries.
  countPublished(place, new Promise((done) => (publish = done)));
  sheet.startReading();
  const end = sheet.end();
  // After `end` this must do nothing, so a single start and a single pause are expected.
  sheet.startReading();
  // Real time passes here to give a premature reload the chance to show up in `told`.
  await new Promise((done) => setTimeout(done, 10));
  expect(told).toEqual(["/reader/startReadParagraph", "/reader/pauseReadParagraph"]);
  publish(true);
  await end;
  expect([sheet.counts[0], told.at(-1)]).toEqual([10, "reloadSummaries"]);
});

test("a mood outlasts the counts that were asked for before it, and is nobody else's", async () => {
  const place = { bookId: "1", chapterId: "2", paragraphId: "4", paragraphContent: "灯", isVipChapter: "0", isHot: 0 };
  const sheet = new ParagraphSheet(place);
  // Does what the screen does for a mounted sheet. It is undone at the end, so that the sheet
  // doesn't follow later changes of reader.
  const unfollow = forgetWithReader(sheet.forgetReader);
  const emotionList = Array.from({ length: 6 }, (_, i) => ({ emotionId: `${i + 1}`, emotionCnt: 0, isLike: 0 }));
  let answer = () => {};
  const answered = new Promise<void>((done) => (answer = done));
  vi.spyOn(api, "getEmotionList").mockImplementation((async () => {
    await answered;
    return { data: { emotionList, commentCnt: 0 } };
  }) as never);
  const loading = sheet.load();
  sheet.mood.toggle(2);
  // The mood is accepted before the older answer arrives, which still says that nobody chose it.
  // The sheet must keep 2 and count 0 + 1.
  await sheet.mood.send();
  answer();
  await loading;
  expect([sheet.mood.chosen, sheet.mood.isUnsent, sheet.counts[2]]).toEqual([2, false, 1]);

  // Forgets the calls so far but keeps the successful answer; the next line makes just one request
  // fail.
  send.mockClear();
  send.mockRejectedValueOnce(new Error("the sender has left"));
  sheet.mood.toggle(2);
  const sent = sheet.mood.send();
  sheet.mood.toggle(3);
  const next = sheet.mood.send();
  // Lets the first request begin before the reader goes. Otherwise it too would find its sender
  // gone, and no call would be counted.
  await Promise.resolve();
  forgetReader();
  await Promise.all([sent, next]);
  // The failed request must not bring mood 2 back for the next reader, and the waiting one for
  // mood 3 is never made.
  expect([sheet.mood.chosen, sheet.mood.isUnsent, send.mock.calls.length]).toEqual([0, false, 1]);
  unfollow();
});

test("what is written before the counts are there is in them, and the app hears of it", async () => {
  const place = { bookId: "1", chapterId: "2", paragraphId: "5", paragraphContent: "雪", isVipChapter: "0", isHot: 0 };
  // Keeps one resolver per request, in the order asked, so that they can be answered in another
  // order.
  const answers: ((commentCnt: number) => void)[] = [];
  const ask = () =>
    new Promise((done) => answers.push((commentCnt) => done({ data: { emotionList: [], commentCnt } })));
  vi.spyOn(api, "getEmotionList").mockImplementation(ask as never);
  const sheet = new ParagraphSheet(place);
  void sheet.load();
  const written = sheet.countWritten(Promise.resolve(true));
  // Writing asks for the counts again, although the first request is still open.
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The later request is answered first, with the new comment in its 34; the 33 that arrives
  // afterwards is out of date and must not replace it.
  answers[1]!(34);
  answers[0]!(33);
  await written;
  told.length = 0;
  await sheet.end();
  expect([sheet.counts[0], told.at(-1)]).toEqual([34, "reloadSummaries"]);
});

test("a mood that is still on its way shows in the paragraph's next sheet, and the app hears of it", async () => {
  const place = { bookId: "1", chapterId: "2", paragraphId: "6", paragraphContent: "雨", isVipChapter: "0", isHot: 0 };
  const emotionList = Array.from({ length: 6 }, (_, i) => ({ emotionId: `${i + 1}`, emotionCnt: 0, isLike: 0 }));
  vi.spyOn(api, "getEmotionList").mockResolvedValue({ data: { emotionList, commentCnt: 0 } } as never);
  const sheet = new ParagraphSheet(place);
  await sheet.load();
  let take = () => {};
  // This request stays open until `take` is called, which keeps the choice unsent while the next
  // sheet opens.
  send.mockReturnValueOnce(new Promise((done) => (take = () => done({} as never))));
  sheet.mood.toggle(2);
  told.length = 0;
  // Not awaited yet, since it can't finish before the request does.
  const end = sheet.end();

  const next = new ParagraphSheet(place);
  await next.load();
  take();
  await end;
  // The answer for the new sheet knows of no mood, yet it shows 2 with a count of 1. Once the old
  // sheet's request succeeds, the choice counts as sent here as well.
  expect([next.mood.chosen, next.mood.isUnsent, next.counts[2], told.at(-1)]).toEqual([2, false, 1, "reloadSummaries"]);
});
