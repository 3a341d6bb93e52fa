import { networkInterfaces } from "node:os";
import { parseArgs } from "node:util";
import { buildBrowserApp } from "./lib/browserApp.mjs";
import { demo, isFree } from "./lib/demo.mjs";
import { installPackages } from "./lib/packages.mjs";
import { giveUp, handOver } from "./lib/run.mjs";

const USAGE = `npm start -- [--port 8081] [--phone]

  --port    where the app opens; its server takes the two ports after it (or: PORT=8090 npm start)
  --phone   also for phones on the same network, not for this machine alone`;

function options() {
  try {
    const { values } = parseArgs({
      options: { port: { type: "string" }, phone: { type: "boolean" }, help: { type: "boolean" } },
    });
    if (!values.help) return values;
  } catch {
    // An unknown option is answered with the known ones.
  }
  return giveUp(USAGE);
}

/** The address under which other machines of the network reach this one. */
function networkAddress() {
  const addresses = Object.values(networkInterfaces()).flat();
  const found = addresses.find(({ family, internal }) => family === "IPv4" && !internal);
  return found?.address ?? giveUp("This machine is in no network that a phone could share.");
}

const { port = process.env.PORT, phone } = options();
const page = Number(port ?? 8081);
const ports = port ? { page, api: page + 1, files: page + 2 } : { page, api: 8000, files: 9000 };
const host = phone ? networkAddress() : "127.0.0.1";
for (const wanted of Object.values(ports)) {
  if (await isFree(wanted, host)) continue;
  giveUp(`Port ${wanted} is taken, perhaps by another Nelvo. Choose others: npm start -- --port 8090`);
}

await installPackages();
console.log("Preparing the app…");
const { ok, output, folder } = await buildBrowserApp();
if (!ok) giveUp("The app could not be built.", output);
handOver(["node", demo({ ...ports, host, web: folder })]);
