/*
 * Measures how long the units list takes to open for a large and a small residence, and how
 * smoothly the large one scrolls. Opening is timed inside the page, from the click on the tab to a
 * visible row, so the way between test and browser doesn't count. For the scrolling, a loop in the
 * page notes each frame while the mouse wheel is turned from outside, and the notes are fetched at
 * the end.
 */
import { control, serverOf } from "../lib/phone.mjs";
import { median, slowPhone } from "../lib/slowPhone.mjs";

const RUNS = 5;

/** From the press on the tab to the first row. */
async function open(browser, url, account) {
  const { page, close } = await slowPhone(browser, url, { account });
  const shown = (testId) => page.getByTestId(testId).locator("visible=true").first();
  await page.goto(`${url}/home`);
  await page.waitForLoadState("networkidle");
  await shown("tab-units").waitFor();
  const took = await page.evaluate(
    () =>
      new Promise((resolve) => {
        // The clock starts before the click, so work that the press does at once is counted too.
        const start = performance.now();
        const look = () => {
          const row = document.querySelector("[data-testid^=unit-]");
          // The timer fires only after the current callback has ended, so what is left of its work
          // still falls into the time.
          if (row?.checkVisibility()) setTimeout(() => resolve(performance.now() - start));
          else requestAnimationFrame(look);
        };
        document.querySelector("[data-testid=tab-units]").click();
        look();
      }),
  );
  return { page, close, took };
}

/** Flings the list for some seconds, and looks at every frame whether its middle shows a row. */
async function scroll(page) {
  await page.evaluate(() => {
    const frames = [];
    globalThis.frames = frames;
    const look = (at) => {
      const middle = document.elementsFromPoint(innerWidth / 2, innerHeight / 2);
      const filled = middle.some((element) => element.closest("[data-testid^=unit-]"));
      frames.push({ at, filled });
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 500);
  // Sixty turns of 400 pixels ask for 24,000 pixels, over three seconds at least.
  for (let turn = 0; turn < 60; turn += 1) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  return page.evaluate(() => globalThis.frames);
}

export async function measure({ app, browser }) {
  const api = await serverOf(app.url);
  const [large, small] = await Promise.all(
    ["grande", "syndic"].map((like) => control(api, "accounts", { like })),
  );
  const times = { large: [], small: [] };
  // Six rounds, of which round 0 is dropped, leave five times for each size.
  for (let run = 0; run <= RUNS; run += 1) {
    for (const [size, account] of Object.entries({ large, small })) {
      const { close, took } = await open(browser, app.url, account);
      await close();
      // The first time, the server is still making up the residence.
      if (run) times[size].push(took);
    }
  }
  const { page, close } = await open(browser, app.url, large);
  const frames = await scroll(page);
  await close();
  // Three empty frames among 200 make 1.5 %, more than the limit allows.
  const blank = (100 * frames.filter(({ filled }) => !filled).length) / frames.length;
  // After slice(1), index points at the frame before, so 200 frames give 199 pauses.
  const pauses = frames.slice(1).map(({ at }, index) => at - frames[index].at);
  return [
    {
      what: "The units list opens: 10,000 units against 60",
      value: median(times.large),
      against: median(times.small),
      unit: "ms",
      most: 1.25,
    },
    { what: "Frames without a row while it is flung", value: blank, unit: "%", most: 1 },
    { what: "A frame meanwhile, slow phone", value: median(pauses), unit: "ms" },
  ];
}
