import { type Account, accountOf } from "../accounts/accounts";
import { readsOf } from "../reads";
import { dayAt, yearOf } from "../world/days";
import { Body } from "./input";
import type { Reply, Request } from "./request";

/** A write, and the addresses that answered otherwise after it. */
interface Move {
  write: string;
  moved: string[];
}

interface Watch {
  account: Account | undefined;
  moves: Move[];
}

/** By the address that the account had at first. */
const watches = new Map<string, Watch>();

/** The addresses that are watched, with the keys that the app keeps them by. */
export const watched = () => readsOf(yearOf(dayAt(Date.now())));

/** What the writes of an account have moved since this was asked last; nothing is kept before it is asked. */
export function movesOf(email: string): Move[] {
  const watch = watches.get(email) ?? { account: accountOf(email), moves: [] };
  watches.set(email, watch);
  return watch.moves.splice(0);
}

/** Also stands in a read of its own, which is the one that screens go by. */
const ELSEWHERE = /"unread_notification_count":\d+/;

/** Works as asked, and writes down for journeys what the answer to a write has moved. */
export function watching(
  account: Account | undefined,
  request: Request,
  work: (request: Request) => Reply,
): Reply {
  const watch = account && [...watches.values()].find((each) => each.account === account);
  if (!watch || request.method === "GET") return work(request);
  const addresses = [...watched().keys()];
  const readAll = () => addresses.map((address) => textAt(address, request, work));
  const before = readAll();
  const reply = work(request);
  const after = readAll();
  const moved = addresses.filter((_, at) => before[at] !== after[at]);
  watch.moves.push({ write: `${request.method} ${request.path}`, moved });
  return reply;
}

function textAt(address: string, request: Request, work: (request: Request) => Reply): string | undefined {
  const { pathname: path, searchParams: query } = new URL(address, "http://demo");
  try {
    const { body } = work({
      ...request,
      method: "GET",
      path,
      query,
      body: new Body(undefined),
      bodyText: "",
    });
    return JSON.stringify(body)?.replace(ELSEWHERE, "");
  } catch {
    // Not there, or not for this account.
    return undefined;
  }
}
