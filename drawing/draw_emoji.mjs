// Draws the emoji. Run `npm run emoji` after changing how they look.
import { writeFileSync } from "node:fs";
import { runnerImport } from "vite";

const { module: faces } = await runnerImport("./drawing/faces.ts");
const { module: things } = await runnerImport("./drawing/things.ts");

for (const [name, picture] of Object.entries({ ...faces.faces, ...things.things }))
  writeFileSync(new URL(`../public/resources/emoji/${name}.svg`, import.meta.url), picture);
