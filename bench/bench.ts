/*
 * Finds the measures among the files, serves the module and the benchmark's own page from two
 * local servers, and launches one browser that all measures share. Each measure goes to compare
 * with a function that makes phones, because every run there needs a new one, and the result is
 * printed before the next measure starts.
 */
import { chromium, type LaunchOptions } from "playwright-core";
import { serve } from "../host/server/serve.ts";
import { compare } from "./compare.ts";
import type { Measure } from "./measure.ts";
import { Phone } from "./phone.ts";
import { printHead, printRows } from "./table.ts";

const files = import.meta.glob<Measure>("./measures/*.ts", { eager: true, import: "default" });

interface Setting {
  /** How to launch the browser. */
  options: LaunchOptions;
  /** Where the bundles lie. */
  module: string;
  host: string;
  ownPage: string;
}

/** Prints the table: all measures, or those named. */
export async function bench({ options, module, host, ownPage }: Setting, wanted: string[]) {
  // The path "./measures/box.ts" becomes the name "box".
  const names = Object.keys(files).map((path) => path.slice("./measures/".length, -".ts".length));
  const unknown = wanted.filter((name) => !names.includes(name));
  // Names are checked before anything starts, so a mistyped one leaves no server or browser to
  // close.
  if (unknown.length) return console.error(`There is no measure "${unknown.join()}", only: ${names.join(" ")}`);
  // Port 0 lets the system pick a free port, so the real one is read back from each server.
  const servers = await Promise.all([serve({ module, host, port: 0 }), serve({ module: ownPage, host, port: 0 })]);
  const [atModule, atOwnPage] = servers.map(({ port }) => `http://127.0.0.1:${port}`);
  const browser = await chromium.launch(options);
  printHead(browser.version());
  try {
    for (const name of wanted.length ? wanted : names) {
      const measure = files[`./measures/${name}.ts`]!;
      const newPhone = () => Phone.create(browser, { module: atModule!, ownPage: atOwnPage! }, measure.slowdown ?? 4);
      try {
        printRows(name, measure, await compare(measure, newPhone));
      } catch (error) {
        // A failure costs only this measure's rows; the loop goes on.
        console.log(`${name} could not be measured: ${error}`);
      }
    }
  } finally {
    await browser.close();
    for (const server of servers) server.close();
  }
}
