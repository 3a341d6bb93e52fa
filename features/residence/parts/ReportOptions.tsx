/*
 * Draws the fields that narrow a report, with a different set for each kind of report. A table
 * maps the kind to a component, and that component binds its controls to the one draft form it is
 * handed, by spreading `form.field(name)` into them. The form therefore owns the values, and no
 * component here keeps a copy. The building and ordering pickers are shared between kinds. Choices
 * that come from reads are treated as an empty list until they arrive, so a picker then either
 * shrinks to its "all" entry or stays out of the form.
 */
import { useT } from "@/core/messages";
import { useBuildings } from "@/shell/kits/buildings";
import type { FormOf } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { optionOf } from "@/shell/kits/form/options";
import { useCan } from "@/shell/me";
import { FieldGroup, MenuPicker, SwitchRow } from "@/ui";
import { BALANCES, ORDERINGS, PAID_FROM, type ReportChoices, type ReportDraft } from "../data/reportChoices";
import { useReportCategories, useUnitTypeChoices } from "../data/reportReads";
import type { FormKind } from "../data/reports";

type Props = { form: FormOf<ReportDraft> };

/**
 * Typed as a full `Record`, so a new form kind does not compile until it has its component here.
 * The components can be named before they appear because function declarations are hoisted.
 */
const OPTIONS: Record<FormKind, (props: Props) => React.ReactNode> = {
  PAYMENTS: PaymentOptions,
  EXPENSES: ExpenseOptions,
  UNIT_BALANCES: BalanceOptions,
  UNPAID_UNITS: UnpaidOptions,
  OWNER_CONTACTS: ContactOptions,
};

/** What narrows a report of a kind. */
export function ReportOptions({ kind, form }: Props & { kind: FormKind }) {
  // Each kind is a component of its own, so switching kinds unmounts the old fields and runs only
  // the hooks, and so the reads, of the new ones. The draft lives in `form`, outside this swap.
  const Options = OPTIONS[kind];
  return <Options form={form} />;
}

function PaymentOptions({ form }: Props) {
  const t = useT("syndics.reports.dialog");
  const methods = (["CASH", "CHEQUE", "TRANSFER"] as const).map((key) => ({
    key,
    label: t(`methods.${key}`),
  }));
  return (
    <>
      <FieldGroup>
        <MenuPicker
          label={t("method")}
          {...form.field("method")}
          options={[{ key: "", label: t("allMethods") }, ...methods]}
        />
        <Building form={form} />
      </FieldGroup>
      <SwitchRow label={t("includeWaiting")} {...form.field("includeWaiting")} />
      <SwitchRow label={t("includeCancelledPayments")} {...form.field("includeCancelled")} />
    </>
  );
}

function ExpenseOptions({ form }: Props) {
  const t = useT("syndics.reports.dialog");
  // While the categories are loading or could not be read, the picker still stands, with only its
  // "all categories" entry.
  const categories = useReportCategories(true).data?.results ?? [];
  // `PAID_FROM` decides which sources are offered and in what order, and this map only supplies
  // their words. A source added there needs its label here too.
  const sources = { ALL: t("paidFromAll"), POT: t("paidFromPot"), COLLECTION: t("paidFromCollections") };
  return (
    <>
      <FieldGroup>
        <MenuPicker
          label={t("category")}
          {...form.field("categoryId")}
          options={[{ key: "", label: t("allCategories") }, ...categories.map(optionOf)]}
        />
        <Building form={form} />
        <MenuPicker
          label={t("paidFrom")}
          {...form.field("paidFrom")}
          options={PAID_FROM.map((key) => ({ key, label: sources[key] }))}
        />
      </FieldGroup>
      <SwitchRow label={t("includeRefunds")} {...form.field("includeRefunds")} />
      <SwitchRow label={t("includeCancelledExpenses")} {...form.field("includeCancelled")} />
    </>
  );
}

