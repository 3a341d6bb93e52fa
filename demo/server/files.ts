import { Hono } from "hono";
import { cors } from "hono/cors";
import { fileAt } from "../papers/files";

/** The store from which papers and photos are downloaded, on a port of its own. */
export function filesApp(): Hono {
  const app = new Hono();
  app.use("*", cors({ origin: "*", exposeHeaders: ["content-disposition"] }));
  app.get("/:key/:name", (sent) => {
    const file = fileAt(sent.req.param("key"));
    if (!file) return sent.text("", 404);
    const { buffer, byteOffset, byteLength } = file.bytes();
    return new Response(new Uint8Array(buffer, byteOffset, byteLength).slice(), {
      headers: {
        "content-type": file.type,
        "content-disposition": `inline; filename*=UTF-8''${encodeURIComponent(file.name)}`,
        "cache-control": "private, no-store",
      },
    });
  });
  return app;
}
