/*
 * Records a refund of what a unit has paid in advance. The draft feeds two paths: the request that
 * useForm sends, and a preview that tells how the advance would stand afterwards. If the preview
 * says the refund exceeds the advance, submitting is held back here; if the server refuses for
 * that reason, explain words it. Once a request may have gone through, the preview is told so. The
 * saved notice offers to open the refund's document.
 */
import { api, isApiError } from "@/core/api";
import { haptic } from "@/core/device/haptics";
import type { DecimalString } from "@/core/format";
import { amountOf } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { wrongFields } from "@/shell/kits/form/draft";
import { useOnPicked } from "@/shell/kits/form/picks";
import { useMe, useToday } from "@/shell/me";
import { refreshCorrections } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import {
  emptyRefund,
  previewAmount,
  type RefundDraft,
  refundBody,
  refundIssues,
  withUnit,
} from "../data/refundDraft";
import { useRefundPreview } from "../data/refunds";
import { useBalance } from "../data/words";
import { RefundMoney, RefundUnit } from "../parts/RefundFields";
import { useRefundPaper } from "../parts/useRefundPaper";

/** Gives an owner back what the unit has paid in advance. */
export function RecordRefundScreen() {
  const t = useT("mobile.corrections.refundForm");
  return (
    <FormGate title={t("title")} read={useMe()}>
      {() => <RefundForm />}
    </FormGate>
  );
}

function RefundForm() {
  const t = useT("mobile.corrections.refundForm");
  const money = useMoney();
  const paper = useRefundPaper();
  const edit = useDraft(emptyRefund(useToday()));
  const { draft } = edit;
  // Worked out once, as it is needed both by the form and to decide what the submit button does.
  const issues = refundIssues(draft, t);
  // The update starts from the draft as it is when the unit arrives, so text typed before the pick
  // isn't lost.
  useOnPicked("unit", (unit) => edit.set((now) => withUnit(now, unit)));

  const form = useForm(edit, {
    names: { unit: "unit_id" },
    issues,
    body: () => refundBody(draft),
    send: (body, idempotencyKey) => api.post("/refunds/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshCorrections,
    // There are three outcomes: undefined for any other error, the text while the draft still asks
    // for what was refused, and null once it has changed. If 500.00 was refused and the field now
    // says 300.00, the amounts differ and the result is null.
    explain: (error, sent) => {
      if (!isApiError(error) || error.code !== "REFUND_EXCEEDS_ADVANCE") return undefined;
      // Another unit or amount may well be covered.
      const isSame = sent.unit_id === draft.unit?.id && sent.amount === amountOf(draft.amount);
      return isSame ? t("exceeds") : null;
    },
    notice: (refund) => ({
      message: t("saved", { amount: money.full(refund.amount), unit: refund.unit.reference }),
      action: { label: t("paper"), run: () => paper.open(refund) },
    }),
  });

  // Once it may have been done, the advance would be told without it.
  const isAsked = form.sending || form.saved || !!form.repeats;
  const { advance, exceeds, hint } = useAdvance(draft, isAsked);
  // Too high an amount turns submit into a mere error buzz, so nothing is sent. That holds only
  // while the fields are in order; with a wrong field the form's own submit stays in place.
  return (
    <FormPage
      title={t("title")}
      form={{ ...form, submit: exceeds && !wrongFields(issues).length ? haptic.error : form.submit }}
      submit={t("submit")}
      hint={hint}
      testID="refund-form"
    >
      <RefundUnit form={form} advance={advance} />
      <RefundMoney form={form} />
      <FieldGroup footer={t("reasonHelp")}>
        <TextField label={t("paidTo")} {...form.field("paidTo")} maxLength={200} />
        <TextField
          label={t("reason")}
          placeholder={t("reasonPlaceholder")}
          {...form.field("reason")}
          maxLength={500}
          multiline
        />
      </FieldGroup>
    </FormPage>
  );
}

/**
 * Gives the text key for each balance state; the same words serve before and after.
 */
const STATES = { owes: "owes", advance: "inAdvance", zero: "nothing" } as const;

/** What the unit has in advance, and what the refund would leave of it. */
function useAdvance({ unit, amount: typed }: RefundDraft, isAsked: boolean) {
  const t = useT("mobile.corrections.refundForm");
  const balance = useBalance();
  const amount = previewAmount(typed);
  const { data, known } = useRefundPreview(unit && { unit_id: unit.id, amount }, isAsked);
  // Nothing is known of the advance yet, so none is returned and submitting isn't held back.
  if (!known) return { exceeds: false, hint: t("bank") };

  const words = (signed: DecimalString) => {
    const { state, amount: size } = balance(signed);
    return t(STATES[state], { amount: size });
  };
  // The advance is the unit's own, whatever amount it was read with.
  const { advance } = known;
  // The verdict comes with the preview; the amounts aren't compared here.
  if (data?.exceeds_advance)
    return { advance, exceeds: true, hint: { tone: "destructive" as const, lines: [t("exceeds")] } };
  // At "0.00" before and after would be the same, so the general hint stays.
  if (!data || amount === "0.00") return { advance, exceeds: false, hint: t("bank") };
  // With 500.00 in advance and 200.00 typed, the lines tell 500.00 before and 300.00 after; the
  // brief form keeps only the second.
  const after = t("after", { state: words(data.balance_after) });
  const hint = {
    tone: "info" as const,
    lines: [t("before", { state: words(data.balance_before) }), after],
    brief: after,
  };
  return { advance, exceeds: false, hint };
}
