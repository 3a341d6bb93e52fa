import { useIsFetching } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { Component, type ReactNode } from "react";
import { View } from "react-native";
import { ApiError } from "@/core/api";
import { SummaryBlock, useLowScreen } from "@/ui";
import { FormFrame, SheetFrame, useFormClose } from "../../frames";
import { useMe } from "../../me";
import { againOf, NOT_FOUND, type Read, ReadGate } from "../read";
import { type FootProps, FormFoot } from "./foot";
import { RecordAgain } from "./readFirst";

export { useDraft } from "./draft";
export { FootSummary, FormFoot, SendButton } from "./foot";
export { way } from "./howToSend";
export { type FormOf, useForm } from "./useForm";

/** What is on its way stays as it was sent, and opens no picker that the form would leave behind. */
function Fields({ form, children }: { form: FootProps["form"]; children: ReactNode }) {
  const inert = form.sending || form.saved;
  return (
    // A browser's keyboard would still get there; on a phone nothing else does.
    <View {...{ inert }} style={{ pointerEvents: inert ? "none" : "auto" }}>
      {children}
    </View>
  );
}

/** On a low screen what only advises leaves its room to the fields, and follows them. */
function useFoot(props: FootProps): { foot: ReactNode; advice?: ReactNode } {
  const low = useLowScreen();
  const { hint } = props;
  if (!low || typeof hint !== "string") return { foot: <FormFoot {...props} /> };
  return {
    foot: <FormFoot {...props} hint={undefined} />,
    advice: <SummaryBlock tone="info" lines={[hint]} small testID="advice" />,
  };
}

type FormPageProps = FootProps & {
  title: string;
  form: { dirty: boolean; unanswered: boolean };
  /** It was opened from another form: an arrow leads back there. */
  inner?: boolean;
  children: ReactNode;
  testID?: string;
};

/** A full-screen form: it asks before it drops what was typed, and stays until its send has an answer. */
export function FormPage({ title, inner = false, children, testID, ...foot }: FormPageProps) {
  const { form } = foot;
  const close = useFormClose(form.dirty, form.sending, form.saved, {
    unanswered: form.unanswered,
    partly: foot.partly,
  });
  const { advice, ...pinned } = useFoot(foot);
  return (
    <FormFrame {...pinned} testID={testID}>
      <Stack.Screen options={{ title, ...(!inner && close) }} />
      <Fields form={form}>{children}</Fields>
      {advice}
    </FormFrame>
  );
}

type SheetPageProps = FootProps & { title: string; body?: string; children: ReactNode; testID?: string };

/** A form in a bottom sheet. */
export function SheetPage({ title, body, children, testID, ...foot }: SheetPageProps) {
  const { advice, ...pinned } = useFoot(foot);
  return (
    <SheetFrame title={title} body={body} {...pinned} testID={testID}>
      <Fields form={foot.form}>{children}</Fields>
      {advice}
    </SheetFrame>
  );
}

type GateProps<T> = {
  title: string;
  /** All that the form can't do without (`together`). What may be missing is read beside it, in the form. */
  read: Read<T>;
  notFound?: string;
  /** As of its `FormPage`. */
  inner?: boolean;
  children: (data: T) => ReactNode;
};

type OpenProps<T> = { read: Read<T>; isOld: boolean; children: (data: T) => ReactNode; missing: ReactNode };

/**
 * Once open, a form stays: a record that was read again may ask for another read, which is not there yet or fails. Until
 * all is there, the form goes on with what it had.
 */
class Open<T> extends Component<OpenProps<T>, { last?: T }> {
  override state: { last?: T } = {};
  static getDerivedStateFromProps<T>({ read: { data }, isOld }: OpenProps<T>, { last }: { last?: T }) {
    return data === undefined || (isOld && last === undefined) ? null : { last: data };
  }
  override render() {
    const { last } = this.state;
    const { read, children, missing } = this.props;
    if (last === undefined) return missing;
    return <RecordAgain value={againOf(read)}>{children(last)}</RecordAgain>;
  }
}

/**
 * The user's own last write has changed it, and it is still being read: a form that opened on it would show what was just
 * corrected.
 */
const useIsOld = (data: unknown): boolean =>
  useIsFetching({
    predicate: ({ state }) => state.isInvalidated && state.status === "success" && isIn(data, state.data),
  }) > 0;

const isIn = (read: unknown, data: unknown): boolean =>
  read === data || (Array.isArray(read) && read.some((each) => isIn(each, data)));

/**
 * What a form needs before it opens. Until that is read there is nothing to type in; a first read that fails says so,
 * with a retry. Later ones never take a half-typed form away.
 */
export function FormGate<T>({ title, inner, children, ...gate }: GateProps<T>) {
  const missing = (
    <MissingForm title={title} inner={inner}>
      <Missing {...gate} />
    </MissingForm>
  );
  return (
    <Open read={gate.read} isOld={useIsOld(gate.read.data)} missing={missing}>
      {children}
    </Open>
  );
}

/** The same for a sheet. */
export function SheetGate<T>({ title, children, ...gate }: Omit<GateProps<T>, "inner">) {
  const missing = (
    <SheetFrame title={title}>
      <Missing {...gate} skeletons={3} />
    </SheetFrame>
  );
  return (
    <Open read={gate.read} isOld={useIsOld(gate.read.data)} missing={missing}>
      {children}
    </Open>
  );
}

function MissingForm({ title, inner, children }: Pick<FormPageProps, "title" | "inner" | "children">) {
  const close = useFormClose(false, false, false);
  return (
    <FormFrame>
      <Stack.Screen options={{ title, ...(!inner && close) }} />
      {children}
    </FormFrame>
  );
}

type MissingProps<T> = Omit<GateProps<T>, "title" | "inner" | "children"> & { skeletons?: number };

/** Nothing was read yet: placeholders, unless it failed, the account has no right to it, or the address doesn't name it. */
function Missing<T>({ read, ...gate }: MissingProps<T>) {
  const { data: me } = useMe();
  const unread = read.isForbidden ? FORBIDDEN : NOT_FOUND;
  const error = read.error ?? (me && read.isEnabled === false ? unread : null);
  return (
    <ReadGate read={{ ...read, data: undefined, error }} {...gate}>
      {() => null}
    </ReadGate>
  );
}

const FORBIDDEN = new ApiError({ status: 403, code: "PERMISSION_DENIED" });
