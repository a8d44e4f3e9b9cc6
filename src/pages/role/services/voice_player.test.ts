import { beforeEach, expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { connectTestHost } from "#platform/test_host.ts";
import { VoiceClip } from "./models.ts";
import { voicePlayer } from "./voice_player.ts";

/**
 * Not emptied between tests: the exact list of plays in the first test holds because nothing was
 * played before it.
 */
const asked: string[] = [];
/** What the app has yet to answer, in its order. */
const answers: ((code: number) => void)[] = [];
const host = connectTestHost();
// A stop is answered at once with 0; a play waits in `answers` for its code.
host.handle("com.kostra.hibridge", (_method, { url }) => {
  asked.push(url);
  if (!url.includes("/play")) return { code: 0 };
  return new Promise((resolve) => answers.push((code) => resolve({ code })));
});
const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});

const clip = VoiceClip.fromJson({ voiceId: "7", voiceUrl: "http://a/夜 100%.mp3?x=1&y=#2" });
/**
 * Has neither id nor address, so it is asked for as voice 0 with an empty url.
 */
const other = VoiceClip.fromJson({});
const statuses = () => [clip, other].map((clip) => voicePlayer.statusOf(clip));
/**
 * Waits until a play has reached the host, settles the oldest one, then gives the player 20 ms to
 * act on it. Code 0 is success, -1 makes the play fail.
 */
const answer = async (code = 0) => {
  await vi.waitUntil(() => answers.length);
  answers.shift()!(code);
  await new Promise((done) => setTimeout(done, 20));
};
const tellStopped = () => host.call("com.kostra.hibridge", "invoke", { url: "/_event/RoleVoiceStopEvent" });

beforeEach(() => {
  voicePlayer.stop();
  toast.mockClear();
});

test("plays a clip, and another one in its place", async () => {
  void voicePlayer.toggle(clip);
  expect(statuses()).toEqual(["loading", "normal"]);
  await answer();
  await vi.waitFor(() => expect(statuses()).toEqual(["playing", "normal"]));
  void voicePlayer.toggle(other);
  // `other` is still loading here, so the event must leave its status alone.
  await tellStopped(); // the former one, before the app answers
  await answer();
  await vi.waitFor(() => expect(statuses()).toEqual(["normal", "playing"]));
  expect(asked.filter((url) => url.includes("play"))).toEqual([
    "/role/voice/7/play?url=http://a/%E5%A4%9C%20100%25.mp3?x=1&y=#2",
    "/role/voice/0/play?url=",
  ]);
  await tellStopped();
  expect(statuses()).toEqual(["normal", "normal"]);
});

test("an answer to a tap that was taken back changes nothing", async () => {
  void voicePlayer.toggle(clip);
  // The second tap finds the clip loading and stops it, so the late success no longer belongs to
  // the current tap.
  void voicePlayer.toggle(clip);
  await answer();
  expect([statuses()[0], asked.at(-1)]).toEqual(["normal", "/role/voice/stop"]);
  void voicePlayer.toggle(clip);
  await answer(-1);
  await vi.waitFor(() => expect(toast).toHaveBeenCalledExactlyOnceWith("播放失败，再试试吧"));
  expect(statuses()[0]).toBe("normal");
});

test("a clip that the next one breaks off has not failed", async () => {
  void voicePlayer.toggle(clip);
  void voicePlayer.toggle(other);
  // Settles the first clip's play, since answers are released in the order of asking.
  await answer(-1);
  await answer();
  await vi.waitFor(() => expect(statuses()).toEqual(["normal", "playing"]));
  expect(toast).not.toHaveBeenCalled();
});
