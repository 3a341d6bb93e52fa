import { Stack } from "expo-router";
import { type ReactNode, useState } from "react";
import { Keyboard, ScrollView, View } from "react-native";
import { useOnline } from "@/core/boot";
import { Button, metrics, SummaryBlock, spacing, useShowFault } from "@/ui";
import { FormFrame, SheetFrame, useFormClose } from "../frames";
import { type Read, ReadGate } from "./read";
import type { Submit } from "./submit";

export { type Submit, useSubmit } from "./submit";

type FootProps = {
  form: Pick<Submit, "submit" | "sending" | "saved" | "lines">;
  submit: string;
  destructive?: boolean;
  disabled?: boolean;
  /** What to know before sending; a refusal takes its place. */
  hint?: ReactNode;
  /** Takes the place of the hint and of the refusal, for a form that words its refusals itself. */
  summary?: ReactNode;
  /** Other buttons, under the one that sends. */
  more?: ReactNode;
};

/** What pins under every form: a hint or why it was refused, then the one button that sends. */
export function FormFoot({ form, submit, destructive, disabled, hint, summary, more }: FootProps) {
  const online = useOnline();
  const [presses, setPresses] = useState(0);
  useShowFault(presses, form.sending);
  const press = () => {
    setPresses(presses + 1);
    // What the answer says stands under the keyboard.
    Keyboard.dismiss();
    form.submit();
  };
  return (
    <>
      {/* As wide as the button; a long one scrolls where the foot has no more room. */}
      <ScrollView style={SUMMARY}>{summary ?? <Summary lines={form.lines} hint={hint} />}</ScrollView>
      <Button
        label={submit}
        variant={destructive ? "destructive" : "main"}
        busy={form.sending}
        disabled={!online || form.saved || disabled}
        onPress={press}
        testID="submit"
      />
      {more}
    </>
  );
}

const SUMMARY = { flexGrow: 0, marginHorizontal: -metrics.screenMargin, marginTop: -spacing.md };

function Summary({ lines, hint }: { lines: readonly string[]; hint: ReactNode }) {
  if (lines.length > 0) return <SummaryBlock tone="destructive" lines={lines} testID="form-summary" />;
  return typeof hint === "string" ? <SummaryBlock tone="info" lines={[hint]} testID="form-hint" /> : hint;
}

/** What is on its way stays as it was sent, and opens no picker that the form would leave behind. */
function Fields({ form, children }: { form: FootProps["form"]; children: ReactNode }) {
  return <View style={{ pointerEvents: form.sending || form.saved ? "none" : "auto" }}>{children}</View>;
}

type FormPageProps = FootProps & { title: string; dirty: boolean; children: ReactNode; testID?: string };

/** A full-screen form: it asks before it drops what was typed, and stays until its send has an answer. */
export function FormPage({ title, dirty, children, testID, ...foot }: FormPageProps) {
  const close = useFormClose(dirty, foot.form.sending, foot.form.saved);
  return (
    <FormFrame foot={<FormFoot {...foot} />} testID={testID}>
      <Stack.Screen options={{ title, ...close }} />
      <Fields form={foot.form}>{children}</Fields>
    </FormFrame>
  );
}

type FormGateProps<T> = { title: string; read: Read<T>; notFound?: string; children: (data: T) => ReactNode };

/** What a form needs before it opens. Until that is read there is nothing to type in; a failed read says so. */
export function FormGate<T>({ title, read, notFound, children }: FormGateProps<T>) {
  const close = useFormClose(false, false, false);
  if (read.data !== undefined) return children(read.data);
  return (
    <FormFrame>
      <Stack.Screen options={{ title, ...close }} />
      <ReadGate read={read} notFound={notFound}>
        {() => null}
      </ReadGate>
    </FormFrame>
  );
}

type SheetPageProps = FootProps & { title: string; body?: string; children: ReactNode; testID?: string };

export function SheetPage({ title, body, children, testID, ...foot }: SheetPageProps) {
  return (
    <SheetFrame title={title} body={body} foot={<FormFoot {...foot} />} testID={testID}>
      <Fields form={foot.form}>{children}</Fields>
    </SheetFrame>
  );
}
