import { accessSync, constants, readFileSync } from "node:fs";
import { delimiter, join } from "node:path";

export const isProgram = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The first of these programs that lies on PATH. */
export const findProgram = (...names) =>
  process.env.PATH.split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(isProgram);

function isDebianAsRoot() {
  try {
    return process.getuid?.() === 0 && /^ID=debian$/m.test(readFileSync("/etc/os-release", "utf8"));
  } catch {
    return false;
  }
}

/** The command that installs packages; nothing where that is the owner's business: anywhere but on Debian as root. */
export const installing = (...packages) =>
  isDebianAsRoot() ? `apt-get update && apt-get install -y --no-install-recommends ${packages.join(" ")}` : undefined;
