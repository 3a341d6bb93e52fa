import { networkInterfaces } from "node:os";
import { parseArgs } from "node:util";
import { isFree } from "./demo.mjs";
import { portsFrom } from "./ports.mjs";
import { giveUp } from "./run.mjs";

const usage = (command) => `${command} -- [--port 8081] [--phone]

  --port    where the app opens; its server takes the two ports after it (or: PORT=8090 ${command})
  --phone   serves phones on the same network, not this machine alone`;

function read(command) {
  const options = { port: { type: "string" }, phone: { type: "boolean" }, help: { type: "boolean" } };
  try {
    const { values } = parseArgs({ options });
    if (!values.help && (!values.port || /^\d{2,5}$/.test(values.port))) return values;
  } catch {
    // What it does not know is answered with what it knows.
  }
  return giveUp(usage(command));
}

/** The address under which other machines of the network reach this one. */
function networkAddress() {
  const addresses = Object.values(networkInterfaces()).flat();
  const found = addresses.find(({ family, internal }) => family === "IPv4" && !internal);
  return found?.address ?? giveUp("This machine is in no network that a phone could share.");
}

/** Where the app and its server listen. No host means this machine only. */
export async function choosePorts(command) {
  const { port = process.env.PORT, phone } = read(command);
  const ports = portsFrom(port ? Number(port) : undefined);
  const host = phone ? networkAddress() : undefined;
  for (const wanted of Object.values(ports)) {
    if (await isFree(wanted, host ?? "127.0.0.1")) continue;
    giveUp(`Port ${wanted} is taken, perhaps by another Nelvo. Choose others: ${command} -- --port 8090`);
  }
  return { ...ports, host };
}
