import { device, memory } from "./phone.mjs";

export const median = (values) => values.toSorted((one, other) => one - other)[values.length >> 1];

/** A page on a phone whose processor is four times slower than this machine's. */
export async function slowPhone(browser, url, { account } = {}) {
  const context = await browser.newContext({ ...device(), storageState: await memory(url, { account }) });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  return { page, tools, close: () => context.close() };
}
