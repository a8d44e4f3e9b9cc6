import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["{src,wire,host,service}/**/*.test.{ts,tsx}"],
    environment: "node",
    testTimeout: 120_000, // for busy machines
    passWithNoTests: true,
    css: { modules: { classNameStrategy: "non-scoped" } },
  },
});
