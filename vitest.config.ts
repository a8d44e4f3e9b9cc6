import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["{src,wire,host,service}/**/*.test.{ts,tsx}"],
    environment: "node",
    pool: "threads", // a quarter less work than processes
    // On a busy machine a step may come later than a test has allowed for. Whoever plays thousands of orders has the time.
    testTimeout: process.env.ORDER ? 0 : 120_000,
    retry: process.env.CI ? 1 : 0,
    passWithNoTests: true,
    css: { modules: { classNameStrategy: "non-scoped" } },
  },
});
