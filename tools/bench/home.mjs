import { control, serverOf } from "../lib/phone.mjs";
import { median, slowPhone } from "../lib/slowPhone.mjs";

const RUNS = 5;

/** From the request of the page to the last panel of the home screen, with a session that the phone has kept. */
async function start(browser, url, account) {
  const { page, close } = await slowPhone(browser, url, { account });
  const asked = [];
  page.on("request", (request) => {
    if (request.method() !== "OPTIONS") asked.push(new URL(request.url()).pathname);
  });
  await page.goto(url);
  await page.getByTestId("pot-left").waitFor();
  const took = await page.evaluate(() => performance.now());
  await page.waitForLoadState("networkidle");
  await close();
  const times = (path) => asked.filter((one) => one.endsWith(path)).length;
  return { took, renewals: times("/auth/mobile/refresh/"), readings: times("/v1/me/") };
}

export async function measure({ app, browser }) {
  const account = await control(await serverOf(app.url), "accounts", { like: "syndic", language: "fr" });
  const runs = [];
  for (let run = 0; run < RUNS; run += 1) runs.push(await start(browser, app.url, account));
  const most = (key) => Math.max(...runs.map((run) => run[key]));
  return [
    { what: "Home from a kept session, slow phone", value: median(runs.map(({ took }) => took)), unit: "ms" },
    { what: "Renewals of the session for it", value: most("renewals"), unit: "", most: 1 },
    { what: "Readings of the account for it", value: most("readings"), unit: "", most: 1 },
  ];
}
