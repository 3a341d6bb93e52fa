/*
 * Records a payment from an owner, either a new one or one that takes the place of an earlier
 * payment. The route says which: "replaces" names the earlier payment, whose values fill the
 * draft, while "unit" only preselects a unit in an empty one. PaymentForm passes the draft's unit
 * id to useUnitField, which gives back its name, what it owes and the way to pick another; a pick
 * is written to the draft and so comes round again. The answer then decides between the receipt's
 * page and the payment's.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { type DecimalString, unsigned } from "@/core/format";
import { inLine, useDate, useLanguage, useMoney, useT } from "@/core/messages";
import {
  MONEY_UNIT_PICK,
  paymentHref,
  type RecordTab,
  receiptHref,
  useGivenTab,
  useGoOn,
  useParams,
} from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { useOnPicked } from "@/shell/kits/form/picks";
import { isMethod } from "@/shell/kits/paymentMethods";
import { permitted, together } from "@/shell/kits/read";
import { useNamedUnit, useUnitAccount } from "@/shell/kits/record/unitReads";
import { useCan, useMe, useToday } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { Banner } from "@/ui";
import {
  emptyDraft,
  isPostdated,
  isReceiptLater,
  type PaymentDraft,
  paymentBody,
  problemsOf,
} from "../data/draft";
import { isCancelled, type PaymentRecord, usePayment } from "../data/payments";
import { useBalance, useRecordedWords } from "../data/words";
import { MoneyFields } from "../parts/MoneyFields";
import { useDuplicateQuestion } from "../parts/useDuplicateQuestion";
import { usePaymentEffect } from "../parts/usePaymentEffect";

/** Where money received from an owner is recorded, also the right payment in place of a cancelled one. */
export function RecordPaymentScreen() {
  const { unit, replaces } = useParams("unit", "replaces");
  const tab = useGivenTab("payments");
  const t = useT("mobile.record");
  const money = useMoney();
  const today = useToday();
  // Called even when nothing is replaced, because a hook can't be skipped; the gate below leaves
  // this read out in that case.
  const cancelled = usePayment(replaces);
  // A payment to replace wins over the "unit" parameter, as its draft brings its own unit. An
  // empty parameter becomes null, which is how a draft says that no unit is chosen.
  return (
    <FormGate title={t("title")} read={together(useMe(), !!replaces && cancelled)}>
      {([, replaced]) => (
        <PaymentForm
          tab={tab}
          start={replaced ? draftFrom(replaced, money.figure) : emptyDraft(today, unit || null)}
          replaced={replaced}
        />
      )}
    </FormGate>
  );
}

/** The cancelled payment as a draft; its note and its receiver are not carried over. */
const draftFrom = (payment: PaymentRecord, figure: (amount: DecimalString) => string): PaymentDraft => ({
  unitId: payment.unit.id,
  receivedOn: payment.received_on,
  amount: figure(payment.amount),
  method: isMethod(payment.method) ? payment.method : "CASH",
  reference: payment.reference ?? "",
  bank: payment.bank ?? "",
  chequeDate: payment.cheque_date ?? "",
  timing: payment.receipt_timing ?? "AT_HANDOVER",
  paidBy: payment.paid_by ?? "",
  note: "",
  receivedById: "",
});

/**
 * An undefined "replaced" means a new payment. Otherwise it sets the title and the banners, fixes
 * the unit and sends its id along.
 */
type FormProps = { tab: RecordTab; start: PaymentDraft; replaced: PaymentRecord | undefined };

