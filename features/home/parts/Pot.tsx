/*
 * Lays out a loaded pot panel: the amount left as a row that opens the pot, then the year's
 * opening, payments and spending as plain rows, then the panel's warnings. The amounts are
 * formatted as they come; nothing is added up here.
 */
import { isNegative } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { Row, Section, toneTint, useTheme } from "@/ui";
import type { PotPanel } from "../data/panels";

/** The common pot: what is left, and how the year moved it. */
export function Pot({ panel }: { panel: PotPanel }) {
  const t = useT("mobile.home");
  const money = useMoney();
  const { colors } = useTheme();
  const { openPot } = useWorkRecords();
  const { year, left } = panel;
  return (
    <Section title={t("pot")} footer={t("potRecorded")}>
      <Row
        icon="pot"
        {...toneTint(colors, "brand")}
        title={t("potLeft")}
        subtitle={t("potChange", { amount: money.full(panel.change_this_year), year })}
        wholeSubtitle
        value={money.full(left)}
        valueTone={isNegative(left) ? "destructive" : "default"}
        onPress={openPot}
        testID="pot-left"
      />
      <Row title={t("potOpening", { year })} value={money.full(panel.year_opening)} />
      <Row title={t("potPaid", { year })} value={money.full(panel.paid_this_year)} />
      <Row title={t("potSpent", { year })} value={money.full(panel.spent_this_year)} />
      {panel.warnings.map(({ code, count = 0 }) => {
        // False for a code that has no text here, and then no row is drawn. RECORDS_BEFORE_OPENING
        // with a count of 3 puts 3 in its message; without a count it says 0.
        const title =
          code === "POT_OPENING_MISSING"
            ? t("potOpeningMissing")
            : code === "RECORDS_BEFORE_OPENING" && t("potBeforeOpening", { count });
        // The code is the React key too, so a code may occur just once among the warnings.
        return title && <Row key={code} icon="warning" {...toneTint(colors, "warning")} title={title} />;
      })}
    </Section>
  );
}
