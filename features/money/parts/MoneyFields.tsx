/*
 * Lays out the inputs for money received from an owner, from the unit and the amount down to the
 * payer and a note. It keeps no state of its own: inputs are bound to the form's draft through
 * field, and edits that need more than the plain value go through change. The chosen method
 * decides what else is asked: a cheque adds its number, bank and date, a transfer its reference,
 * and cash nothing.
 */
import type { IsoDay } from "@/core/format";
import { useMoney, useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { AmountField, CodeField } from "@/shell/kits/form/fields";
import { METHODS } from "@/shell/kits/paymentMethods";
import { useToday } from "@/shell/me";
import { Chip, DateField, FieldGroup, MenuPicker, PickerField, TextField, type TextTone } from "@/ui";
import { isPostdated, type PaymentDraft, withMethod } from "../data/draft";
import { ReceiverField } from "./ReceiverField";

/**
 * Looked up with each key of METHODS when the menu is built, so a method added there needs an icon
 * here too.
 */
const METHOD_ICONS = { CASH: "payments", CHEQUE: "chequePaper", TRANSFER: "transfer" } as const;

/**
 * The caller supplies what the draft alone can't tell. quick.figure is a bare amount that goes
 * through money.figure before it lands in the field. cancelledOn does no more than put a note
 * under the day while the two are equal; picking another day removes the note.
 */
type Props = {
  form: FormOf<PaymentDraft>;
  /**
   * The draft can hold a unit's id before title is known. The picker then shows an ellipsis
   * instead of the prompt to choose a unit.
   */
  unit: { title?: string; supporting?: string; tone?: TextTone; onPick?: () => void };
  /** An amount that one press fills in. */
  quick?: { label: string; figure: string };
  /** It changes nothing that the unit owes. */
  gift?: boolean;
  /** The day of the payment that this one replaces. */
  cancelledOn?: IsoDay;
};

/** Money received from an owner: for which unit, how much, how, and by whom. */
export function MoneyFields({ form, unit, quick, gift = false, cancelledOn }: Props) {
  // change takes just the fields that differ. The quick chip sends the amount alone, while a new
  // method sends what withMethod returns, because the filled-in day may have to move with it.
  const { draft, now, change, field } = form;
  const t = useT("mobile.record");
  const method = useT("syndics.home.method");
  const money = useMoney();
  // The latest day on which money can have been received. The cheque's own date gets no such
  // limit, since a cheque may be dated ahead.
  const today = useToday();
  // Brings in the menu that asks when the cheque counts, and puts its own help in the footer. For
  // a gift the footer keeps the method's help, because no account of the unit waits for the
  // cheque, but the menu still appears.
  const postdated = isPostdated(draft);
  // A cheque has no help of its own: its footer stays empty unless it is postdated and no gift,
  // and then postdatedHelp is shown. Cash and transfers each have a text.
  const help = { CASH: t("cashHelp"), CHEQUE: undefined, TRANSFER: t("transferHelp") }[draft.method];

  return (
    <>
      <FieldGroup>
        <PickerField
          label={t("unit")}
          // One that is chosen has its name still to be read.
          placeholder={draft.unitId ? "…" : t("unitPlaceholder")}
          {...field("unitId")}
          value={unit.title}
          supporting={unit.supporting}
          supportingTone={unit.tone}
          onPress={unit.onPick}
        />
      </FieldGroup>
      <FieldGroup>
        <AmountField
          label={t("amount")}
          {...field("amount")}
          // What is typed needs the room.
          trailing={
            quick &&
            !draft.amount && (
              <Chip
                icon="doneAll"
                label={quick.label}
                onPress={() => change({ amount: money.figure(quick.figure) })}
                testID="all-owed"
              />
            )
          }
        />
      </FieldGroup>
      <FieldGroup footer={postdated && !gift ? t("postdatedHelp") : help}>
        {/* Filled in already, and moved by another method: in sight even on a low screen. */}
        <DateField
          label={t("date")}
          supporting={draft.receivedOn === cancelledOn ? t("cancelledDay") : undefined}
          {...field("receivedOn")}
          max={today}
        />
        <MenuPicker
          label={t("method")}
          {...field("method")}
          options={METHODS.map((key) => ({ key, label: method(key), icon: METHOD_ICONS[key] }))}
          onChange={(chosen) => change(withMethod(draft, chosen, { opened: now, today }))}
        />
        {draft.method === "CHEQUE" && (
          <CodeField label={t("chequeNumber")} {...field("reference")} maxLength={40} />
        )}
        {draft.method === "CHEQUE" && <TextField label={t("bank")} {...field("bank")} maxLength={100} />}
        {draft.method === "CHEQUE" && (
          <DateField
            label={t("chequeDate")}
            placeholder={t("chequeDateEmpty")}
            clearLabel={t("chequeDateClear")}
            {...field("chequeDate")}
          />
        )}
        {postdated && (
          <MenuPicker
            label={t("timing")}
            {...field("timing")}
            options={[
              { key: "AT_HANDOVER", label: t("timingNow") },
              { key: "WHEN_CASHED", label: t("timingCashed") },
            ]}
          />
        )}
        {draft.method === "TRANSFER" && (
          <CodeField label={t("transferReference")} {...field("reference")} maxLength={40} />
        )}
        <ReceiverField {...field("receivedById")} />
      </FieldGroup>
      <FieldGroup footer={t("noteHelp")}>
        <TextField
          label={t("paidBy")}
          placeholder={t("paidByPlaceholder")}
          {...field("paidBy")}
          maxLength={200}
        />
        <TextField label={t("note")} {...field("note")} maxLength={500} multiline />
      </FieldGroup>
    </>
  );
}
