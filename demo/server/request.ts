import type { Body } from "./input";

export interface Request {
  method: string;
  /** Under the base of the interface: "/me/". */
  path: string;
  query: URLSearchParams;
  header: (name: string) => string | undefined;
  body: Body;
  /** The body as it came, by which a repeated request is known. */
  bodyText: string;
  hostName: string;
}

export interface Reply {
  status: number;
  body?: unknown;
  retryAfterSeconds?: number | undefined;
}
