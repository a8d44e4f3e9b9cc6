import { expect, test, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { api } from "../services/api.ts";
import { ReadDuration } from "./read_duration.ts";

const host = connectTestHost();
host.handle("zq_data", () => "7");
host.handle("app.channel", () => true);

test("until the service answers, readers see the reading time that the phone has kept", async () => {
  await Storage.setItem("bookshelfReadDurationData", JSON.stringify({ userId: "7", data: { totalMins: 46 } }));
  vi.spyOn(api, "readDurationBookShortage").mockReturnValue(new Promise(() => {}));
  const duration = new ReadDuration();
  void duration.load();
  await vi.waitFor(() => expect(duration.isLoggedIn).toBe(true)); // this is often known first
  duration.start();
  await vi.waitFor(() => expect(duration.minutes).toBe(46));
});
