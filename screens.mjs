// Holds the module to what `wire/` says that it opens: an address in its code is a page of its own, a screen of the app
// or a path of the bridge. The development host has each of the app's.
import { readdirSync, readFileSync } from "node:fs";

/** Where the service's pictures and settings lie, and what is put behind or before the rest of an address. */
const OTHERS =
  /^\/(api|boss|cover|mobile|pictures|static|zqAppConfig)\/|^\/(zqAppConfig|videoFeed|community\/(tag|topic)|decorate\/\*\/\*)$/;
/** Whoever calls these says by their types what can be called. */
const TYPED = /\b(get|post|claim|publish|invoke|ask|register)\(\s*$/;
const COMMENTS = /^\s*(\/\*)?\*.*$/gm;
const PART = /\$\{(?:[^{}]|\{[^{}]*\})*\}/g;
const ADDRESSES = /"(\/[a-z][^"\n]*)"|`(\/[a-z](?:\$\{(?:[^{}]|\{[^{}]*\})*\}|[^`\n])*)`/gi;

const read = (folder) =>
  readdirSync(folder, { recursive: true })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\./.test(file))
    .map((file) => [`${folder}/${file}`, readFileSync(`${folder}/${file}`, "utf8")]);
const textOf = (folder) =>
  read(folder)
    .map(([, text]) => text)
    .join("");
const find = (text, pattern) => [...text.matchAll(pattern)].map(([, found]) => found);

const wire = textOf("wire");
const tableOf = (name) =>
  find(wire, new RegExp(`interface ${name} \\{([^]*?)\\n( {2})?\\}\\n`, "g")).flatMap((table) =>
    find(table, /^ +"(\/[^"]+)"\(/gm),
  );
const ofApp = [...tableOf("AppScreens"), ...tableOf("AppPaths")];
const pages = find(textOf("src/routes"), /\bpage\(\s*"([^"]+)"/g);
const known = [...pages, ...tableOf("AppScreens")];
const called = [...ofApp, ...tableOf("ModulePaths")];

/** A star stands for what the code puts in, which can be anything. */
const isOf = (path) => (pattern) => {
  const parts = path.split("/");
  const wanted = pattern.split("/");
  return parts.length === wanted.length && wanted.every((part, i) => part[0] === ":" || [part, "*"].includes(parts[i]));
};

const faults = [];
for (const [file, text] of read("src")) {
  if (/^src\/(routes|pages\/velt_demo)\//.test(file)) continue;
  const code = text.replace(COMMENTS, "");
  for (const { 1: plain, 2: built = plain, index } of code.matchAll(ADDRESSES)) {
    const path = built.replace(PART, "*").replace(/(?<=[^/])\*|[?#].*/g, "");
    if (OTHERS.test(path) || called.includes(path) || known.some(isOf(path))) continue;
    if (!TYPED.test(code.slice(0, index))) faults.push(`${file} opens ${built}, which stands in no table.`);
  }
}
const host = textOf("host/features");
for (const path of ofApp) if (!host.includes(`"${path}":`)) faults.push(`The development host has no ${path}.`);

if (faults.length)
  console.error(`${faults.join("\n")}\nWhat the app has stands in wire/app_screens.ts and wire/features/.`);
process.exitCode = faults.length ? 1 : 0;
