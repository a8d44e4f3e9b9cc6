import { execSync } from "node:child_process";
import { accessSync, constants, readFileSync } from "node:fs";
import { delimiter, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

const isProgram = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const onPath = () =>
  process.env.PATH.split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find(isProgram);

function isDebianAsRoot() {
  try {
    return process.getuid?.() === 0 && /^ID=debian$/m.test(readFileSync("/etc/os-release", "utf8"));
  } catch {
    return false;
  }
}

/** A Chromium for the browser tests: the one that CHROMIUM names, one on PATH, or on Debian as root its package. */
export function findChromium() {
  const { CHROMIUM } = process.env;
  if (CHROMIUM && !isProgram(CHROMIUM)) throw new Error(`CHROMIUM names ${CHROMIUM}, which is no program`);
  const found = CHROMIUM || onPath();
  if (found) return found;
  if (isDebianAsRoot()) {
    execSync("apt-get update && apt-get install -y --no-install-recommends chromium", { stdio: "inherit" });
    return onPath();
  }
  console.error(
    "The browser tests need Chromium or Chrome: install one, or name its program with CHROMIUM=/path/to/it",
  );
  process.exit(1);
}
