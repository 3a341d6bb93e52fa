/*
 * Turns HTTP requests into plain calls, and plain replies back into HTTP. serveCall reads the
 * body, hands everything to answer, then carries out the wish that came back with the reply and
 * picks the form of the response. interfaceApp puts CORS ahead of its routes, so the controls and
 * sign-up pages pass through it too.
 */
import type { HttpBindings } from "@hono/node-server";
import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response";
import { type Context, Hono } from "hono";
import { cors } from "hono/cors";
import { PDF } from "../papers/files";
import { answer } from "./answer";
import { controls } from "./controls";
import { Body, type Upload } from "./input";
import { mayAsk } from "./origins";
import { signUpPage } from "./signUp";

const BASE = "/syndics/v1";

type Sent = Context<{ Bindings: HttpBindings }>;

/** Phones send the name of a file encoded: titles, lists and the log are made from it as it reads. */
function nameOf({ name }: File): string {
  try {
    // re%C3%A7u.pdf becomes reçu.pdf. A stray percent sign, as in 50%.pdf, makes the decoding
    // throw, and the name stays as it came.
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/**
 * Gives the body both parsed and as text. For a form with a file, its name and size stand in the
 * text for the bytes. For JSON that doesn't parse, the Body gets undefined while the text is kept.
 */
async function bodyOf({ req }: Sent): Promise<{ body: Body; text: string }> {
  if (req.header("content-type")?.startsWith("multipart/form-data")) {
    const { file, ...fields } = await req.parseBody();
    if (!(file instanceof File)) return { body: new Body(fields), text: JSON.stringify(fields) };
    const bytes = new Uint8Array(await file.arrayBuffer());
    const upload: Upload = { name: nameOf(file), type: file.type, bytes };
    return { body: new Body(fields, upload), text: JSON.stringify([fields, file.name, file.size]) };
  }
  const text = await req.text();
  try {
    return { body: new Body(text ? JSON.parse(text) : undefined), text };
  } catch {
    return { body: new Body(undefined), text };
  }
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function serveCall(sent: Sent): Promise<Response> {
  const { req } = sent;
  const url = new URL(req.url);
  const { body, text } = await bodyOf(sent);
  // The path loses its prefix: /syndics/v1/units reaches answer as /units.
  const { reply, wish } = answer({
    method: req.method,
    path: url.pathname.slice(BASE.length),
    query: url.searchParams,
    header: (name) => req.header(name),
    body,
    bodyText: text,
    hostName: url.hostname,
  });
  if (wish?.delay && !wish.cut) await wait(wish.delay);
  if (wish?.cut) {
    // Only once an answer has begun does a browser not ask again by itself.
    const { incoming, outgoing } = sent.env;
    // Two bytes are promised and one is sent. The socket is destroyed only in the write's
    // callback, so the client sees an answer that breaks off midway.
    outgoing.writeHead(200, { "content-length": 2 });
    outgoing.write("{", () => incoming.socket.destroy());
    return RESPONSE_ALREADY_SENT;
  }
  const headers: Record<string, string> = { "cache-control": "no-store" };
  if (reply.retryAfterSeconds !== undefined) headers["retry-after"] = String(reply.retryAfterSeconds);
  // Response.json(undefined) would throw, so replies without a body leave here.
  if (reply.body === undefined) return new Response(null, { status: reply.status, headers });
  // Must come before the JSON branch, which would write the bytes out as an object of numbers.
  if (reply.body instanceof Uint8Array)
    return new Response(reply.body.slice(), { headers: { ...headers, "content-type": PDF } });
  return Response.json(reply.body, { status: reply.status, headers });
}

/** The interface that the app talks to, and the controls of the journeys beside it. */
export function interfaceApp(): Hono<{ Bindings: HttpBindings }> {
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.use(
    "*",
    cors({
      // With credentials a browser refuses "*", so the asking origin itself is sent back, or null,
      // which leaves the header out.
      origin: (origin, { req }) => (mayAsk(origin, new URL(req.url).hostname) ? origin : null),
      credentials: true,
      exposeHeaders: ["retry-after", "content-disposition", "x-request-id"],
      maxAge: 3600,
    }),
  );
  app.all(`${BASE}/*`, serveCall);
  app.route("/_control", controls());
  for (const language of ["fr", "ar"] as const)
    app.get(`/${language}/sign-up`, (sent) => sent.html(signUpPage(language)));
  app.get("/policy.json", (sent) => sent.json({ minimum_version: { android: "1.0.0" } }));
  app.onError((error, sent) => {
    console.error(`${sent.req.method} ${sent.req.path}`, error);
    return sent.json({ code: "INTERNAL_ERROR", request_id: sent.req.header("x-request-id") ?? "" }, 500);
  });
  return app;
}
