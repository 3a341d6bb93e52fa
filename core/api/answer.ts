import { ApiError, type FieldErrors, NETWORK_ERROR, TIMEOUT, UNEXPECTED } from "./error";
import { type TransportAnswer, TransportFailure } from "./transport";

export type DownloadResult = { blob: Blob; fileName: string | null };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const isText = (value: unknown): value is string => typeof value === "string";

const isRefusals = (entry: [string, unknown]): entry is [string, { message: string }[]] =>
  Array.isArray(entry[1]);

const fieldErrors = (value: unknown): FieldErrors =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).filter(isRefusals)) : {};

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Captive portals and proxies answer pages of their own, with any status. */
const notOurs = (status: number, requestId: string) => new ApiError({ status, code: UNEXPECTED, requestId });

function readAnswer({ status, body }: TransportAnswer, requestId: string): unknown {
  if (status === 204 || !isText(body) || body === "") return undefined;
  const value = parsed(body);
  if (value === undefined) throw notOurs(status, requestId);
  return value;
}

function readDownload({ status, body, header }: TransportAnswer, requestId: string): DownloadResult {
  if (isText(body)) throw notOurs(status, requestId);
  const name = /filename="?([^";]+)/i.exec(header("content-disposition") ?? "")?.[1];
  return { blob: body, fileName: name?.trim() || null };
}

async function refusal({ status, body, header }: TransportAnswer, requestId: string): Promise<ApiError> {
  const value = parsed(isText(body) ? body : await new Response(body).text());
  const { code, message, request_id, errors, ...extra } = isRecord(value) ? value : {};
  const retryAfter = header("retry-after");
  const seconds = retryAfter === null || retryAfter.trim() === "" ? Number.NaN : Number(retryAfter);
  return new ApiError({
    status,
    code: isText(code) ? code : UNEXPECTED,
    message: isText(message) ? message : "",
    requestId: isText(request_id) ? request_id : requestId,
    errors: fieldErrors(errors),
    extra,
    retryAfterSeconds: Number.isFinite(seconds) ? seconds : null,
  });
}

/** The value of a good answer; throws an `ApiError` for any other. */
export async function open(answer: TransportAnswer, kind: "text" | "blob", requestId: string) {
  if (answer.status < 200 || answer.status > 299) throw await refusal(answer, requestId);
  return kind === "blob" ? readDownload(answer, requestId) : readAnswer(answer, requestId);
}

/** Whatever a call threw, as the one error that callers know. */
export function toApiError(thrown: unknown, requestId: string): ApiError {
  if (thrown instanceof ApiError) return thrown;
  const isStopped = thrown instanceof TransportFailure && thrown.kind === "stopped";
  return new ApiError({
    status: 0,
    code: isStopped ? TIMEOUT : NETWORK_ERROR,
    message: thrown instanceof Error ? thrown.message : String(thrown),
    requestId,
  });
}
