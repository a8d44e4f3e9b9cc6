// Everything that CI runs, also right after a clone: types, lint, unit tests, and journeys through the built bundle.
// Only Node's own modules may be imported at the top.
import { spawn, spawnSync } from "node:child_process";
import { once } from "node:events";
import { readFileSync, writeFileSync } from "node:fs";
import { install } from "./install.mjs";

process.chdir(import.meta.dirname);
install();
process.env.PATH = `node_modules/.bin:${process.env.PATH}`;
delete process.env.NODE_ENV; // a production setting would leave React without what its tests need
process.env.CI ??= "1"; // all browsers at once keep a machine busy: a journey gets a second try

let passed = 0;
let failed = 0;

/** Runs a command that counts as one test. */
async function check(name, command) {
  const [status] = await once(spawn(command, { shell: true, stdio: "inherit" }), "exit");
  const isFine = status === 0;
  console.log(`${isFine ? "✓" : "✗"} ${name}`);
  if (isFine) passed++;
  else failed++;
}

/** Runs the tests of a vitest configuration and counts them. */
function tests(config) {
  const report = "node_modules/.tests.json";
  writeFileSync(report, "{}");
  const reporters = `--reporter=default --reporter=json --outputFile=${report}`;
  const { status } = spawnSync(`vitest run --config ${config} ${reporters}`, { shell: true, stdio: "inherit" });
  const { numPassedTests = 0, numFailedTests = 0 } = JSON.parse(readFileSync(report, "utf8"));
  passed += numPassedTests;
  failed += numFailedTests || (status === 0 ? 0 : 1); // a file that does not even load has no tests
}

await Promise.all([
  check("types", "tsc --noEmit && tsc --noEmit -p tsconfig.node.json"),
  check("lint", "npm run -s lint"),
]);
tests("vitest.config.ts");
tests("journeys/vitest.config.ts");
console.log(`${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
