import type { ComponentProps } from "react";
import { typedPhone } from "@/core/format";
import { isNoAmount } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { Section, TextField, AmountField as TypedAmount } from "@/ui";
import { type Uploads, useUploadRows } from "../files";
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
  error,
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
      error={isLong ? tooLong : error}
    />
  );
}

export function PasswordField(props: ComponentProps<typeof TextField>) {
  const t = useT("mobile.signIn");
  return (
    <TextField secureTextEntry reveal={{ show: t("show"), hide: t("hide") }} direction="ltr" {...props} />
  );
}

/** Why a text is no amount, and how to write it; nothing where it is one. */
export function useUnreadAmount() {
  const words = useT("mobile.meetings");
  const marks = useT("mobile.form")("amountMarks");
  return (typed: string): string | undefined => {
    if (!isNoAmount(typed)) return undefined;
    return /[.,\u066b\u066c]/.test(typed) ? marks : words("amountWrong");
  };
}

/**
 * Money: `<AmountField label={t("amount")} {...form.field("amount")} />`. A form that asks for more than zero, say, has
 * no words for a text that is no amount at all: that is told here.
 */
export function AmountField({ error, ...props }: Omit<ComponentProps<typeof TypedAmount>, "currency">) {
  const { currency } = useMoney();
  const unread = useUnreadAmount();
  return <TypedAmount {...props} currency={currency} error={error && (unread(props.value) ?? error)} />;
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
