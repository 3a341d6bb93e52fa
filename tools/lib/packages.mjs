import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { findChromium } from "./chromium.mjs";
import { giveUp, root, run } from "./run.mjs";

const read = (path) => JSON.parse(readFileSync(join(root, path), "utf8")).packages;

/**
 * npm leaves a list of what it installed, which copies of this folder may share: what it names has to be there, too.
 * Packages for other machines are optional and may be absent.
 */
function complete() {
  if (!existsSync(join(root, "node_modules/.package-lock.json"))) return false;
  const installed = read("node_modules/.package-lock.json");
  return Object.entries(read("package-lock.json")).every(
    ([path, { version, optional }]) =>
      !path || optional || (installed[path]?.version === version && existsSync(join(root, path))),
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

/** Gives nothing when Chromium is there, else what a person has to do. */
export async function installChromium({ log } = {}) {
  if (findChromium()) return "";
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium (the first time only)…");
    const install = "apt-get -o DPkg::Lock::Timeout=300 install -y --no-install-recommends";
    // Not every distribution has the one without windows.
    const script = `apt-get update; ${install} chromium-headless-shell || ${install} chromium`;
    await run("sh", ["-c", script], { extra: { DEBIAN_FRONTEND: "noninteractive" }, log });
    if (findChromium()) return "";
  }
  return "The browser journeys need Chromium. Install it (Debian: sudo apt-get install chromium-headless-shell), or name it in CHROMIUM.";
}
