import type { ReactNode } from "react";
import { isApiError } from "@/core/api";
import { ltr } from "@/core/format";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { SkeletonRows, StateView } from "@/ui";

/** What a screen needs to know of any read: a query, or several taken together. */
export type Read<T> = { data: T | undefined; error: unknown; refetch: () => Promise<unknown> };

type Data<R> = R extends { data: infer T } ? Exclude<T, undefined> : never;

/** Several reads as one: there is data when all have theirs, and an error as soon as one of those missing failed. */
export function together<const R extends readonly Read<unknown>[]>(
  ...reads: R
): Read<{ [K in keyof R]: Data<R[K]> }> {
  const missing = reads.filter((read) => read.data === undefined);
  return {
    data: missing.length ? undefined : (reads.map((read) => read.data) as { [K in keyof R]: Data<R[K]> }),
    error: missing.find((read) => read.error)?.error ?? null,
    refetch: () => Promise.all(reads.map((read) => read.refetch())),
  };
}

/** What to quote to support about a failure. In an Arabic line the reference keeps its own order. */
export function useReference(error: unknown): string | undefined {
  const t = useT("mobile.states");
  return isApiError(error) ? t("details", { id: ltr(error.requestId) }) : undefined;
}

type FailedProps = { error: unknown; notFound?: string; onRetry: () => void };

/** Why a record can't be shown, with the way out that fits. */
export function ReadFailed({ error, notFound, onRetry }: FailedProps) {
  const t = useT("mobile.states");
  const status = isApiError(error) ? error.status : 0;
  const back = { label: t("back"), onPress: useGoBack() };
  const reference = useReference(error);
  if (status === 404) return <StateView icon="info" title={notFound ?? t("notFound")} action={back} />;
  if (status === 403) return <StateView icon="lock" title={t("forbidden")} action={back} />;
  return (
    <StateView
      icon="error"
      title={t("error")}
      action={{ label: t("retry"), onPress: onRetry }}
      details={reference}
    />
  );
}

type GateProps<T> = {
  read: Read<T>;
  notFound?: string;
  /** Placeholder rows while the first answer is on its way. */
  rows?: number;
  children: (data: T) => ReactNode;
};

/**
 * Placeholders, then the content as soon as there is some. A read that fails later leaves what is shown; a first
 * read that fails says so, and is never taken for "there is none".
 */
export function ReadGate<T>({ read, notFound, rows = 5, children }: GateProps<T>) {
  if (read.data !== undefined) return children(read.data);
  if (read.error)
    return <ReadFailed error={read.error} notFound={notFound} onRetry={() => void read.refetch()} />;
  return <SkeletonRows count={rows} />;
}
