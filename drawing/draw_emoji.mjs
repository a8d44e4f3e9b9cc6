// Draws the emoji and the moods. Run `npm run emoji` after changing how they look.
import { writeFileSync } from "node:fs";
import { runnerImport } from "vite";

const { module: faces } = await runnerImport("./drawing/faces.ts");
const { module: things } = await runnerImport("./drawing/things.ts");
const { module: moods } = await runnerImport("./drawing/moods.ts");

const pictures = { emoji: { ...faces.faces, ...things.things }, imgs: moods.moods };
for (const [folder, drawn] of Object.entries(pictures))
  for (const [name, picture] of Object.entries(drawn))
    writeFileSync(new URL(`../public/resources/${folder}/${name}.svg`, import.meta.url), picture);
