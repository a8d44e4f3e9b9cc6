/*
 * Plays presses on `MoodPress` in fake time, with a real `MoodChoice` and the real store of counts
 * behind it; the request is replaced. `open` prepares a paragraph with 4 and 7 votes for moods 1
 * and 2, `seen` collects the effects in order, and `counts` gives the choice followed by both
 * counts.
 */
import { expect, test, vi } from "vitest";
import { paragraphcommentCntStore } from "#components/comment/paragraph_counts.ts";
import { HttpError, type HttpRequest } from "#core/http/client.ts";
import { Toast } from "#core/modal/toast.tsx";
import { api } from "#pages/book_comment/services/api.ts";
import { MoodChoice } from "./mood_choice.ts";
import { MoodPress } from "./mood_press.ts";

/**
 * The store outlives each test, so every `open` takes a paragraph of its own.
 */
let count = 0;

/**
 * -1 is no mood, so by default nothing is chosen.
 */
function open(selfLikeId = -1) {
  vi.useFakeTimers();
  const place = { bookId: "1", chapterId: "2", paragraphId: `p${count++}`, paragraphContent: "夜" };
  const key = `12${place.paragraphId}`;
  // Must come before the `MoodChoice` is made, which takes the stored mood as the one the service
  // knows.
  paragraphcommentCntStore.update(key, { emotion1Cnt: 4, emotion2Cnt: 7, selfLikeId });
  const sent = vi
    .spyOn(api, "likeEmotion")
    .mockReset()
    .mockResolvedValue({} as never);
  const choice = new MoodChoice(place);
  const seen: string[] = [];
  const press = new MoodPress(choice, {
    onChosen: (mood) => seen.push(`+1 ${mood}`),
    rain: (shower, mood) => seen.push(`${shower} ${mood}`),
  });
  // No time passes after the release, so the next press starts exactly `time` after this one did.
  const hold = (mood: 1 | 2, time: number) => {
    press.start(mood, { x: 0, y: 0 });
    vi.advanceTimersByTime(time);
    press.end(mood, { x: 0, y: 0 });
  };
  return {
    place,
    choice,
    press,
    seen,
    sent,
    hold,
    counts: () => [choice.chosen, choice.countOf(1), choice.countOf(2)],
  };
}

test("taps choose a mood, change it and take it back; a quick second one is for fun", () => {
  const { hold, seen, counts } = open();
  // One millisecond short of a long press, so the release chooses.
  hold(1, 299);
  expect(counts()).toEqual([1, 5, 7]);
  // Starts 299 ms after the last press on the same mood, under the 700 that make it a repeat:
  // pictures fly and the mood stays.
  hold(1, 100);
  expect(seen.splice(0)).toEqual(["+1 1", "tap 1", "firstSurprise 1"]);
  hold(2, 100);
  expect(counts()).toEqual([2, 4, 8]);
  // The next press starts 800 ms after the last, so it is a plain tap and takes the mood back,
  // without an effect.
  vi.advanceTimersByTime(700);
  hold(2, 100);
  expect(counts()).toEqual([0, 4, 7]);
  expect(seen).toEqual(["+1 2", "tap 2"]);
});

test("a mood of the service that is none of the six counts as none", () => expect(open(7).counts()).toEqual([0, 4, 7]));

test("whoever keeps pressing sees more and more, and keeps the mood", () => {
  const { hold, press, seen, counts } = open();
  // Rain every 300 ms from 300 on falls 5 times before 2000, then 6 times before 4000, then every
  // 500 ms at 4500 and 5000.
  hold(1, 5000);
  vi.advanceTimersByTime(5000);
  const times = (kind: string) => seen.filter((effect) => effect.startsWith(kind)).length;
  expect([times("+1"), times("longPress"), times("firstSurprise"), times("secondSurprise")]).toEqual([1, 5, 6, 2]);
  // A long press on the chosen mood neither chooses again nor takes it back on release.
  hold(1, 400);
  expect(counts()).toEqual([1, 5, 7]);

  press.start(2, { x: 0, y: 0 });
  press.cancel();
  vi.advanceTimersByTime(5000);
  expect(counts()).toEqual([1, 5, 7]);
});

test("the service hears of a change once, and of none where it ends as it began", async () => {
  const { place, hold, choice, sent } = open(1);
  hold(2, 300);
  hold(1, 300);
  await choice.send();
  expect(sent).not.toHaveBeenCalled();
  expect(choice.isNew).toBe(true);
  vi.advanceTimersByTime(1000);
  hold(1, 100);
  // The second call waits for the first and then finds nothing left to tell.
  await Promise.all([choice.send(), choice.send()]);
  // Taking back names the mood that the service knew, 1, with 0 as the last argument.
  expect(sent.mock.calls).toEqual([[place, 1, "夜", 0]]);
});

test("a refusal takes the choice back, unless the reader has chosen anew", async () => {
  const { hold, choice, sent, counts } = open(1);
  vi.spyOn(Toast, "show").mockImplementation(() => {});
  const refuse = () => sent.mockRejectedValueOnce(new HttpError({} as HttpRequest, new Error("refused")));
  refuse();
  hold(2, 300);
  await choice.send();
  // The refused change from 1 to 2 is undone in both counts, and as no choice was ever accepted,
  // `isNew` is false again.
  expect([...counts(), choice.isNew]).toEqual([1, 4, 7, false]);

  refuse();
  hold(2, 300);
  const sending = choice.send();
  // A second later the same mood is tapped off, while `send` still holds mood 2. Its refusal finds
  // another choice and leaves it, so mood 1 keeps the 3 it fell to.
  vi.advanceTimersByTime(1000);
  hold(2, 100);
  await sending;
  expect(counts()).toEqual([0, 3, 7]);
});
