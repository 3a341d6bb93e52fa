import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { isApiError } from "@/core/api";
import { useT } from "@/core/messages";
import { metrics, Row, Section, SkeletonRows, StateView, Text, toneTint, useTheme } from "@/ui";
import { useGoBack } from "../addresses";

/** What a screen needs to know of any read: a query, or several taken together. */
export type Read<T> = { data: T | undefined; error: unknown; refetch: () => Promise<unknown> };

type Wanted = Read<unknown> | false | "" | null | undefined;
type Data<R> = R extends Read<infer T> ? Exclude<T, undefined> : undefined;

/**
 * Several reads as one: there is data when all have theirs, and an error as soon as one of those missing failed.
 * One that isn't wanted may stand there as false: `together(me, !!id && record)`.
 */
export function together<const R extends readonly Wanted[]>(
  ...reads: R
): Read<{ [K in keyof R]: Data<R[K]> }> {
  const wanted = reads.filter((read) => !!read);
  const missing = wanted.filter(({ data }) => data === undefined);
  const data = reads.map((read) => (read ? read.data : undefined));
  return {
    data: missing.length ? undefined : (data as { [K in keyof R]: Data<R[K]> }),
    error: missing.find(({ error }) => error)?.error ?? null,
    refetch: () => Promise.all(wanted.map(({ refetch }) => refetch())),
  };
}

/** What to quote to support about a failure. In an Arabic line the reference keeps its own order. */
export function useReference(error: unknown): string | undefined {
  const t = useT("mobile.states");
  return isApiError(error) ? t("details", { id: error.requestId }) : undefined;
}

/** A record that was deleted meanwhile, or that the account may no longer see, goes off the screen. */
export function stillThere<T>(read: Read<T>): Read<T> {
  const { error } = read;
  const isGone = isApiError(error) && (error.status === 404 || error.status === 403);
  return isGone ? { ...read, data: undefined } : read;
}

/** A right that is taken back takes along what was read with it. */
export function permitted<T>(read: UseQueryResult<T>): Omit<UseQueryResult<T>, "data"> & Read<T> {
  return read.isEnabled ? read : { ...read, data: undefined };
}

type FailedProps = { error: unknown; notFound?: string; onRetry: () => void };

/** Why something can't be shown, with the way out that fits. */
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
  const { data } = stillThere(read);
  if (data !== undefined) return children(data);
  if (read.error)
    return <ReadFailed error={read.error} notFound={notFound} onRetry={() => void read.refetch()} />;
  return <SkeletonRows count={rows} />;
}

/** Some of the screen is missing. What could be read keeps its place in the middle of it. */
export function PartlyLoaded({ error, onRetry }: Omit<FailedProps, "notFound">) {
  const t = useT("mobile.states");
  const { colors } = useTheme();
  const reference = useReference(error);
  return (
    <Section>
      <Row
        icon="error"
        {...toneTint(colors, "destructive")}
        title={t("error")}
        value={t("retry")}
        valueTone="brand"
        ltrValue={false}
        onPress={onRetry}
        testID="partly-retry"
      />
      {/* Outside the button, where it can be copied. */}
      {reference && (
        <Text
          variant="footnote"
          tone="secondary"
          selectable
          style={{ paddingHorizontal: metrics.screenMargin }}
        >
          {reference}
        </Text>
      )}
    </Section>
  );
}
