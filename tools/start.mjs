import { buildBrowserApp } from "./lib/browserApp.mjs";
import { demo } from "./lib/demo.mjs";
import { choosePorts } from "./lib/options.mjs";
import { installPackages } from "./lib/packages.mjs";
import { giveUp, handOver } from "./lib/run.mjs";

const places = await choosePorts("npm start");

await installPackages();
console.log("Preparing the app…");
const { ok, output, folder } = await buildBrowserApp();
if (!ok) giveUp("The app could not be built.", output);
handOver(["node", demo({ ...places, web: folder })]);
