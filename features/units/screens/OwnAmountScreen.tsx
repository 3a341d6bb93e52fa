/*
 * Plans what a unit pays per year from a chosen year on: an amount of its own, or none, which
 * makes it follow its type. The form is mounted per unit once that unit is read, and the unit's
 * amounts are read beside it to show this year and the next and to list earlier changes. The same
 * amounts are compared with the draft before sending, so that a decision already made for that
 * year can be noticed.
 */
import { api } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { ReadSection } from "@/shell/kits/read";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { useThisYear } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { FieldGroup, MenuPicker, Row, TextField } from "@/ui";
import {
  decidedAgain,
  type OwnAmountBody,
  type UnitAmounts,
  useUnitAmounts,
  yearlyAmountOf,
  yearsOffered,
} from "../data/amounts";
import { OwnAmountChanges } from "../parts/OwnAmountChanges";

/**
 * Choosing "follow" hides the amount field but leaves its text in the draft, so it is there again
 * when the user returns to "own".
 */
type Draft = { choice: "own" | "follow"; amount: string; year: number; note: string };

/** Gives a unit an amount of its own from a year on, or sends it back to the amount of its type. */
export function OwnAmountScreen() {
  const { unit } = useParams("unit");
  const t = useT("mobile.setup.ownAmount");
  return (
    <FormGate title={t("title")} read={useNamedUnit(unit)}>
      {({ id, reference }) => <AmountForm key={id} unit={id} reference={reference} />}
    </FormGate>
  );
}

function AmountForm({ unit, reference }: { unit: string; reference: string }) {
  const t = useT("mobile.setup.ownAmount");
  const amounts = useUnitAmounts(unit);
  const years = yearsOffered(useThisYear());
  // The form starts on next year, not the current one: opened in 2030, it proposes 2031.
  const edit = useDraft<Draft>({ choice: "own", amount: "", year: useThisYear() + 1, note: "" });
  const { choice, year, note } = edit.draft;
  const follows = choice === "follow";
  // Null has two meanings here: the unit follows its type, or the text is no usable amount. The
  // choice tells them apart, which is why the issue below is raised only when the unit does not
  // follow.
  const amount = follows ? null : yearlyAmountOf(edit.draft.amount);

  const form = useForm(edit, {
    issues: { amount: !follows && amount === null && t("amountWrong") },
    names: { year: "from_year" },
    // With "follow" and 2031 the body holds a null amount and from_year 2031, even if an amount
    // was typed before. The note is optional and may be sent empty.
    body: (): OwnAmountBody => ({ amount, from_year: year, note: note.trim() }),
    send: (body, idempotencyKey) =>
      api.post("/units/{unit_id}/amounts/", { path: { unit_id: unit }, body, idempotencyKey }),
    // A colleague may have planned that year.
    restsOn: decidedAgain(amounts, { amount, from_year: year }),
    refresh: refreshSetup,
    notice: () => t("saved", { year: String(year) }),
  });
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit", { year: String(year) })}
      hint={t("never")}
      testID="own-amount-form"
    >
      <ReadSection title={reference} read={amounts}>
        {(data) => <YearRows amounts={data} />}
      </ReadSection>
      <FieldGroup title={t("change")}>
        <MenuPicker
          label={t("choice")}
          {...form.field("choice")}
          options={[
            { key: "own", label: t("own") },
            { key: "follow", label: t("follow") },
          ]}
        />
        {!follows && <AmountField label={t("amount")} {...form.field("amount")} />}
        <MenuPicker
          label={t("year")}
          {...form.field("year")}
          options={years.map((option) => ({ key: option, label: String(option) }))}
        />
        <TextField label={t("note")} {...form.field("note")} maxLength={300} />
      </FieldGroup>
      {amounts.data && <OwnAmountChanges unitId={unit} changes={amounts.data.changes} />}
    </FormPage>
  );
}

/**
 * Shows what applies this year and next, and whether it is the unit's own or that of its type.
 * Only the source OWN counts as own.
 */
function YearRows({ amounts: { this_year, next_year } }: { amounts: UnitAmounts }) {
  const t = useT("mobile.setup.ownAmount");
  const money = useMoney();
  const years = [
    { title: t("thisYear"), ...this_year },
    { title: t("nextYear"), ...next_year },
  ];
  // A dash means that no amount is set. The test is for null alone, so an amount of zero is still
  // written out as money.
  return years.map(({ title, amount, source }) => (
    <Row
      key={title}
      title={title}
      subtitle={t(source === "OWN" ? "sourceOwn" : "sourceType")}
      value={amount === null ? "—" : money.full(amount)}
      valueTone="default"
    />
  ));
}
