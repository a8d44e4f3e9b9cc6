import { defineConfig } from "vitest/config";

/** Browser tests through the built bundle. */
export default defineConfig({
  test: {
    include: ["journeys/**/*.test.ts"],
    globalSetup: "journeys/setup.mjs",
    testTimeout: 20_000,
    expect: { poll: { timeout: 5000 } },
    maxWorkers: "50%", // each has a browser beside it
  },
});
