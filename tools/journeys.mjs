import { runJourneys } from "./lib/journeys.mjs";
import { installPackages } from "./lib/packages.mjs";
import { lastLines } from "./lib/run.mjs";

// Arguments go on to Playwright: npm run journeys -- units --headed
await installPackages();
const { ok, output } = await runJourneys({ args: process.argv.slice(2) });
console.log(lastLines(output, ok ? 3 : 200));
process.exitCode = ok ? 0 : 1;
