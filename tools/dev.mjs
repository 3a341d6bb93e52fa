/*
 * Hands over two commands, the demonstration residence and Expo's web server, with ports chosen
 * once so that both agree on them. A given host opens Expo to the local network.
 */
import { demo } from "./lib/demo.mjs";
import { choosePorts } from "./lib/options.mjs";
import { installPackages } from "./lib/packages.mjs";
import { handOver } from "./lib/run.mjs";

const { host, ...ports } = await choosePorts("npm run dev");

await installPackages();
const settings = {
  NELVO_DEMO: "1",
  NELVO_API_ORIGIN: `http://${host ?? "localhost"}:${ports.api}`,
  NELVO_FILES_PORT: String(ports.files),
};
const reach = host ? "lan" : "localhost";
handOver(
  ["node", demo({ ...ports, host })],
  ["expo", ["start", "--web", "--host", reach, "--port", String(ports.page)], settings],
);
