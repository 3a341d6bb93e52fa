import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { run } from "./run.mjs";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];
const PLACES = [
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
];

/** The system's Chromium, or the one that CHROMIUM names. */
export function findChromium() {
  const folders = (process.env.PATH ?? "").split(delimiter);
  const found = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [process.env.CHROMIUM, ...found, ...PLACES].find((path) => path && existsSync(path));
}

/** Gives nothing when Chromium is there, else what a person has to do. */
export async function installChromium({ log } = {}) {
  if (findChromium()) return "";
  const command = "apt-get install -y --no-install-recommends chromium";
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium (the first time only)…");
    const wait = "apt-get -o DPkg::Lock::Timeout=300";
    const script = `apt-get update; ${command.replace("apt-get", wait)}`;
    await run("sh", ["-c", script], { extra: { DEBIAN_FRONTEND: "noninteractive" }, log });
    if (findChromium()) return "";
  }
  return `The browser journeys need Chromium. Install it (Debian, Ubuntu: sudo ${command}), or name it in CHROMIUM.`;
}
