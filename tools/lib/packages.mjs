import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { giveUp, root, run } from "./run.mjs";

const read = (path) => JSON.parse(readFileSync(join(root, path), "utf8")).packages;

/** npm leaves a list of what it installed. Packages for other machines are optional and may be absent. */
function complete() {
  if (!existsSync(join(root, "node_modules/.package-lock.json"))) return false;
  const installed = read("node_modules/.package-lock.json");
  return Object.entries(read("package-lock.json")).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

/** Installs what the lock file names, when something of it is missing. */
export async function installPackages() {
  if (complete()) return;
  const fresh = !existsSync(join(root, "node_modules"));
  console.log(fresh ? "Installing packages (the first time only)…" : "Installing new packages…");
  const quiet = ["--no-audit", "--no-fund", "--loglevel=error"];
  const { ok, output } = await run("npm", [fresh ? "ci" : "install", ...quiet]);
  if (!ok) giveUp("The packages could not be installed. Is there a connection?", output);
}
