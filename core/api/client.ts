import { randomId } from "../device/random";
import type { Language } from "../format";
import { fillPath, type PathValues, type Query, queryString } from "./address";
import { type DownloadResult, type Due, open, toApiError } from "./answer";
import type { AnswerOf, Bodies, BodyOf, Unread } from "./answers";
import type { Endpoint } from "./endpoints";
import { type SessionLink, sharedRenewal } from "./renewal";
import type { Arrival, Transport } from "./transport";

const TIMEOUT_MS = 30_000;
/** A 20 MB file on a slow line. */
const UPLOAD_TIMEOUT_MS = 600_000;
/** For what is never given again: a line that was gone for minutes may still bring the rest. */
const ONLY_ONCE_TIMEOUT_MS = 600_000;

export type Method = "GET" | "POST" | "PATCH" | "PUT" | "DELETE";
/** The path templates that the server knows under a method. */
export type PathOf<M extends Method, E = Endpoint> = E extends `${M} ${infer Path}` ? Path : never;
/** The names between braces in a path template. */
export type Holes<Path> = Path extends `${string}{${infer Name}}${infer Rest}` ? Name | Holes<Rest> : never;

type RequestOptions<Body = object> = {
  path?: PathValues;
  query?: Query;
  /** A plain object goes as JSON, form data as it is. */
  body?: Body;
  /** Repeat it to send the same write again without doing it twice. */
  idempotencyKey?: string;
  signal?: AbortSignal;
  onUploadProgress?: (fraction: number) => void;
};

type DownloadOptions = RequestOptions & {
  onArrival?: (arrival: Arrival) => void;
  /** The server gives the file a single time. */
  onlyOnce?: boolean;
};

/** A request on its way to the call that it is for. */
export type RequestWith<Body> = RequestOptions<Body> & { body: Body };

/** The template's holes decide whether `path` is asked for, and with which names. */
type PathFor<Path> = [Holes<Path>] extends [never]
  ? unknown
  : { path: Readonly<Record<Holes<Path>, string | number>> };

/** Whoever must give a path or a body must give options. */
type OptionsFor<Path, Options = RequestOptions, Needs = unknown> = unknown extends PathFor<Path> & Needs
  ? [options?: Options]
  : [options: Options & PathFor<Path> & Needs];

/** The path alone decides what comes back. */
type Read = <Path extends PathOf<"GET">>(
  path: Path,
  ...options: OptionsFor<Path>
) => Promise<AnswerOf<`GET ${Path}`>>;

type NoUnread<Name> = [Name] extends [never] ? unknown : { body: { unknown: Name } };
/** A write whose body was declared is never sent without. */
type BodyFor<Call> = [Call] extends [keyof Bodies] ? { body: object } : unknown;

/**
 * Most writes need nothing of their answer. Whoever reads from it names in `needs` the member that must be there: without
 * it the answer counts as lost on the way, since the work was done and can be asked about with the same key.
 */
type Write<M extends Method> = <
  Path extends PathOf<M>,
  Given extends BodyOf<`${M} ${Path}`>,
  Needed extends keyof AnswerOf<`${M} ${Path}`> = never,
>(
  path: Path,
  ...options: OptionsFor<
    Path,
    RequestOptions<Given> & { needs?: Needed } & NoUnread<Unread<`${M} ${Path}`, Given>>,
    BodyFor<`${M} ${Path}`>
  >
) => Promise<[Needed] extends [never] ? unknown : AnswerOf<`${M} ${Path}`>>;

export interface Client {
  get: Read;
  post: Write<"POST">;
  patch: Write<"PATCH">;
  put: Write<"PUT">;
  delete: Write<"DELETE">;
  download: <Path extends PathOf<"GET">>(
    path: Path,
    ...options: OptionsFor<Path, DownloadOptions>
  ) => Promise<DownloadResult>;
}

export type ClientOptions = {
  origin: string;
  transport: Transport;
  /** Extra headers, asked for at every attempt. */
  headers: () => Readonly<Record<string, string>>;
  getLocale: () => Language;
  session: SessionLink;
};

export const newIdempotencyKey = randomId;

/** Nobody is left to hear what was asked for another user or another residence. */
const dropped = () => new Promise<never>(() => undefined);

export function createClient(name: string, options: ClientOptions): Client {
  const { session } = options;
  const base = `${options.origin.replace(/\/$/, "")}/${name}/v1`;
  const renew = sharedRenewal(session);

  async function send(
    method: Method,
    template: string,
    given: DownloadOptions & { needs?: string } = {},
    due: Due | "file" = given.needs ? { member: given.needs } : "nothing",
  ) {
    const path = fillPath(template, given.path);
    const isSwitch = path === "/me/residences/switch/";
    const credentials = isSwitch || path.startsWith("/auth/");
    // These calls change or renew the session; all others are made within it.
    const within = !isSwitch && !path.startsWith("/auth/mobile/");
    const requestId = randomId();
    const key = method === "GET" ? undefined : (given.idempotencyKey ?? randomId());
    const isForm = given.body instanceof FormData;
    const timeout = isForm ? UPLOAD_TIMEOUT_MS : given.onlyOnce ? ONLY_ONCE_TIMEOUT_MS : TIMEOUT_MS;

    const attempt = async () => {
      const token = session.getAccessToken();
      try {
        const answer = await options.transport({
          method,
          url: base + path + queryString(given.query),
          headers: {
            ...options.headers(),
            "Accept-Language": options.getLocale(),
            "X-Request-Id": requestId,
            ...(token !== null && { Authorization: `Bearer ${token}` }),
            ...(key !== undefined && { "Idempotency-Key": key }),
            ...(given.body && !isForm && { "Content-Type": "application/json" }),
          },
          body: given.body instanceof FormData ? given.body : given.body && JSON.stringify(given.body),
          timeout,
          credentials,
          answer: due === "file" ? "blob" : "text",
          signal: given.signal,
          onUploadProgress: given.onUploadProgress,
          onArrival: given.onArrival,
        });
        return await open(answer, due, requestId);
      } catch (thrown) {
        throw toApiError(thrown, requestId);
      }
    };

    const number = session.number();
    const isOver = () => session.number() !== number;
    if (within) await session.settled?.();
    if (isOver()) return dropped();
    const token = session.getAccessToken();
    try {
      const answer = await attempt();
      return within && isOver() ? dropped() : answer;
    } catch (thrown) {
      const error = toApiError(thrown, requestId);
      if (error.status !== 401 || credentials || session.getAccessToken() === null) throw error;
      // The server may have ended the session for the residence that is about to open.
      await session.settled?.();
      // What was asked in one session is never asked again in the next, which may be another residence.
      if (isOver()) throw error;
      // Another call may have renewed the token while this one was on its way.
      if (session.getAccessToken() === token) {
        const renewed = await renew().catch((failure) => {
          throw toApiError(failure, requestId);
        });
        if (isOver()) throw error;
        if (!renewed) {
          session.end();
          throw error;
        }
      }
      const answer = await attempt();
      return isOver() ? dropped() : answer;
    }
  }

  const write = (method: Method) => (path: string, given?: RequestOptions) => send(method, path, given);

  // The server is taken at its word: what comes back has the type that was declared for the call.
  return {
    get: (path: string, given?: RequestOptions) => send("GET", path, given, "record"),
    post: write("POST"),
    patch: write("PATCH"),
    put: write("PUT"),
    delete: write("DELETE"),
    download: (path: string, given?: DownloadOptions) => send("GET", path, given, "file"),
  } as Client;
}
