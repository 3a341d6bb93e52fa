import { median, slowPhone } from "../lib/slowPhone.mjs";

const RUNS = 7;

/** From the request of the page to the frame that shows what the user came for. */
async function start(browser, url, selector) {
  const { page, tools, close } = await slowPhone(browser, url);
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.querySelector(wanted))
        requestAnimationFrame(() => (globalThis.shownAt = performance.now()));
      else requestAnimationFrame(look);
    };
    look();
  }, selector);
  await page.goto(url);
  const shownAt = await page.waitForFunction(() => globalThis.shownAt).then((value) => value.jsonValue());
  await page.waitForLoadState("networkidle");
  // Asked for afterwards: reading the scripts themselves would keep the page busy meanwhile.
  const script = await page.evaluate(() =>
    performance
      .getEntriesByType("resource")
      .filter(({ initiatorType }) => initiatorType === "script")
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  );
  await tools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await tools.send("Runtime.getHeapUsage");
  await close();
  return { shownAt, script, heap: usedSize };
}

export async function measure({ app, empty, browser }) {
  const runs = { app: [], empty: [] };
  // In turns, so that a busy moment of the machine falls on both.
  for (let run = 0; run < RUNS; run += 1) {
    runs.app.push(await start(browser, app.url, "#root input"));
    runs.empty.push(await start(browser, empty.url, "#root [dir=auto]"));
  }
  const row = (what, key, unit, size, most) => ({
    what,
    unit,
    most,
    value: median(runs.app.map((run) => run[key])) / size,
    against: median(runs.empty.map((run) => run[key])) / size,
  });
  return [
    row("Cold start, slow phone, against an empty app", "shownAt", "ms", 1, 1.4),
    row("Script read for it, against the same", "script", "kB", 1000),
    row("Memory that it takes, against the same", "heap", "MB", 1e6),
  ];
}
