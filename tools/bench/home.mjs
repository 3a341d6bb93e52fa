/*
 * Times the home screen of a signed-in account on a slow phone, and counts what its start costs in
 * requests and date formatters. Each run opens a page of its own for the same account, hooks in
 * its counters before the page loads, and reads them once the last panel is there. The two
 * latencies take turns within a round. Times are reported as medians, counts as the worst run.
 */
import { control, serverOf } from "../lib/phone.mjs";
import { median, slowPhone } from "../lib/slowPhone.mjs";

const RUNS = 5;
/** What a request takes on its way, in milliseconds: next to none, and on a usual line. */
const LINES = [0, 300];

/** From the request of the page to the last panel of the home screen, with a session that the phone has kept. */
async function start(browser, url, account, latency) {
  const { page, close } = await slowPhone(browser, url, { account, latency });
  const asked = [];
  page.on("request", (request) => {
    // A browser may send an OPTIONS request ahead of a call to another origin, which would count
    // one reading twice.
    if (request.method() !== "OPTIONS") asked.push(new URL(request.url()).pathname);
  });
  // Has to be registered before goto, so that the counter is in place when the app's own scripts
  // run.
  await page.addInitScript(() => {
    globalThis.formatters = 0;
    // Only constructions with new are counted; a plain call of Intl.DateTimeFormat passes through
    // the proxy uncounted.
    Intl.DateTimeFormat = new Proxy(Intl.DateTimeFormat, {
      construct(...made) {
        globalThis.formatters += 1;
        return Reflect.construct(...made);
      },
    });
  });
  await page.goto(url);
  await page.getByTestId("pot-left").waitFor();
  const times = await page.evaluate(() => ({
    took: performance.now(),
    formatters: globalThis.formatters,
    firstFrame: performance.getEntriesByName("first-contentful-paint")[0].startTime,
    askedAt: performance.getEntriesByType("resource").find(({ name }) => name.endsWith("/v1/me/")).startTime,
  }));
  // Requests that follow the last panel still belong to the counts below, so the page stays open
  // until the network is quiet.
  await page.waitForLoadState("networkidle");
  await close();
  const count = (path) => asked.filter((one) => one.endsWith(path)).length;
  return { ...times, renewals: count("/auth/mobile/refresh/"), readings: count("/v1/me/") };
}

export async function measure({ app, browser }) {
  const account = await control(await serverOf(app.url), "accounts", { like: "syndic", language: "fr" });
  const runs = new Map(LINES.map((latency) => [latency, []]));
  for (let run = 0; run < RUNS; run += 1)
    for (const latency of LINES) runs.get(latency).push(await start(browser, app.url, account, latency));
  const middle = (key, latency = 0) => median(runs.get(latency).map((run) => run[key]));
  // Goes over the ten runs of both lines: nine with one renewal and a single one with two give 2,
  // which breaks the limit of 1.
  const most = (key) => Math.max(...[...runs.values()].flat().map((run) => run[key]));
  return [
    ...LINES.map((latency) => ({
      what: `Home from a kept session, slow phone${latency ? `, ${latency} ms line` : ""}`,
      value: middle("took", latency),
      unit: "ms",
    })),
    {
      what: "The account is asked for, against the first frame",
      value: middle("askedAt"),
      against: middle("firstFrame"),
      unit: "ms",
      most: 0.8,
    },
    { what: "Date formatters made for it", value: most("formatters"), unit: "", most: 0 },
    { what: "Renewals of the session for it", value: most("renewals"), unit: "", most: 1 },
    { what: "Readings of the account for it", value: most("readings"), unit: "", most: 1 },
  ];
}
