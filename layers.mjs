// Holds the module's layers: imports go down, features see each other only by what they lend, and nothing goes in circles.
// Names what is exported and stands in no other file, and stores that do not say whether they are a reader's own,
// and sales that nobody would look after.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, normalize } from "node:path";

/** From the top down. The gallery shows what all features have. */
const LAYERS = ["routes", "pages", "components", "core", "packages", "toolkit", "platform"];
const GALLERY = "src/pages/velt_demo/";
/** What other features may import of a feature: its data, and the views that it lends. */
const LENT = /^src\/pages\/\w+\/(services|shared)\//;
/** For whoever wants to know of slow frames. */
const UNUSED = ["watchFrames"];
const EXPORTS = /^export (?:async |abstract )*(?:const|let|function|class|interface|type) (\w+)/gm;
const IMPORTS = /(?:^|\n)\s*(?:import|export)\s(type\s)?(?:[^"';]*?\sfrom\s)?"([^"]+)"|\bimport\("([^"]+)"\)/g;
/** What outlives every page, for views to follow: made here by its class, or by MobX itself. */
const STORES = /^(?:export )?const (\w+)(?:: [^=]+)? = (?:new (\w+)|observable\b)/gm;
/** How a file says what becomes of its stores when another reader comes. */
const OWNERSHIP = /forgetWithReader\(|extends LikedStore|the same whoever reads/i;

/** What readers pay for. */
const SALE = /^export .*(?:implements Sale\b|: Sale =)/m;

const heightOf = (file) => LAYERS.length - LAYERS.indexOf(file.split("/")[1]);
const featureOf = (file) => /^src\/pages\/\w+\//.exec(file)?.[0];

function resolve(file, path) {
  if (path.startsWith(".")) return normalize(join(dirname(file), path));
  if (path.startsWith("#wire/")) return path.slice(1);
  return path.startsWith("#") ? `src/${path.slice(1)}` : undefined;
}

/** Why a file may not import another; nothing when it may. */
function objection(from, to) {
  if (to.startsWith("wire/")) return;
  if (!to.startsWith("src/")) return "the module imports nothing of its host, service or tests";
  if (from === "src/main.tsx") return;
  if (heightOf(to) > heightOf(from)) return "imports go down the layers, never up";
  if (to.startsWith("src/platform/") && from.startsWith("src/toolkit/")) return "the toolkit knows no phone";
  const isNeighbour = featureOf(to) && featureOf(from) && featureOf(to) !== featureOf(from);
  if (isNeighbour && !LENT.test(to) && !from.startsWith(GALLERY))
    return "of another feature only `services/` and `shared/` can be imported";
}

/** The stores that would show the next reader what belongs to the last one. */
function findOwnerless(file, text) {
  if (heightOf(file) < heightOf("src/core/") || file.startsWith(GALLERY)) return [];
  if (OWNERSHIP.test(text.replace(/\s+\*?\s*/g, " "))) return []; // comments may break the line
  const isClass = (name) => new RegExp(`class ${name}\\b( extends BaseStore|[^]*make(Auto)?Observable)`).test(text);
  const isStore = ([, , name]) => !name || name === "BaseStore" || isClass(name);
  return [...text.matchAll(STORES)].filter(isStore).map(([, store]) => store);
}

const faults = [];
const graph = new Map();
const files = readdirSync("src", { recursive: true }).map((file) => `src/${file}`);
const texts = new Map(files.filter((file) => /\.tsx?$/.test(file)).map((file) => [file, readFileSync(file, "utf8")]));
/** In how many files a word stands. */
const spread = new Map();
for (const text of texts.values())
  for (const word of new Set(text.match(/\w+/g))) spread.set(word, (spread.get(word) ?? 0) + 1);

for (const [file, text] of texts) {
  if (/\.test\.|\.d\.ts$/.test(file)) continue;
  for (const [, name] of text.matchAll(EXPORTS))
    if (spread.get(name) === 1 && !UNUSED.includes(name)) faults.push(`${file} exports ${name}, which nobody imports.`);
  for (const store of findOwnerless(file, text))
    faults.push(`${file}: ${store} forgets nothing by forgetWithReader, nor says that it is "the same whoever reads".`);
  if (SALE.test(text) && !texts.get("src/routes/sales.ts").includes(file.slice("src/".length)))
    faults.push(`${file}: after a restart nobody would hear of this sale. Give it its line in src/routes/sales.ts.`);
  const edges = [];
  for (const [, isType, path, lazyPath] of text.matchAll(IMPORTS)) {
    const to = resolve(file, path ?? lazyPath);
    if (!to || !/\.tsx?$/.test(to)) continue;
    const why = objection(file, to);
    if (why) faults.push(`${file} imports ${to}: ${why}.`);
    if (!isType && path) edges.push(to);
  }
  graph.set(file, edges);
}

const done = new Set();
function findCircle(file, way) {
  if (way.includes(file)) return faults.push(`A circle: ${[...way.slice(way.indexOf(file)), file].join(" → ")}.`);
  if (done.has(file)) return;
  for (const next of graph.get(file) ?? []) findCircle(next, [...way, file]);
  done.add(file);
}
for (const file of graph.keys()) findCircle(file, []);

if (faults.length) console.error(`${faults.join("\n")}\nSee "Layers" in ARCHITECTURE.md.`);
process.exitCode = faults.length ? 1 : 0;
