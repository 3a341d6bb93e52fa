/*
 * Lets the user set the yearly amount of one unit type from a chosen year on, with a preview of
 * the effect before it is sent. The screen joins three reads and hands the form plain values, so
 * the draft can start from the current year and from whether the residence waits to start. From
 * the draft come the parsed amount, the request body and the arguments of the preview, and the
 * preview's answer becomes the hint lines of the page.
 */
import { api } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { type AmountBody, decidedAgain, yearlyAmountOf, yearsOffered } from "@/features/units/data/amounts";
import { waitingOf } from "@/features/units/data/start";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { together } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { FieldGroup, MenuPicker, SectionHeader, TextField } from "@/ui";
import { type AmountPreview, useAmountPreview, useTypeAmounts, useUnitType } from "../data/unitTypes";

/** What every unit of a type pays a year, from a year on. */
export function AmountScreen() {
  // The route parameter is named `type` here, while the type's own screen reads `id`.
  const id = useParams("type").type;
  const t = useT("mobile.setup.amount");
  return (
    <FormGate title={t("title")} read={together(useTypeAmounts(id), useUnitType(id), useMe())}>
      {([{ current_year }, { display_name }, me]) => (
        <AmountForm typeId={id} name={display_name} currentYear={current_year} waits={waitingOf(me)} />
      )}
    </FormGate>
  );
}

type Props = {
  typeId: string;
  name: string;
  currentYear: number;
  /** The residence hasn't started: the current year may still change. */
  waits: boolean;
};

function AmountForm({ typeId, name, currentYear, waits }: Props) {
  const t = useT("mobile.setup.amount");
  const words = useT("syndics.unitTypes.change");
  const years = yearsOffered(currentYear, waits);
  // The starting year follows the same flag as the offered years. With a current year of 2026 the
  // draft starts at 2026 while the residence waits, and at 2027 once it has started.
  const edit = useDraft({ amount: "", year: waits ? currentYear : currentYear + 1, note: "" });
  const { year, note } = edit.draft;
  // Null marks text that gives no amount, which raises the issue in the form below.
  const amount = yearlyAmountOf(edit.draft.amount);
  const amounts = useTypeAmounts(typeId);

  const form = useForm(edit, {
    issues: { amount: amount === null && t("amountWrong") },
    names: { year: "from_year" },
    // The body needs a string, so a null amount becomes an empty one; that same null is what sets
    // the amount issue above.
    body: (): AmountBody => ({ amount: amount ?? "", from_year: year, note: note.trim() }),
    send: (body, idempotencyKey) =>
      api.post("/unit-types/{unit_type_id}/amounts/", {
        path: { unit_type_id: typeId },
        body,
        idempotencyKey,
      }),
    // A colleague may have planned that year.
    restsOn: decidedAgain(amounts, { amount, from_year: year }),
    refresh: refreshSetup,
    notice: () => t("saved", { name, year: String(year) }),
  });
  // This has to stand after useForm, because its last argument reads form.sending and form.saved.
  const { data: effect } = useAmountPreview(typeId, amount, year, form.sending || form.saved);
  const effectOf = useEffectLines();

  // With a current year of 2026, the option 2026 is worded as this year, 2027 as next year, and
  // 2028 is just the number.
  const labelOf = (option: number) => {
    const values = { year: String(option) };
    if (option === currentYear) return words("thisYearOption", values);
    return option === currentYear + 1 ? t("nextYearOption", values) : values.year;
  };
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit", { year: String(year) })}
      hint={effect ? { tone: "info", lines: effectOf(effect) } : t("never")}
      testID="amount-form"
    >
      <SectionHeader title={name} />
      <FieldGroup footer={words(waits ? "yearHelpWaiting" : "yearHelp", { year: String(currentYear) })}>
        <AmountField label={t("amount")} {...form.field("amount")} />
        <MenuPicker
          label={t("year")}
          {...form.field("year")}
          options={years.map((option) => ({ key: option, label: labelOf(option) }))}
        />
      </FieldGroup>
      <FieldGroup>
        <TextField
          label={t("note")}
          placeholder={t("notePlaceholder")}
          {...form.field("note")}
          multiline
          maxLength={300}
        />
      </FieldGroup>
    </FormPage>
  );
}

/**
 * Gives back a function instead of the lines, since the preview may still be absent and hooks
 * can't be called under a condition. The replacement warning comes first when there is one, and a
 * count of zero units with their own amount drops the last line.
 */
function useEffectLines() {
  const t = useT("mobile.setup.amount");
  const money = useMoney();
  return (effect: AmountPreview): string[] => {
    const year = String(effect.from_year);
    const before = money.full(effect.yearly_total_before);
    const after = money.full(effect.yearly_total_after);
    return [
      // Somebody's decision goes: that is in sight also where there is little room.
      ...(effect.replaces ? [t("replaces")] : []),
      t("reaches", { count: effect.units_following_default, year }),
      t("totals", { year, before, after }),
      ...(effect.units_with_own_amount ? [t("keepOwn", { count: effect.units_with_own_amount })] : []),
    ];
  };
}
