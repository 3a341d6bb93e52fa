/*
 * Starts the demonstration residence: an interface server, a files server and, when the web option
 * is given, a server for the web app. Options are checked first, then the day, accounts, calls and
 * files port are set up by plain calls, and only then are the ports opened. The address and
 * accounts are printed once every requested server is listening.
 */
import { networkInterfaces } from "node:os";
import { parseArgs } from "node:util";
import { serve } from "@hono/node-server";
import { addStandardAccounts, choosePassword, listAccounts } from "./accounts/accounts";
import { startDay } from "./day";
import { serveFilesOn } from "./papers/files";
import { loadCalls } from "./server/calls";
import { filesApp } from "./server/files";
import { interfaceApp } from "./server/http";
import { webApp } from "./server/web";

const { values: options } = parseArgs({
  options: {
    host: { type: "string", default: "127.0.0.1" },
    port: { type: "string", default: "8000" },
    "files-port": { type: "string", default: "9000" },
    "web-port": { type: "string", default: "8081" },
    web: { type: "string" },
    password: { type: "string" },
  },
});

const { host: hostname, web } = options;
/**
 * Number turns "8000" into 8000, "abc" into NaN and "" into 0; the last two are falsy, so the next
 * line stops on either. The order of the names must match the order of the options.
 */
const [port, filesPort, webPort] = [options.port, options["files-port"], options["web-port"]].map(Number);
if (!port || !filesPort || !webPort) throw new Error("A port is a number.");

startDay();
if (options.password) choosePassword(options.password);
addStandardAccounts();
loadCalls();
serveFilesOn(filesPort);

/** How the server is reached: a phone on the same network needs the machine's own address. */
function reachedAs(): string {
  if (hostname !== "0.0.0.0") return hostname === "127.0.0.1" ? "localhost" : hostname;
  const addresses = Object.values(networkInterfaces()).flatMap((each) => each ?? []);
  return addresses.find(({ family, internal }) => family === "IPv4" && !internal)?.address ?? "localhost";
}

const listen = (fetch: Parameters<typeof serve>[0]["fetch"], on: number) =>
  new Promise<void>((resolve) => {
    // The promise resolves once the port is open and has no reject path: a port already in use,
    // for example, ends the whole process with code 1.
    serve({ fetch, hostname, port: on }, () => resolve()).on("error", ({ message }: Error) => {
      console.error(`Le port ${on} ne s’ouvre pas : ${message}`);
      process.exit(1);
    });
  });

function tell(): void {
  console.log(`\nRésidence de démonstration : http://${reachedAs()}:${web ? webPort : port}\n`);
  for (const { email, shows } of listAccounts()) console.log(`  ${email.padEnd(26)} ${shows}`);
  console.log(`\n  Mot de passe, pour tous : ${listAccounts()[0]?.password}\n`);
}

// Without the web option the third item is not a promise, which Promise.all accepts as it is.
Promise.all([
  listen(interfaceApp().fetch, port),
  listen(filesApp().fetch, filesPort),
  web && listen(webApp(web, { api: port, files: filesPort }).fetch, webPort),
]).then(tell);
