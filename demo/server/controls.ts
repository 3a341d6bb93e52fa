/*
 * Builds a small Hono app through which tests change the state of the running demo: it adds
 * accounts, shifts an account's clock, leaves wishes that can delay or cut a later answer, and
 * expires sessions. Its guard is registered ahead of the routes, so it runs before each of them.
 * interfaceApp mounts the result under /_control.
 */
import type { HttpBindings } from "@hono/node-server";
import { getConnInfo } from "@hono/node-server/conninfo";
import { Hono } from "hono";
import { type Account, accountOf, addAccount, isAccountKind, listAccounts } from "../accounts/accounts";
import { expire } from "../accounts/sessions";
import { Body } from "./input";
import { movesOf, watched } from "./moved";
import { isLoopback } from "./origins";
import { dropWishes, makeWish } from "./wishes";

/**
 * The group keeps ^ in force for each form: 127.x, ::1 alone, and 127.x written as an IPv6
 * address.
 */
const LOCAL_ADDRESS = /^(127\.|::1$|::ffff:127\.)/;

/**
 * Counts accounts of all kinds together and is never reset, so no two made in one run share an
 * address.
 */
let made = 0;

function instant(text: string): number | undefined {
  const at = Date.parse(text);
  return Number.isNaN(at) ? undefined : at;
}

/** What journeys and developers may do to the residence from outside the app, on this machine only. */
export function controls(): Hono<{ Bindings: HttpBindings }> {
  const app = new Hono<{ Bindings: HttpBindings }>();

  app.use("*", async (sent, next) => {
    const url = new URL(sent.req.url);
    const origin = sent.req.header("origin");
    const near = LOCAL_ADDRESS.test(getConnInfo(sent).remote.address ?? "") && isLoopback(url.hostname);
    // Programs other than browsers often send no Origin, and pass. The text "null", which browsers
    // send for an opaque origin, doesn't parse as a URL and is refused.
    const own = !origin || (URL.canParse(origin) && isLoopback(new URL(origin).hostname));
    if (!near || !own) return sent.json({ error: "only from this machine" }, 403);
    await next();
  });

  const bodyOf = async (request: { json: () => Promise<unknown> }) =>
    new Body(await request.json().catch(() => undefined));
  const unknown = { error: "no such account" };
  const named = (body: Body): Account | undefined => accountOf(body.text("account"));

  app.get("/accounts", (sent) => sent.json(listAccounts()));

  app.post("/accounts", async (sent) => {
    const body = await bodyOf(sent.req);
    const kind = body.text("like") || "syndic";
    if (!isAccountKind(kind)) return sent.json(unknown, 404);
    const language = body.text("language");
    made += 1;
    const { email, password } = addAccount(kind, `${kind}.${made}@nelvo.test`, {
      ...(language === "fr" || language === "ar" ? { language } : {}),
      at: instant(body.text("now")),
      mustRead: body.flag("must_read"),
      codeAtSwitch: body.flag("code_at_switch"),
    });
    return sent.json({ email, password });
  });

  app.post("/later", async (sent) => {
    const body = await bodyOf(sent.req);
    const account = named(body);
    if (!account) return sent.json(unknown, 404);
    // The offset is in milliseconds and adds up over calls: 24 hours, then 2, move the clock by
    // 93,600,000.
    account.clock.offset += Number(body.text("hours")) * 3_600_000;
    return sent.json({});
  });

  app.post("/up", async (sent) => {
    const account = named(await bodyOf(sent.req));
    if (!account) return sent.json(unknown, 404);
    dropWishes(account.email);
    return sent.json({});
  });

  app.post("/next", async (sent) => {
    const body = await bodyOf(sent.req);
    const refusal = body.part("refuse");
    const status = Number(refusal.text("status"));
    const retryAfterSeconds = Number(refusal.text("retry_after")) || undefined;
    // An empty status counts as 0, so nothing is refused and the wish is left with its delay or
    // cut. An account that isn't found leaves the wish without one.
    makeWish({
      method: body.text("method") || "GET",
      path: body.text("path"),
      account: named(body)?.email,
      times: Number(body.text("times")) || 1,
      refuse: status ? { status, body: refusal.raw("body"), retryAfterSeconds } : undefined,
      delay: Number(body.text("delay")),
      cut: body.flag("cut"),
    });
    return sent.json({});
  });

  app.post("/watched", (sent) => sent.json([...watched()]));

  app.post("/moved", async (sent) => sent.json(movesOf((await bodyOf(sent.req)).text("account"))));

  app.post("/expire", async (sent) => {
    const body = await bodyOf(sent.req);
    const account = named(body);
    if (!account) return sent.json(unknown, 404);
    expire(account, body.flag("session"));
    return sent.json({});
  });

  return app;
}
