/*
 * Builds the app's API client, joining the server's origin, the XMLHttpRequest transport, the
 * phone's headers, the current locale and the session, so that a caller supplies none of them.
 */
import { ownHeaders } from "../device/phone";
import { locale } from "../messages/locale";
import { sessionLink } from "../session/link";
import { API_ORIGIN, USER_AGENT } from "../settings";
import { type ClientOptions, createClient } from "./client";
import { xhrTransport } from "./transport";

const createSyndicsApi = (options: ClientOptions) => createClient("syndics", options);

/** The one road to the server. */
export const api = createSyndicsApi({
  origin: API_ORIGIN,
  transport: xhrTransport,
  headers: () => ownHeaders(USER_AGENT),
  getLocale: locale.get,
  session: sessionLink,
});
