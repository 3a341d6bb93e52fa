export type { RequestWith } from "./client";
export {
  ApiError,
  type FieldErrors,
  fieldError,
  isApiError,
  isForbidden,
  isGone,
  isOutdated,
  isRefused,
  isUnanswered,
  matchesOf,
  NETWORK_ERROR,
  TIMEOUT,
  UNEXPECTED,
} from "./error";
export { api } from "./instance";
export type { Named, NameOnly } from "./named";
export { type Choices, nextPage, PAGE_SIZE, type PagedList } from "./paging";
export { useErrorText } from "./useErrorText";
