import { control, serverOf } from "../lib/phone.mjs";
import { median, slowPhone } from "../lib/slowPhone.mjs";

const AMOUNT = "12345,67";
const PAUSE = 120;
const TIMES = 3;

/** Types an amount into a new payment form: how long each key press took to show, and the previews asked for. */
async function type(app, browser, account) {
  const { page, close } = await slowPhone(browser, app.url, { account });
  let asked = 0;
  page.on("request", (request) => {
    if (request.method() === "GET" && request.url().includes("/payments/preview/")) asked += 1;
  });
  await page.goto(`${app.url}/money/payment?tab=payments&unit=unit-3`);
  const amount = page.getByTestId("amount");
  await amount.click();
  await page.waitForLoadState("networkidle");
  await page.evaluate(() => {
    globalThis.presses = [];
    const observer = new PerformanceObserver((list) => {
      for (const { name, duration } of list.getEntries())
        if (name === "keydown") globalThis.presses.push(duration);
    });
    observer.observe({ type: "event", durationThreshold: 16 });
  });
  await amount.pressSequentially(AMOUNT, { delay: PAUSE });
  await page.waitForTimeout(1000);
  const presses = await page.evaluate(() => globalThis.presses);
  await close();
  return { presses, asked };
}

/** From each key press in the payment form to the frame that shows it, and what the server is asked meanwhile. */
export async function measure({ app, browser }) {
  const account = await control(await serverOf(app.url), "accounts", { like: "syndic", language: "fr" });
  const runs = [];
  for (let time = 0; time < TIMES; time += 1) runs.push(await type(app, browser, account));
  const [first, all] = [runs.map(({ presses }) => presses[0]), runs.flatMap(({ presses }) => presses)];
  return [
    // The first one also makes the form a changed one, which nobody leaves unasked.
    { what: "First key press in the payment form, slow phone", value: median(first), unit: "ms", most: 50 },
    { what: "Key press in the payment form, slow phone", value: median(all), unit: "ms", most: 50 },
    {
      what: "Previews asked for an amount typed in one go",
      value: Math.max(...runs.map(({ asked }) => asked)),
      unit: "",
      most: 1,
    },
  ];
}
