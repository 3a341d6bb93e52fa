import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { serveStatic } from "@hono/node-server/serve-static";
import { type Context, Hono } from "hono";
import { clockOfPage } from "../day";

interface Ports {
  api: number;
  files: number;
}

/** Names that carry a hash of their content never change. */
const HASHED = /[.-][0-9a-f]{16,}\.\w+$/;

/** The browser app, as one page that finds its server on the machine that it came from. */
export function webApp(folder: string, ports: Ports): Hono {
  const app = new Hono();

  const page = async (sent: Context) => {
    const { hostname } = new URL(sent.req.url);
    const settings = { apiOrigin: `http://${hostname}:${ports.api}`, filesPort: String(ports.files) };
    const html = await readFile(join(folder, "index.html"), "utf8").catch(() => "");
    if (!html) return sent.text("The browser app has not been built yet.", 503);
    const script = `<script>globalThis.NELVO_SETTINGS=${JSON.stringify(settings)};${clockOfPage}</script>`;
    return sent.html(html.replace("<head>", `<head>${script}`), 200, { "cache-control": "no-cache" });
  };

  app.get("/", page);
  app.get("/index.html", page);
  app.use("*", async (sent, next) => {
    await next();
    const lasting = sent.res.ok && HASHED.test(sent.req.path);
    sent.header("cache-control", lasting ? "public, max-age=31536000, immutable" : "no-cache");
  });
  app.use("*", serveStatic({ root: folder }));
  // An address of the app is no file; a missing file is an error, not the page.
  app.get("*", (sent) => (/\.\w+$/.test(sent.req.path) ? sent.notFound() : page(sent)));
  return app;
}
