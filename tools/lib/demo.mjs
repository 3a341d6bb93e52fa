/*
 * Builds the command line of the demonstration residence, finds free ports, and starts a residence
 * that is handed back only once its page answers.
 */
import { createServer } from "node:net";
import { start } from "./run.mjs";

/** The demonstration residence runs in the project's own Node, as one process. */
export const demo = ({ api, files, page, web, host = "127.0.0.1" }) => [
  ...["--import", "tsx", "demo/main.ts", "--host", host],
  ...["--port", String(api), "--files-port", String(files), "--web-port", String(page)],
  ...(web ? ["--web", web] : []),
];

const listen = (port, host) =>
  new Promise((resolve, reject) => {
    const server = createServer();
    server.once("error", reject);
    server.listen(port, host, () => {
      // Port 0 lets the system choose, so the real number is read here, before closing gives it
      // up.
      const taken = server.address().port;
      server.close(() => resolve(taken));
    });
  });

export const isFree = (port, host) =>
  listen(port, host).then(
    () => true,
    () => false,
  );

/** Starts a residence of its own on free ports, for journeys and measures. */
export async function startDemo(web, { log, extra } = {}) {
  const [api, files, page] = await Promise.all([0, 0, 0].map((any) => listen(any, "127.0.0.1")));
  const server = start("node", demo({ api, files, page, web }), { log, extra });
  const addresses = { url: `http://localhost:${page}`, api: `http://localhost:${api}` };
  const ended = server.ended.then(({ output }) => {
    throw new Error(`The demonstration residence does not start.\n${output}`);
  });
  // Keeps the end of the process, once nobody races against it, from becoming an unhandled
  // rejection; the race below still sees the error.
  ended.catch(() => {});
  // A refused request waits 50 ms and yields undefined, which leads to another try; if the process
  // ends first, its error leaves the loop.
  for (;;) {
    const answers = fetch(addresses.url).then(
      ({ ok }) => ok,
      () => new Promise((resolve) => setTimeout(resolve, 50)),
    );
    if (await Promise.race([answers, ended])) return { ...addresses, stop: server.stop };
  }
}