function PaymentForm({ tab, start, replaced }: FormProps) {
  const t = useT("mobile.record");
  const date = useDate();
  const language = useLanguage();
  const goOn = useGoOn();
  const recorded = useRecordedWords();
  const edit = useDraft(start);
  const { draft } = edit;
  const unit = useUnitField(draft.unitId, replaced, (unitId) => edit.change({ unitId }));

  // The unit problem is spread last, so it takes the place of whatever problemsOf says about
  // unitId. Spreading false adds nothing.
  const form = useForm(edit, {
    // Money is recorded for no unit that the form doesn't name.
    issues: { ...problemsOf(draft, t), ...(unit.isNameless && { unitId: t("problem.unit") }) },
    body: (confirmDuplicate) => paymentBody(draft, language, { replacesId: replaced?.id, confirmDuplicate }),
    send: (body, idempotencyKey) => api.post("/payments/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshMoney,
    overrule: useDuplicateQuestion({ title: t("duplicateTitle"), submit: t("duplicateConfirm") }),
    notice: ({ receipt, unit: { reference } }) =>
      receipt
        ? t("saved", { number: receipt.number, unit: reference })
        : t("savedWaiting", { unit: reference }),
    next: ({ id, receipt }, { amount }) => {
      // A payment without a receipt yet, such as one whose receipt waits, opens on its own page by
      // its id.
      const place = receipt ? receiptHref(tab, receipt.id, { recorded: true }) : paymentHref(tab, id);
      goOn(place, recorded(amount));
    },
  });

  const effect = usePaymentEffect(draft, unit.reference, form.sending || form.saved);
  // Retry is tested first, so a request to repeat keeps that label whatever the draft says.
  const submit = form.repeats ? "retry" : isReceiptLater(draft) ? "submitWaiting" : "submit";
  // A replaced payment that isn't cancelled gets a different banner, and its date isn't passed on
  // as cancelledOn. The note about cashing needs both an old payment that was cashed and a new
  // draft that is postdated.
  return (
    <FormPage
      title={t(replaced ? "titleAgain" : "title")}
      form={form}
      submit={t(submit)}
      hint={effect}
      noAnswer={t("lost")}
      faulty={t("fields")}
      testID="payment-form"
    >
      {replaced && <Banner icon="info" message={t(isCancelled(replaced) ? "again" : "againNotCancelled")} />}
      {replaced?.cashed_on && isPostdated(draft) && (
        <Banner icon="info" message={t("againCashed", { date: date(replaced.cashed_on, "long") })} />
      )}
      <MoneyFields
        form={form}
        unit={unit}
        quick={unit.quick}
        cancelledOn={replaced && isCancelled(replaced) ? replaced.received_on : undefined}
      />
    </FormPage>
  );
}

const TONES = { owes: "destructive", advance: "secondary", zero: "success" } as const;

/** The unit that pays: chosen in a picker unless a payment is replaced, with what it owes. */
function useUnitField(
  id: string | null,
  replaced: PaymentRecord | undefined,
  choose: (unitId: string) => void,
) {
  const t = useT("mobile.record");
  const router = useRouter();
  const can = useCan();
  const balance = useBalance();
  // The start value counts on the first render only. A replaced payment brings its unit's name
  // with it, so nothing has to be looked up.
  const [label, setLabel] = useState(
    replaced && { reference: replaced.unit.reference, name: replaced.main_contact_name },
  );
  // Id and label are set together, so the name on show can't belong to the unit chosen before.
  useOnPicked("unit", ({ id: unitId, reference, name }) => {
    choose(unitId);
    setLabel({ reference, name });
  });
  // The lookup gets an id only while there is no label, as when the screen was opened with a unit
  // in the route.
  const named = useNamedUnit(label ? "" : (id ?? ""));
  // What the unit owes is read only with a unit chosen and the right to see charges. Without that,
  // the balance line, its tone and the quick amount are all left out.
  const { data: account } = permitted(useUnitAccount(id ?? "", !!id && can("charges.see")));

  const reference = label?.reference ?? named.data?.reference;
  // Once there is a label its name is used even when empty; the account's contact isn't mixed in.
  const contact = label ? label.name : account?.main_contact?.name;
  const known = account && balance(account.balance);
  // A lookup that is switched off doesn't make the unit nameless; one that is on and has no
  // reference yet does, and that blocks the form. The quick amount is there only for a unit that
  // owes: a balance of -350.00 fills in 350.00.
  return {
    reference,
    /** Its name is still to be read, or there is no such unit. */
    isNameless: !reference && named.isEnabled !== false,
    title: reference && inLine(reference, contact),
    supporting: known && t(known.state, known),
    tone: known && TONES[known.state],
    onPick: !replaced && can("units.see") ? () => router.push(MONEY_UNIT_PICK) : undefined,
    /** Everything it owes, at one press. */
    quick:
      account && known?.state === "owes"
        ? { label: t("allOwed"), figure: unsigned(account.balance) }
        : undefined,
  };
}
