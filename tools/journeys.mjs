import { runJourneys } from "./lib/journeys.mjs";
import { installPackages } from "./lib/packages.mjs";
import { giveUp } from "./lib/run.mjs";

// Arguments go on to Playwright: npm run journeys -- units --headed
await installPackages();
const { ok, output, tests } = await runJourneys({ args: process.argv.slice(2), live: true });
if (!ok) giveUp(tests ? "A journey fails." : output);
