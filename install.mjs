import { execSync } from "node:child_process";
import { createHash } from "node:crypto";
import { readFileSync, writeFileSync } from "node:fs";

const text = (file) => {
  try {
    return readFileSync(file, "utf8");
  } catch {
    return "";
  }
};

/** Installs the packages of the lock file when they are missing or outdated. */
export function install() {
  const stamp = "node_modules/.complete"; // written last: after an install cut short it is missing or old
  const wanted = createHash("sha256")
    .update(text("package-lock.json") + process.version + process.arch)
    .digest("hex");
  if (text(stamp) === wanted) return;
  execSync("npm ci --include=dev", { stdio: "inherit" });
  writeFileSync(stamp, wanted);
}
