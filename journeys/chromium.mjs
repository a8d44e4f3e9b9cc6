import { execSync } from "node:child_process";
import { findProgram, installing, isProgram } from "./programs.mjs";

/** The shell has no window, which saves a fifth of the work. */
const SHELL = "chromium-headless-shell";

const onPath = () =>
  findProgram(
    SHELL,
    "chrome-headless-shell",
    "chromium",
    "chromium-browser",
    "google-chrome",
    "google-chrome-stable",
    "chrome",
  );

/**
 * What no web view has: it would go back by itself when it is swiped, and load the pages of an address bar for each new
 * phone, which takes a third of the time.
 */
const UNWANTED = ["OverscrollHistoryNavigation", "WebUIOmniboxPopup", "WebUIOmniboxAimPopup"];

/** A Chromium for the browser tests: the one that CHROMIUM names, one on PATH, or on Debian as root its package. */
export function findChromium() {
  const { CHROMIUM } = process.env;
  if (CHROMIUM && !isProgram(CHROMIUM)) throw new Error(`CHROMIUM names ${CHROMIUM}, which is no program`);
  const found = CHROMIUM || onPath();
  if (found) return found;
  const install = installing(SHELL);
  if (install) {
    execSync(install, { stdio: "inherit" });
    return onPath();
  }
  console.error(
    "The browser tests need Chromium or Chrome: install one, or name its program with CHROMIUM=/path/to/it",
  );
  process.exit(1);
}

/** How to launch it. */
export const browserOptions = () => ({
  executablePath: findChromium(),
  args: [`--disable-features=${UNWANTED.join()}`],
});
