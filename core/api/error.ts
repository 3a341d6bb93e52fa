export const NETWORK_ERROR = "NETWORK_ERROR";
export const TIMEOUT = "TIMEOUT";
export const UNEXPECTED = "UNEXPECTED";

/** What the server refuses, by its own name of the field; the messages are in the user's language. */
export type FieldErrors = Readonly<Record<string, readonly { readonly message: string }[]>>;

type Details = {
  status: number;
  code: string;
  message?: string;
  requestId?: string;
  errors?: FieldErrors;
  extra?: Readonly<Record<string, unknown>>;
  retryAfterSeconds?: number | null;
  isAtWork?: boolean;
};

/** The one error of the API client. */
export class ApiError extends Error {
  override name = "ApiError";
  /** 0 when no answer arrived. */
  readonly status: number;
  readonly code: string;
  readonly requestId: string;
  readonly errors: FieldErrors;
  /** The refusal's other fields, for the screens that know its code. */
  readonly extra: Readonly<Record<string, unknown>>;
  readonly retryAfterSeconds: number | null;
  /** The answer to a repeated request: the server is still at work on the first one. */
  readonly isAtWork: boolean;

  constructor(details: Details) {
    super(details.message ?? "");
    this.status = details.status;
    this.code = details.code;
    this.requestId = details.requestId ?? "";
    this.errors = details.errors ?? {};
    this.extra = details.extra ?? {};
    this.retryAfterSeconds = details.retryAfterSeconds ?? null;
    this.isAtWork = details.isAtWork ?? false;
  }
}

export const isApiError = (thrown: unknown): thrown is ApiError => thrown instanceof ApiError;

/**
 * Nobody knows whether a write was done: no answer came, or one that isn't the server's own, such as the page of a
 * proxy that had waited long enough.
 */
export const isUnanswered = (thrown: unknown): boolean =>
  isApiError(thrown) &&
  (thrown.status === 0 ||
    thrown.isAtWork ||
    (thrown.code === UNEXPECTED && (thrown.status < 400 || thrown.status >= 500)));

/** Turned away at the door: signed out, too slow, too early, too often. */
const NOT_READ = [401, 408, 425, 429];

/** The server itself said no to this request, so its work was not done. Sent once more, it is new work. */
export const isRefused = (thrown: unknown): boolean =>
  isApiError(thrown) &&
  !thrown.isAtWork &&
  thrown.status >= 400 &&
  thrown.status < 500 &&
  thrown.code !== UNEXPECTED &&
  thrown.retryAfterSeconds === null &&
  !NOT_READ.includes(thrown.status);

/** The account lacks the right, or has lost it. */
export const isForbidden = (error: unknown): error is ApiError => isApiError(error) && error.status === 403;

/** The record was deleted, or the account may not see it: another try changes nothing. */
export const isGone = (error: unknown): boolean =>
  isForbidden(error) || (isApiError(error) && error.status === 404);

/**
 * The record isn't as the app knows it any more: somebody else has changed or removed it. So it is too when what was
 * sent is refused, but none of its fields.
 */
export const isOutdated = (thrown: unknown): boolean =>
  isApiError(thrown) &&
  (thrown.status === 404 ||
    thrown.status === 409 ||
    (thrown.status === 422 && !Object.keys(thrown.errors).length));

/** What is in the books already and looks like what was sent, as the refusal of a duplicate names it. */
export const matchesOf = <Match>(
  { matches }: ApiError["extra"],
  isMatch: (value: unknown) => value is Match,
): Match[] => (Array.isArray(matches) ? matches.filter(isMatch) : []);

/** The server's first refusal of a field. */
export function fieldError(thrown: unknown, field: string): string | undefined {
  return isApiError(thrown) ? thrown.errors[field]?.[0]?.message : undefined;
}
