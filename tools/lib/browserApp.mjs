import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
} from "node:fs";
import { join } from "node:path";
import { root, run } from "./run.mjs";

/** What the browser app is not made of. Everything else counts, so a new folder is never forgotten. */
const APART =
  /^(\..*|node_modules|build|dist|android|ios|demo|e2e|tools|docs|biome\.json|.*\.(d\.ts|md|log))$/;
const TEST = /\.test\.tsx?$/;
const DAY = 24 * 60 * 60 * 1000;

function files(folder) {
  return readdirSync(join(root, folder), { withFileTypes: true })
    .filter((entry) => (folder ? !TEST.test(entry.name) : !APART.test(entry.name)))
    .sort((one, other) => (one.name < other.name ? -1 : 1))
    .flatMap((entry) => {
      const path = join(folder, entry.name);
      return entry.isDirectory() ? files(path) : [path];
    });
}

function fingerprint() {
  const hash = createHash("sha256");
  for (const path of files(""))
    hash
      .update(path)
      .update("\0")
      .update(readFileSync(join(root, path)));
  return hash.digest("hex").slice(0, 16);
}

/**
 * The folder of the browser app made of the present sources, built when there is none yet.
 * Each state of the sources has a folder of its own, so that a build never changes what a running
 * server hands out; folders unused for a day go.
 */
export async function buildBrowserApp({ log } = {}) {
  const builds = join(root, "build", "web");
  const folder = join(builds, fingerprint());
  mkdirSync(builds, { recursive: true });
  if (!existsSync(folder)) {
    const unfinished = `${folder}.${process.pid}`;
    const args = ["export", "--platform", "web", "--output-dir", unfinished];
    const { ok, output } = await run("expo", args, { extra: { NELVO_DEMO: "1" }, log });
    if (!ok) {
      rmSync(unfinished, { recursive: true, force: true });
      return { ok, output, folder };
    }
    if (existsSync(folder)) rmSync(unfinished, { recursive: true });
    else renameSync(unfinished, folder);
  }
  const now = new Date();
  utimesSync(folder, now, now);
  for (const name of readdirSync(builds)) {
    const old = join(builds, name);
    if (now - statSync(old).mtime > DAY) rmSync(old, { recursive: true, force: true });
  }
  return { ok: true, output: "", folder };
}
