/*
 * Runs `takeDailyTurn` through six sights on three days, against an IndexedDB held in memory.
 */
import "fake-indexeddb/auto";
import { expect, it, vi } from "vitest";
import { takeDailyTurn } from "./daily_turn.ts";

it("moves the entrance at the second sight of each day", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  const turns: boolean[] = [];
  for (const date of ["2026-03-05", "2026-03-05", "2026-03-05", "2026-03-06", "2026-03-07", "2026-03-07"]) {
    vi.setSystemTime(`${date}T12:00`);
    turns.push(await takeDailyTurn());
  }
  // The single sight on the 6th leaves the count at 1, so the first on the 7th already moves.
  expect(turns).toEqual([false, true, false, false, true, false]);
});
