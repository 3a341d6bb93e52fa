import type { UseQueryResult } from "@tanstack/react-query";
import type { ComponentProps, ReactNode } from "react";
import { ApiError, isApiError, isGone, useErrorText } from "@/core/api";
import { member } from "@/core/guards";
import { useT } from "@/core/messages";
import { metrics, Row, Section, SkeletonRows, StateView, SummaryBlock, Text, toneTint, useTheme } from "@/ui";
import { useGoBack, useToldOnTheWay } from "../addresses";
import { useMe } from "../me";
import type { Again } from "./again";

/** What a screen needs to know of any read: a query, or several taken together. */
export type Read<T> = {
  data: T | undefined;
  error: unknown;
  refetch: (options?: { throwOnError?: boolean }) => Promise<unknown>;
  /** False while nothing is asked of the server: a right is missing, or what the read depends on. */
  isEnabled?: boolean;
  /** It is the right to it that is missing. */
  isForbidden?: boolean;
  /** It was tried before, whatever came of it. */
  isFetched?: boolean;
  /** How a form reads it once more before it sends (`againOf`), where that takes more than `refetch`; null: it doesn't. */
  again?: Again | null;
};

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
  const again = wanted.flatMap((read) => againOf(read) ?? []);
  return {
    data: missing.length ? undefined : (data as { [K in keyof R]: Data<R[K]> }),
    error: missing.find(({ error }) => error)?.error ?? null,
    refetch: () => Promise.all(wanted.map(({ refetch }) => refetch())),
    isEnabled: !missing.length || missing.some(({ isEnabled }) => isEnabled !== false),
    isForbidden: missing.some(({ isForbidden }) => isForbidden),
    again: again.length ? async () => (await Promise.all(again.map((read) => read()))).every(Boolean) : null,
  };
}

/** How what a form was opened with is read once more, unless the form only needs it (`given`, `optional`). */
export function againOf({ again, data, refetch }: Read<unknown>): Again | null {
  if (again !== undefined) return again;
  // An answer that says the same is the same object. What wasn't there yet was in nobody's sight.
  return async () => {
    const now = member(await refetch({ throwOnError: true }), "data");
    return data === undefined || now === data;
  };
}

/** What a form needs and doesn't change, such as the rights of the user: `together(useContract(id), given(useMe()))`. */
export const given = <T,>(read: Read<T>): Read<T> => ({ ...read, again: null });

/**
 * A read that a form can open without: nothing, once it failed or may not be made. Among others:
 * `together(me, optional(supplier))`. Another try forgets the error, and must not take a half-typed form away.
 */
export function optional<T>(read: Read<T>): Read<T | null> {
  const isMissing = read.data === undefined && (read.error || read.isFetched || read.isEnabled === false);
  return { ...read, again: null, ...(isMissing && { data: null, error: null }) };
}

/** What to quote to support about a failure. In an Arabic line the reference keeps its own order. */
export function useReference(error: unknown): string | undefined {
  const t = useT("mobile.states");
  return isApiError(error) ? t("details", { id: error.requestId }) : undefined;
}

/** What an address names isn't there. */
export const NOT_FOUND = new ApiError({ status: 404, code: "NOT_FOUND" });

/** A record that was deleted meanwhile, or that the account may no longer see, goes off the screen. */
export const stillThere = <T,>(read: Read<T>): Read<T> =>
  isGone(read.error) ? { ...read, data: undefined } : read;

/** A right that is taken back takes along what was read with it. */
export function permitted<T>(read: UseQueryResult<T>): Omit<UseQueryResult<T>, "data"> & Read<T> {
  return read.isEnabled ? read : { ...read, data: undefined };
}

type FailedProps = {
  error: unknown;
  notFound?: string;
  /** Said of any failure where more than what could not be read is on the page: nobody has to leave it then. */
  failed?: string;
  /** Words the failure with the server's own sentence. */
  explainFailure?: boolean;
  onRetry: () => void;
};

/** Why something can't be shown, with the way out that fits. */
export function ReadFailed({ error, notFound, failed, explainFailure = false, onRetry }: FailedProps) {
  const t = useT("mobile.states");
  const errorText = useErrorText();
  const status = isApiError(error) ? error.status : 0;
  const back = { label: t("back"), onPress: useGoBack() };
  const reference = useReference(error);
  const retry = { label: t("retry"), onPress: onRetry };
  if (explainFailure) return <StateView icon="error" title={errorText(error)} action={retry} />;
  if (failed) return <StateView icon="error" title={failed} action={retry} details={reference} />;
  if (status === 404) return <StateView icon="info" title={notFound ?? t("notFound")} action={back} />;
  if (status === 403) return <StateView icon="lock" title={t("forbidden")} action={back} />;
  return <StateView icon="error" title={t("error")} action={retry} details={reference} />;
}

/** What was just recorded stays so, though its page can't be read. */
function Told() {
  const said = useToldOnTheWay();
  return said && <SummaryBlock tone="success" lines={[said]} testID="told" />;
}

type GateProps<T> = {
  read: Read<T>;
  notFound?: string;
  failed?: string;
  explainFailure?: boolean;
  /** Placeholder rows while the first answer is on its way. */
  skeletons?: number;
  children: (data: T) => ReactNode;
};

/**
 * Placeholders, then the content as soon as there is some. A read that fails later leaves what is shown; a first
 * read that fails says so, and is never taken for "there is none".
 */
export function ReadGate<T>({ read, skeletons = 5, children, ...words }: GateProps<T>) {
  const { data } = stillThere(read);
  if (data !== undefined) return children(data);
  if (read.error)
    return (
      <>
        <Told />
        <ReadFailed {...words} error={read.error} onRetry={() => void read.refetch()} />
      </>
    );
  return <SkeletonRows count={skeletons} />;
}

/** Staff of some buildings don't see what the others hold, nor what is the whole residence's: "none" is true of theirs. */
export function useSeenPart(): string | undefined {
  const t = useT("mobile.states");
  return useMe().data?.all_buildings === false ? t("yourBuildings") : undefined;
}

/** Stands in a section for the records of buildings when there are none. */
export function NoneRow({ title }: { title: string }) {
  return <Row title={title} titleTone="secondary" subtitle={useSeenPart()} wholeSubtitle />;
}

type RowProps = Pick<FailedProps, "error" | "onRetry">;

/** What a section would have told could not be read. It stands in the place of the rows. */
export function FailedRow({ error, onRetry }: RowProps) {
  const t = useT("mobile.states");
  const { colors } = useTheme();
  const reference = useReference(error);
  return (
    <>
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
    </>
  );
}

/** Some of the screen is missing. What could be read keeps its place in the middle of it. */
export const PartlyLoaded = (props: RowProps) => (
  <Section>
    <FailedRow {...props} />
  </Section>
);

type ReadSectionProps<T> = Omit<ComponentProps<typeof Section>, "children"> & {
  read: Read<T>;
  /** Placeholder rows while the first answer is on its way. */
  skeletons?: number;
  children: (data: T) => ReactNode;
};

/** A section of a record with a read of its own: its rows, placeholders for them, or the failure with a retry. */
export function ReadSection<T>({ read, skeletons = 2, children, ...section }: ReadSectionProps<T>) {
  const { data, error, refetch } = read;
  return (
    <Section {...section}>
      {data !== undefined ? (
        children(data)
      ) : error ? (
        <FailedRow error={error} onRetry={() => void refetch()} />
      ) : (
        <SkeletonRows count={skeletons} />
      )}
    </Section>
  );
}
