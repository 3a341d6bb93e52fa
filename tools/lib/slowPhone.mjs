import { device, memory } from "./phone.mjs";

export const median = (values) => values.toSorted((one, other) => one - other)[values.length >> 1];

/**
 * A page on a phone whose processor is four times slower than this machine's. `latency`: how long its line takes for
 * each request, in milliseconds.
 */
export async function slowPhone(browser, url, { account, latency = 0 } = {}) {
  const context = await browser.newContext({ ...device(), storageState: await memory(url, { account }) });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  if (latency) {
    const line = { latency, downloadThroughput: -1, uploadThroughput: -1, offline: false };
    await tools.send("Network.emulateNetworkConditions", line);
  }
  return { page, tools, close: () => context.close() };
}
