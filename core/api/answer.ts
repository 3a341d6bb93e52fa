import { isRecord, isText, textAt } from "../guards";
import { ApiError, type FieldErrors, NETWORK_ERROR, TIMEOUT, UNEXPECTED } from "./error";
import { type TransportAnswer, TransportFailure } from "./transport";

export type DownloadResult = { blob: Blob; fileName: string | null };

const isRefusal = (value: unknown): value is { message: string } => textAt(value, "message") !== "";

/** The fields of which the server says in words what is wrong. */
function fieldErrors(value: unknown): FieldErrors {
  if (!isRecord(value)) return {};
  const told = Object.entries(value).map(
    ([name, list]) => [name, Array.isArray(list) ? list.filter(isRefusal) : []] as const,
  );
  return Object.fromEntries(told.filter(([, list]) => list.length));
}

const ENCODED_NAME = /"(?:file|original)_name": ?"[^"]*%[0-9a-f]{2}/i;

/** Phones send the names of files encoded ("Photo%202025…"), and the server keeps them as they came. */
function readName(key: string, value: unknown): unknown {
  if ((key !== "file_name" && key !== "original_name") || !isText(value)) return value;
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text, ENCODED_NAME.test(text) ? readName : undefined);
  } catch {
    return undefined;
  }
}

/** Captive portals and proxies answer pages of their own, with any status. */
const notOurs = (status: number, requestId: string) => new ApiError({ status, code: UNEXPECTED, requestId });

/** What the caller takes from a good answer: nothing, the whole record, or a member that it can't do without. */
export type Due = "nothing" | "record" | { member: string };

function readAnswer({ status, body }: TransportAnswer, due: Due, requestId: string): unknown {
  const isEmpty = status === 204 || !isText(body) || body === "";
  const value = isEmpty ? undefined : parsed(body);
  const isWhole =
    due === "nothing"
      ? isEmpty || value !== undefined
      : isRecord(value) && (due === "record" || due.member in value);
  if (!isWhole) throw notOurs(status, requestId);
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
export async function open(answer: TransportAnswer, due: Due | "file", requestId: string) {
  if (answer.status < 200 || answer.status > 299) throw await refusal(answer, requestId);
  return due === "file" ? readDownload(answer, requestId) : readAnswer(answer, due, requestId);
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
