/*
 * Shows a catalogue of report kinds above the recent reports. A press on a catalogue row, or a
 * remake asked from a recent row, goes through the same `open` callback, which picks the way for
 * that kind. The state of `useMadeFile` is shared too: its `busy` part marks the whole frame, and
 * the rest goes to each report row.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { officeFormHref, useOpenTab, YEARLY_ACCOUNTS } from "@/shell/addresses";
import { useMadeFile } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { useCan, useMe } from "@/shell/me";
import { type IconName, Row, Section, showNotice } from "@/ui";
import { useRecentReports } from "../data/reportReads";
import { isRunning, kindsFor, type ReportKind } from "../data/reports";
import { ReportRow } from "../parts/ReportRow";

/**
 * Typed as a full `Record`, so a new `ReportKind` does not compile until it has an icon here.
 */
const KIND_ICONS: Record<ReportKind, IconName> = {
  PAYMENTS: "cash",
  UNIT_BALANCES: "units",
  UNPAID_UNITS: "warning",
  UNIT_STATEMENT: "receipt",
  EXPENSES: "expense",
  YEARLY_ACCOUNTS: "pot",
  OWNER_CONTACTS: "owners",
};

/** Every list and paper that the server can make, and those made lately. */
export function ReportsScreen() {
  const t = useT("syndics.reports");
  const recent = useRecentReports();
  const open = useOpenKind();
  const { busy, ...files } = useMadeFile();
  // While a report is made the list is read every two seconds: that is no pull.
  const refreshing = recent.refreshing && !recent.rows.some(isRunning);
  return (
    <ListFrame
      title={t("title")}
      busy={busy !== null}
      top={<Catalogue onOpen={open} />}
      list={{ ...recent, refreshing }}
      rows={recent.rows}
      rowsTitle={t("recent.title")}
      renderRow={(report) => <ReportRow report={report} files={files} onRemake={open} />}
      firstUse={{ icon: "table", title: t("recent.empty.title"), body: t("recent.empty.description") }}
      skeletons={4}
      testID="reports"
    />
  );
}

/**
 * Two kinds leave the common path: yearly accounts have their own screen, and a unit statement
 * shows a notice and moves to the units tab. Any other kind, such as `EXPENSES`, opens the report
 * form with `kind` in its address.
 */
function useOpenKind() {
  const router = useRouter();
  const openTab = useOpenTab();
  const fromUnit = useT("mobile.office.reports")("statementFromUnit");
  return (kind: ReportKind) => {
    if (kind === "YEARLY_ACCOUNTS") return router.push(YEARLY_ACCOUNTS);
    if (kind !== "UNIT_STATEMENT") return router.push(officeFormHref("report", { kind }));
    showNotice(fromUnit);
    openTab("units");
  };
}

function Catalogue({ onOpen }: { onOpen: (kind: ReportKind) => void }) {
  const t = useT("syndics.reports");
  const { data: me } = useMe();
  // Until the user's record has arrived, `all_buildings` counts as false, so the list of kinds may
  // change once it is there.
  const kinds = kindsFor(useCan(), me?.all_buildings ?? false);
  return (
    <Section title={t("catalogue.title")} footer={`${t("description")} ${t("note.body")}`}>
      {kinds.map((kind) => (
        <Row
          key={kind}
          icon={KIND_ICONS[kind]}
          title={t(`kind.${kind}`)}
          subtitle={t(`catalogue.about.${kind}`)}
          wholeSubtitle
          onPress={() => onOpen(kind)}
          testID={`report-kind-${kind}`}
        />
      ))}
    </Section>
  );
}
