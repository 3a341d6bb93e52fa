import { useT } from "../messages";
import { isApiError, TIMEOUT } from "./error";

/** The one sentence that a screen shows for a failed call. The server words its own refusals. */
export function useErrorText(): (thrown: unknown) => string {
  const t = useT("errors");
  return (thrown) => {
    if (!isApiError(thrown)) return t("_unexpected", { requestId: "—" });
    if (thrown.status === 0) return t(thrown.code === TIMEOUT ? "_timeout" : "_network");
    if (thrown.status === 429 && thrown.retryAfterSeconds)
      return t("RATE_LIMITED", { seconds: Math.ceil(thrown.retryAfterSeconds) });
    return thrown.message || t("_unexpected", { requestId: thrown.requestId || "—" });
  };
}
