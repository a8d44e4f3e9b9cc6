import { expect as now } from "vitest";

const { any, arrayContaining, not, stringContaining, stringMatching } = now;

/**
 * Waits until what a function gives is as expected: `await expect(() => phone.pages()).toHaveLength(2)`. `expect.now` looks
 * once, at what the test has in hand already, or at what must not have happened until now.
 */
export const expect = Object.assign(now.poll, { now, any, arrayContaining, not, stringContaining, stringMatching });
