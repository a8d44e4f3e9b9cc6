import { setMaxListeners } from "node:events";
import { runInAction } from "mobx";
import { vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { SafeStorage } from "#core/storage/safe_storage.ts";
import { Storage } from "#core/storage/storage.ts";
import { forgetReader, watchReader } from "#core/user/reader.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { CallError, PATIENTLY, SilenceError } from "#wire/port_link.ts";
import { Dice } from "./dice.ts";
import { connectLateHost } from "./late_link.ts";
import { Phone } from "./phone.ts";
import { GUEST, World } from "./world.ts";

/** What a test says of its feature. */
interface Play {
  /** What readers do on `world.page`, by name. One that fails because of the app or the service is fine. */
  moves: Record<string, () => unknown>;
  /** Builds anew what holds the feature's state: now and then the phone starts the module anew. */
  restart?: () => unknown;
  /** What must hold once everything has been answered, and all works again. */
  end?: () => unknown;
}

const CAUSED = [HttpError, HiBridgeResult, CallError, SilenceError, DOMException];

/** So long `Storage` waits for a phone that opens it late, in milliseconds. */
const PATIENCE = 10_000;

/** As long as what is under way can take. */
const LONG = 180_000;

/**
 * Plays a feature in random orders: taps, log-ins and log-outs, pages that close, answers that are late, lost, refused or
 * doubled, an app that is slow or silent. The module's stores, client and channels are the real ones:
 *
 *     await playOrders((world) => {
 *       world.answer("/api/v1/gift", ({ reader, data }) => world.books.do(reader, data.to));
 *       return { moves: { tap: () => { world.books.want(world.reader, "lin"); void give("lin"); } } };
 *     });
 *
 * After each order the books are checked. A failure tells what has happened, `ORDER=17` plays that order alone, `ORDER=201-5000` many more.
 * Real pages are tapped by `tapPages`.
 */
export async function playOrders(begin: (world: World, phone: Phone) => Play, { orders = 200, steps = 30 } = {}) {
  vi.useFakeTimers();
  const { signal } = new AbortController();
  if (!("document" in globalThis)) setMaxListeners(0, signal, PATIENTLY); // a page's own signals warn of nothing
  vi.spyOn(AbortSignal, "timeout").mockReturnValue(signal); // these calls end with the link's own patience
  let phone: Phone | undefined;
  const { app, forgetCalls } = connectLateHost(
    { delay: () => phone?.delayToApp ?? 0, times: () => 1 },
    { delay: () => phone?.delay ?? 0, times: () => phone?.times ?? 1 },
  );
  watchReader();
  openStorageLate(() => phone?.world.storageOpens ?? 0);
  const play = async (seed: number, of = begin, taps = steps) => {
    vi.setSystemTime(0);
    const world = new World(new Dice(seed), seed % 5 === 0);
    phone = new Phone(world, app);
    try {
      const { restart, ...rest } = of(world, phone);
      const startAnew = () => {
        forgetCalls();
        runInAction(() => lifecycle.set("resumed")); // as it begins, also under the app's cashier
        phone!.openPage();
        forgetReader();
        restart?.();
      };
      await playOne(phone, restart ? { ...rest, startAnew } : rest, taps);
    } catch (error) {
      const story = world.story.join("\n");
      throw new Error(`ORDER=${seed} has failed: ${error}\n\n${story}`, { cause: error });
    }
  };
  const rest = (...given: Parameters<typeof begin>) => {
    begin(...given);
    return { moves: {} };
  };
  await play(0, rest, 0); // what the module says once when it starts would change the first order
  const [first = 1, last = first] = process.env.ORDER?.split("-").map(Number) ?? [1, orders];
  for (let seed = first; seed <= last; seed++) await play(seed);
}

const { getItem } = Storage;
const { getItems } = SafeStorage;

/** Until then nobody knows what the phone has kept. */
function openStorageLate(opens: () => number) {
  const hold =
    <Args extends unknown[], Answer>(read: (...args: Args) => Promise<Answer>) =>
    async (...args: Args) => {
      if (Date.now() < opens()) await wait(Math.min(PATIENCE, opens() - Date.now()));
      if (Date.now() < opens()) throw new DOMException("The phone's storage is silent.", "TimeoutError");
      return read(...args);
    };
  vi.spyOn(Storage, "getItem").mockImplementation(hold(getItem) as typeof Storage.getItem);
  vi.spyOn(SafeStorage, "getItems").mockImplementation(hold(getItems) as typeof SafeStorage.getItems);
}

async function playOne(phone: Phone, { moves, end, startAnew }: Play & { startAnew?: () => void }, steps: number) {
  const { world } = phone;
  const { dice } = world;
  const judge = (error: unknown) => {
    const isExpected = !world.isCalm && CAUSED.some((kind) => error instanceof kind);
    if (!isExpected) world.faults.push(error);
  };
  const run = (act: () => unknown) => new Promise((done) => done(act())).catch(judge);
  process.on("unhandledRejection", judge);
  try {
    void run(() => phone.change(world.isCalm ? world.readers[0]! : dice.one([GUEST, ...world.readers])));
    for (let step = 0; step < steps; ) {
      await vi.advanceTimersByTimeAsync(dice.below(dice.below(10) ? 900 : 9000));
      if (!world.isCalm && !dice.below(5)) void run(() => phone.disturb());
      if (!world.isCalm && startAnew && !dice.below(20)) {
        world.tell("the module is started anew");
        startAnew();
        world.storageOpens = Date.now() + dice.one([0, 0, 5000, 15_000]);
      }
      if (world.covers) continue; // nobody can tap
      step++;
      const name = dice.one(Object.keys(moves));
      world.tell(name);
      void run(moves[name]!);
    }
    world.isOver = true;
    await vi.advanceTimersByTimeAsync(LONG);
    void world.showAppScreen(() => world.wait()); // by the return from it the module knows that nobody is at the cashier
    await vi.advanceTimersByTimeAsync(LONG);
    const ended = run(() => end?.());
    await vi.advanceTimersByTimeAsync(2 * LONG);
    await ended;
  } finally {
    process.off("unhandledRejection", judge);
  }
  if (world.faults.length) throw world.faults[0];
  world.books.check(world.isCalm);
}