function BalanceOptions({ form }: Props) {
  const t = useT("syndics.reports.dialog");
  // The right to see units is passed into the read because a hook can't be called conditionally.
  // Without any rows the unit type picker is left out, unlike the category picker of the expenses.
  const types = useUnitTypeChoices(useCan()("units.see")).data?.results ?? [];
  return (
    <>
      <FieldGroup>
        <Building form={form} />
        {types.length > 0 && (
          <MenuPicker
            label={t("unitType")}
            {...form.field("unitTypeId")}
            options={[{ key: "", label: t("allUnitTypes") }, ...types.map(optionOf)]}
          />
        )}
        <MenuPicker
          label={t("balance")}
          {...form.field("balance")}
          options={BALANCES.map((key) => ({ key, label: t(`balances.${key}`) }))}
        />
        <Ordering form={form} orderings={ORDERINGS} />
      </FieldGroup>
      <SwitchRow label={t("includeSwitchedOff")} {...form.field("includeSwitchedOff")} />
    </>
  );
}

/**
 * Only two orderings are offered here, while the balances offer all of `ORDERINGS`. A draft that
 * holds another one is dealt with in `Ordering`.
 */
function UnpaidOptions({ form }: Props) {
  const t = useT("syndics.reports.dialog");
  return (
    <FieldGroup>
      <Building form={form} />
      <AmountField
        label={t("minimumOwed")}
        supporting={t("minimumOwedHelp")}
        showsHow
        {...form.field("minimumOwed")}
      />
      <Ordering form={form} orderings={["reference", "-owed"]} />
    </FieldGroup>
  );
}

/**
 * Living abroad has three states, so it is a picker and not a switch: its keys are the texts
 * "true" and "false" next to an entry for everybody, and the draft holds text, not a boolean.
 */
function ContactOptions({ form }: Props) {
  const t = useT("syndics.reports.dialog");
  return (
    <>
      <FieldGroup>
        <Building form={form} />
        <MenuPicker
          label={t("ownerKind")}
          {...form.field("ownerKind")}
          options={[
            { key: "", label: t("ownerKinds.ALL") },
            { key: "PERSON", label: t("ownerKinds.PERSON") },
            { key: "COMPANY", label: t("ownerKinds.COMPANY") },
          ]}
        />
        <MenuPicker
          label={t("livesAbroad")}
          {...form.field("livesAbroad")}
          options={[
            { key: "", label: t("abroad.all") },
            { key: "true", label: t("abroad.yes") },
            { key: "false", label: t("abroad.no") },
          ]}
        />
      </FieldGroup>
      <SwitchRow label={t("mainContactsOnly")} {...form.field("mainContactsOnly")} />
    </>
  );
}

/**
 * Renders nothing while the buildings are unread or when there are none. Hiding the picker leaves
 * the draft's `buildingId` as it is.
 */
function Building({ form }: Props) {
  const t = useT("syndics.reports.dialog");
  const buildings = useBuildings().data?.results ?? [];
  if (!buildings.length) return null;
  return (
    <MenuPicker
      label={t("building")}
      {...form.field("buildingId")}
      options={[{ key: "", label: t("allBuildings") }, ...buildings.map(optionOf)]}
    />
  );
}

/**
 * `orderings` is the subset that the current kind can be sorted by; the labels cover the whole
 * set, so a caller may pass any part of it.
 */
function Ordering({ form, orderings }: Props & { orderings: readonly ReportChoices["ordering"][] }) {
  const t = useT("syndics.reports.dialog");
  const labels = {
    reference: t("orderings.reference"),
    "-owed": t("orderings.owed"),
    building: t("orderings.building"),
  };
  // The value is taken out of the spread so that it can be replaced for display. If the draft says
  // "building" and the kind offers only "reference" and "-owed", the picker shows "reference", but
  // the draft keeps "building" until the user picks something.
  const { value, ...field } = form.field("ordering");
  return (
    <MenuPicker
      label={t("ordering")}
      {...field}
      value={orderings.includes(value) ? value : "reference"}
      options={orderings.map((key) => ({ key, label: labels[key] }))}
    />
  );
}
