export type { DownloadResult } from "./answer";
export { type Client, createClient, newIdempotencyKey, type RequestOptions } from "./client";
export type { Endpoint } from "./endpoints";
export {
  ApiError,
  type FieldErrors,
  fieldError,
  isApiError,
  NETWORK_ERROR,
  TIMEOUT,
  UNEXPECTED,
} from "./error";
export { api, createSyndicsApi } from "./instance";
export { nextPage, type PagedList } from "./paging";
export { useErrorText } from "./useErrorText";
