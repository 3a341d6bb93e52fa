/*
 * Renders the findings of one unit import: its totals, its errors, a preview of its units and a
 * warning when the signs look doubtful. The data comes in through props; nothing is fetched or
 * kept here. Amounts stay decimal strings throughout and are compared with the amount helpers,
 * with debts expected to carry a minus sign. The same help on signs serves the preview's footer
 * and the screen where a workbook is chosen.
 */
import { balanceState, type DecimalString, unsigned } from "@/core/format";
import { compare } from "@/core/format/amounts";
import { inLine, useMoney, useT } from "@/core/messages";
import { InSteps } from "@/shell/kits/list/inSteps";
import { Facts } from "@/shell/kits/record/facts";
import { Banner, Row, Section, toneTint, useTheme } from "@/ui";
import type { UnitImport } from "../data/imports";

/** How the workbook tells what a unit owed from what it had paid ahead. */
export function useSignHelp(): string {
  const t = useT("mobile.setup.import");
  const money = useMoney();
  return t("signHelp", { example: money.figure("-1500.00") });
}

/**
 * A residence is owed more than it was paid ahead. Where a workbook says otherwise, its debts were most probably typed
 * without their sign.
 */
export function SignWarning({ summary }: { summary: NonNullable<UnitImport["summary"]> }) {
  const t = useT("mobile.setup.import");
  const money = useMoney();
  // The sign is dropped so that debts and advances compare by size, and a missing total counts as
  // zero. Debts of "-1500.00" against advances of "2000.00" bring up the warning; advances of
  // "1500.00" or less don't.
  const owed = unsigned(summary.starting_owed_total ?? "0.00");
  const advance = summary.starting_advance_total ?? "0.00";
  if (compare(advance, owed) <= 0) return null;
  const amounts = { owed: money.full(owed), advance: money.full(advance) };
  return <Banner tone="warning" icon="warning" message={t("mostlyAhead", amounts)} />;
}

/** What the workbook brings into the books. */
export function ImportSummary({ summary }: { summary: NonNullable<UnitImport["summary"]> }) {
  const t = useT("mobile.setup.import");
  const money = useMoney();
  // A total that is missing or zero gives false in place of an amount. The counts are always
  // turned into text, so a count of 0 still reads "0".
  const total = (amount: DecimalString | null) =>
    amount !== null && compare(amount, "0.00") !== 0 && money.full(amount);
  return (
    <Facts
      title={t("summary")}
      list={[
        [t("units"), String(summary.units)],
        [t("newOwners"), String(summary.new_owners)],
        [t("startingValues"), String(summary.starting_values)],
        [t("yearLines"), String(summary.year_lines)],
        [t("owedTotal"), total(summary.starting_owed_total)],
        [t("advanceTotal"), total(summary.starting_advance_total)],
      ]}
    />
  );
}

/** What is wrong, with its place in the workbook. */
export function ImportErrors({ errors }: { errors: UnitImport["errors"] }) {
  const t = useT("mobile.setup.import");
  const { colors } = useTheme();
  // The hook runs once here and hands back a plain function, because hooks can't be called row by
  // row inside the list's callback.
  const errorLine = useErrorLine();
  return (
    <Section title={t("errors", { count: errors.length })}>
      <InSteps items={errors}>
        {(error) => (
          <Row
            key={Object.values(error).join(" ")}
            icon="error"
            {...toneTint(colors, "destructive")}
            {...errorLine(error)}
            wholeSubtitle
            testID="import-error"
          />
        )}
      </InSteps>
    </Section>
  );
}

function useErrorLine() {
  const t = useT("mobile.setup.import");
  return ({ code, row, column, value }: UnitImport["errors"][number]) => {
    // The server's code is an open string, so its message is looked up first. A code without a
    // translation gets the general title, and the row, column and value below it still tell where
    // to look.
    const key = `errorCode.${code}` as const;
    return {
      title: t.has(key) ? t(key) : t("errorOther"),
      subtitle: inLine(row !== null && t("row", { row: String(row) }), column, value),
    };
  };
}

/** The units as they would stand in the books. */
export function ImportPreview({ rows }: { rows: UnitImport["preview"] }) {
  const t = useT("mobile.setup.import");
  const signHelp = useSignHelp();
  const start = useStart();
  // One row with a starting value is enough to explain the signs; without any there is no amount
  // on show that needs it.
  const isOpened = rows.some(({ starting_value }) => starting_value !== null);
  return (
    <Section title={t("preview")} footer={isOpened ? signHelp : undefined}>
      <InSteps items={rows}>
        {({ row, reference, unit_type, building, owner_name, owner_is_new, starting_value }) => (
          <Row
            key={row}
            title={inLine(reference, unit_type)}
            subtitle={inLine(
              building ?? t("noBuilding"),
              owner_name && (owner_is_new ? t("ownerNew", { name: owner_name }) : owner_name),
            )}
            {...(starting_value !== null && start(starting_value))}
            testID={`preview-${reference}`}
          />
        )}
      </InSteps>
    </Section>
  );
}

/** What a unit begins with, in words too: one sign is soon forgotten among many rows. */
function useStart() {
  const t = useT("mobile.setup.import");
  const money = useMoney();
  return (value: DecimalString) => {
    // Zero gets its figure with no note or colour. Of the other states "owes" is shown as
    // destructive and whatever remains as success.
    const state = balanceState(value);
    return {
      value: money.full(value),
      ...(state !== "zero" && {
        valueNote: t(state),
        valueTone: state === "owes" ? ("destructive" as const) : ("success" as const),
      }),
    };
  };
}
