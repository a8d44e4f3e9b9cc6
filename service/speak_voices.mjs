// Has the characters say their lines. It needs `espeak-ng` and `ffmpeg`.
// Run `node service/speak_voices.mjs` after changing the list; all else only plays what lies in voices/.
import { execFileSync } from "node:child_process";
import { mkdirSync, rmSync } from "node:fs";
import { runnerImport } from "vite";

const FOLDER = `${import.meta.dirname}/voices`;
const SPEAKERS = { male: ["cmn+m3", 35], female: ["cmn+f2", 60] };

const { module: library } = await runnerImport("./service/library/voices.ts");

rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER);
for (const { name, text, sex } of library.voices) {
  const [voice, pitch] = SPEAKERS[sex];
  const wave = execFileSync("espeak-ng", ["-v", voice, "-p", `${pitch}`, "-s", "210", "--stdout", text]);
  const output = ["-c:a", "libopus", "-b:a", "16k", "-map_metadata", "-1", `${FOLDER}/${name}.webm`];
  execFileSync("ffmpeg", ["-loglevel", "error", "-y", "-i", "pipe:", ...output], { input: wave });
}
console.log(`${library.voices.length} voices`);
