import type { ComponentProps } from "react";
import { typedPhone } from "@/core/format";
import { isNoAmount } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { Section, SwitchRow, TextField, type Theirs, AmountField as TypedAmount } from "@/ui";
import { type Uploads, useUploadRows } from "../../files";
import { CODE, PHONE } from "./inputs";

export const REASON_MIN = 3;
export const REASON_MAX = 500;

/** Whether a reason says enough, and not too much, to be kept with what it explains. */
export const isReason = (text: string, min = REASON_MIN) => {
  const { length } = text.trim();
  return length >= min && length <= REASON_MAX;
};

/** Why something is cancelled, removed or corrected: `<ReasonField label={t("reason")} {...form.field("reason")} />`. */
export const ReasonField = (props: ComponentProps<typeof TextField>) => (
  <TextField maxLength={REASON_MAX} multiline autoFocus {...props} />
);

/** The number of a cheque, a slip or an invoice: it is kept as it stands on the paper. */
export const CodeField = (props: ComponentProps<typeof TextField>) => <TextField {...CODE} {...props} />;

/** In characters, as the server keeps most phone numbers. */
const PHONE_MAX = 30;

/** Too long a number is told, and refused by the server. Cut short without a word, it would call nobody, or somebody else. */
export function PhoneField({
  maxLength = PHONE_MAX,
  onChangeText,
  ...props
}: ComponentProps<typeof TextField>) {
  const tooLong = useT("mobile.form")("phoneLong");
  const isLong = (props.value ?? "").trim().length > maxLength;
  return (
    <TextField
      {...PHONE}
      {...props}
      onChangeText={(text) => onChangeText?.(typedPhone(text))}
      {...(isLong && { error: tooLong, theirs: undefined })}
    />
  );
}

export function PasswordField(props: ComponentProps<typeof TextField>) {
  const t = useT("mobile.signIn");
  return (
    <TextField secureTextEntry reveal={{ show: t("show"), hide: t("hide") }} direction="ltr" {...props} />
  );
}

/** What to say of a text that is no amount: the form's own words, or how to write thousands where they were marked. */
export function useUnreadAmount() {
  const marks = useT("mobile.form")("amountMarks");
  return (typed: string, own: string): string | undefined =>
    isNoAmount(typed) ? (/\d[.,\u066b\u066c]\d/.test(typed) ? marks : own) : undefined;
}

type AmountProps = Omit<ComponentProps<typeof TypedAmount>, "currency"> & {
  /** The form's own words show how thousands are written. */
  showsHow?: boolean;
};

/**
 * Money: `<AmountField label={t("amount")} {...form.field("amount")} />`. To whoever typed 1.500 a form that asks for
 * more than zero would say nothing of use.
 */
export function AmountField({ error, showsHow = false, ...props }: AmountProps) {
  const { currency } = useMoney();
  const unread = useUnreadAmount();
  const told = error && !showsHow ? (unread(props.value, error) ?? error) : error;
  return <TypedAmount {...props} currency={currency} error={told} />;
}

type SwitchProps = ComponentProps<typeof SwitchRow> & { theirs?: Theirs<boolean> };

/** On or off, where that says one thing with another field: `<SwitchField label={t("negative")} {...form.field("negative")} />`. */
export function SwitchField({ theirs, error, ...props }: SwitchProps) {
  const t = useT("syndics.settings.preferences");
  return <SwitchRow {...props} error={theirs?.words(t(theirs.value ? "on" : "off")) ?? error} />;
}

type FilesProps = Omit<ComponentProps<typeof Section>, "children"> & {
  /** The queue that the form was given as `files`. */
  files: Uploads;
  max?: number;
  pdf?: boolean;
};

/** The files that go with a form. */
export function FilesSection({ files, max, pdf, ...section }: FilesProps) {
  const rows = useUploadRows();
  return <Section {...section}>{rows(files, { max, pdf })}</Section>;
}
