import { rmSync } from "node:fs";
import { build } from "../build.mjs";
import { browserOptions } from "./chromium.mjs";

export default async function setup({ provide }) {
  rmSync("dist-failures", { recursive: true, force: true }); // pictures of the last run's failed journeys
  provide("browser", browserOptions());
  process.env.NODE_ENV = "production"; // else React would be its development build
  provide("folders", await build("dist-journeys"));
}
