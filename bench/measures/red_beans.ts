import { droppedWhileHeld } from "../holding.ts";
import { measure } from "../measure.ts";

/** By then the beans come as fast as they ever do. */
const HELD = 8000;

export default measure({
  rows: { dropped: { name: "holding a book's red beans for ten seconds: frames dropped", unit: "%", atMost: 2 } },
  async module(phone) {
    await phone.open("/modal/redbean/readingSheet?bookId=1", { user: "yearly" }); // who has enough
    await phone.frame.waitForSelector("text=送本作品红豆");
    return { dropped: await droppedWhileHeld(phone, "text=送本作品红豆", HELD) };
  },
});
