/*
 * Takes the badge store through one visit to the tab, with `fetchData` mocked.
 */
import { expect, test, vi } from "vitest";
import { welfareBadgeServices as badge } from "./welfare_badge_services.ts";

const answer = vi.hoisted(() => vi.fn());
vi.mock("#core/http/http.ts", () => ({ fetchData: answer }));

test("after the reader has seen the tab its mark comes back only once a new answer knows of a prize", async () => {
  answer.mockResolvedValue({ hasNewPrize: true });
  const end = badge.poll.start();
  await vi.waitFor(() => expect(badge.isShown).toBe(true));
  badge.hide();
  // Set before `show`, which has the poll ask again: a good answer there could bring the mark back
  // before it is checked.
  answer.mockRejectedValue(new Error("There is no network."));
  badge.show();
  await expect(badge.load()).rejects.toThrow();
  expect(badge.isShown).toBe(false);
  answer.mockResolvedValue({ hasNewPrize: true });
  await badge.load();
  expect(badge.isShown).toBe(true);
  end();
});
