import type { Language } from "@/core/format";
import { isGranted } from "@/shell/permissions";
import { type Account, accountOf } from "../accounts/accounts";
import { rightsOf } from "../accounts/rights";
import { formerAccount, type Session, sessionOf, sessionOfRefresh } from "../accounts/sessions";
import { challengeAccount } from "../accounts/steps";
import { wake } from "../world/past";
import type { Words } from "../world/words";
import { type Call, findRoute } from "./calls";
import { Query } from "./input";
import { watching } from "./moved";
import { atWork, forbidden, notFound, Refusal, signedOut, unknownFields } from "./refusal";
import type { Reply, Request } from "./request";
import { type Wish, wishFor } from "./wishes";

/** How the reply travels: a journey may delay it, or lose it after the work was done. */
export interface Sending {
  reply: Reply;
  wish: Wish | undefined;
}

interface Given {
  request: string;
  reply: Reply;
  /** Until this instant the work goes on: a repeat has to wait. */
  until: number;
}

/** Answers given to writes, by key. A repeat after a success gets the same answer again. */
const given = new Map<string, Given>();

function told(refusal: Refusal, language: Language, requestId: string): Reply {
  const say = (words: Words) => words[language];
  const errors = Object.fromEntries(
    Object.entries(refusal.fields).map(([name, words]) => [name, [{ message: say(words) }]]),
  );
  return {
    status: refusal.status,
    body: {
      code: refusal.code,
      message: say(refusal.words),
      request_id: requestId,
      errors,
      ...refusal.extra,
    },
    retryAfterSeconds: refusal.retryAfterSeconds,
  };
}

const tokenOf = (request: Request) => /^Bearer (.+)$/.exec(request.header("authorization") ?? "")?.[1] ?? "";

/** Whose request it is; before there is a session, the body tells. */
function accountFor(request: Request, session: Session | null): Account | undefined {
  const { body } = request;
  return (
    session?.account ??
    formerAccount(tokenOf(request)) ??
    accountOf(body.text("email")) ??
    challengeAccount(body.text("challenge_token")) ??
    sessionOfRefresh(body.text("refresh_token"))?.account
  );
}

function work(request: Request, language: Language, session: Session | null): Reply {
  const match = findRoute(request.method, request.path);
  if (!match) throw notFound();
  const { route, path } = match;
  const { body, hostName } = request;
  const call = { path, query: new Query(request.query), body, language, hostName };
  if (!session && route.guard !== "open") throw signedOut();
  if (session && route.guard !== "open" && !isGranted(rightsOf(session.account), route.guard))
    throw forbidden();
  // Only calls without a guard run without a session, and they are typed to read neither.
  if (session) wake(session.residence.world);
  const answer = route.work({ ...call, session, world: session?.residence.world } as Call);
  // Nobody would notice otherwise: a misspelt field is simply never recorded, a misspelt filter leaves out no row.
  // Many calls read their body bit by bit, so this is known only at the end: the books keep what was done until then.
  const unread = [...body.unread, ...call.query.unread];
  if (unread.length) {
    // The app may say no more than that something went wrong.
    console.error(`${request.method} ${request.path}: the server doesn't know ${unread.join(", ")}`);
    throw unknownFields(unread);
  }
  return answer === undefined ? { status: 204 } : { status: 200, body: answer };
}

/** The whole road of one call, from its headers to its reply. */
export function answer(request: Request): Sending {
  const language = request.header("accept-language")?.startsWith("ar") ? "ar" : "fr";
  const requestId = request.header("x-request-id") ?? "";
  const session = sessionOf(tokenOf(request));
  const account = accountFor(request, session);
  const wish = wishFor(request, account);
  if (wish?.refuse) return { reply: wish.refuse, wish };

  const idempotencyKey = request.method !== "GET" && request.header("idempotency-key");
  const key = idempotencyKey && `${account?.email} ${idempotencyKey}`;
  const text = `${request.method} ${request.path} ${request.bodyText}`;
  const before = key ? given.get(key) : undefined;
  try {
    if (before?.request === text) {
      if (before.until > Date.now()) throw atWork();
      return { reply: before.reply, wish };
    }
    const reply = watching(account, request, (each) => work(each, language, session));
    if (key) given.set(key, { request: text, reply, until: Date.now() + (wish?.delay ?? 0) });
    return { reply, wish };
  } catch (error) {
    if (error instanceof Refusal) return { reply: told(error, language, requestId), wish };
    throw error;
  }
}
