/*
 * Takes one navigator through a run of steps and compares a number after each, so every step
 * builds on the state that the ones before it left.
 */
import { expect, test, vi } from "vitest";
import { Navigator } from "./navigator.ts";

// `push` reads `document.activeElement` through `keepFocus`; null leaves it nothing to blur.
vi.stubGlobal("document", { activeElement: null });

test("a dialog takes what it covers out of reach when it stands, a page at once, and what is on top never is", () => {
  const navigator = new Navigator();
  const open = (look: "push" | "dialog") => void navigator.push({ look, content: null });
  const steps: [step: () => void, reachFrom: number][] = [
    [() => open("push"), 0],
    [() => navigator.settle(), 0],
    [() => open("dialog"), 0],
    [() => navigator.settle(), 1],
    [() => open("dialog"), 1],
    [() => navigator.settle(), 2],
    [() => navigator.pop(), 1],
    [() => open("push"), 2],
    [() => navigator.pop(), 1],
    [() => navigator.pop(), 0],
  ];
  for (const [step, reachFrom] of steps) {
    step();
    // The step's source text is the message, to show which call failed.
    expect(navigator.reachFrom, String(step)).toBe(reachFrom);
  }
});
