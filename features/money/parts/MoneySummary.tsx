import { useT } from "@/core/messages";
import type { Submit } from "@/shell/kits/form";
import { SummaryBlock } from "@/ui";
import { refusalOf } from "../data/refusals";

type Props = {
  form: Pick<Submit, "error" | "underFields" | "elsewhere" | "lines">;
  /** What recording the money will do. */
  effect: { tone: "info" | "warning" | "success"; lines: readonly string[] };
};

/** What recording the money will do, or why it was not recorded, as long as that is the last that is known of it. */
export function MoneySummary({ form, effect }: Props) {
  const t = useT("mobile.record");
  const refusal = refusalOf(form.error)?.kind;
  // A possible duplicate is asked about in a dialog.
  if (!refusal || refusal === "duplicate") return <SummaryBlock {...effect} testID="effect" />;
  const lines =
    refusal === "lost"
      ? [t("lost")]
      : refusal === "fields" && form.underFields
        ? [t("fields"), ...form.elsewhere]
        : form.lines;
  return <SummaryBlock tone="destructive" lines={lines} testID="refusal" />;
}
