import { spawn } from "node:child_process";
import { appendFileSync } from "node:fs";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";
import { stripVTControlCharacters } from "node:util";

/** The project's folder, wherever a command is typed. */
export const root = fileURLToPath(new URL("../..", import.meta.url));

/** Commands find the project's own tools first, its Node included. */
const env = {
  ...process.env,
  PATH: [join(root, "node_modules", ".bin"), process.env.PATH].join(delimiter),
  EXPO_NO_TELEMETRY: "1",
  EXPO_OFFLINE: "1",
};

const running = new Set();

/** Each command leads a process group of its own, so that nothing it started outlives this process. */
function stop(child) {
  try {
    process.kill(-child.pid, "SIGTERM");
  } catch {
    // It ended by itself.
  }
}
process.on("exit", () => running.forEach(stop));
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, () => process.exit(130));

// The shell between npm and this process passes no signal on, so npm's end shows in a new parent only.
const parent = process.ppid;
if (process.env.npm_lifecycle_event) {
  setInterval(() => process.ppid === parent || process.exit(130), 500).unref();
}

/** Starts a command and keeps what it says, for the case that it fails. */
export function start(command, args, { cwd = root, extra = {}, log, live } = {}) {
  const child = spawn(command, args, { cwd, env: { ...env, ...extra }, detached: true });
  running.add(child);
  let output = "";
  const keep = (chunk) => {
    output += chunk;
    if (log) appendFileSync(log, chunk);
    if (live) process.stdout.write(chunk);
  };
  child.stdin.end();
  child.stdout.setEncoding("utf8").on("data", keep);
  child.stderr.setEncoding("utf8").on("data", keep);
  const ended = new Promise((resolve) => {
    const end = (ok) => {
      running.delete(child);
      resolve({ ok, output });
    };
    child.on("close", (code) => end(code === 0));
    child.on("error", (error) => {
      keep(`${error.message}\n`);
      end(false);
    });
  });
  return { ended, stop: () => stop(child) };
}

/** Runs a command to its end. */
export const run = (command, args, options) => start(command, args, options).ended;

/** Hands the terminal to commands that stay. When one ends, all end. */
export function handOver(...commands) {
  const children = commands.map(([command, args, extra]) =>
    spawn(command, args, { cwd: root, env: { ...env, ...extra }, stdio: "inherit" }),
  );
  const endAll = () => {
    for (const child of children) child.kill("SIGTERM");
  };
  // Ctrl-C reaches them too, and each ends in its own way.
  process.removeAllListeners("SIGINT").on("SIGINT", () => {});
  for (const signal of ["SIGTERM", "SIGHUP"]) process.removeAllListeners(signal).on(signal, endAll);
  process.on("exit", endAll);
  for (const child of children) {
    child.on("error", (error) => giveUp(error.message));
    child.on("exit", (code) => process.exit(code ?? 0));
  }
}

export const lastLines = (text, count) =>
  stripVTControlCharacters(text).trimEnd().split("\n").slice(-count).join("\n");

/** Ends the command with what a person needs to go on. */
export function giveUp(message, output = "") {
  console.error(`\n${message}${output && `\n\n${lastLines(output, 30)}`}\n`);
  process.exit(1);
}
