import { useState } from "react";
import { showDialog } from "@/core/device/dialogs";
import { useT } from "@/core/messages";
import { refreshSetup } from "@/shell/refresh";
import type { OpeningRowDraft } from "../data/opening";
import { type UnitDraft, unitIssues } from "../data/unitDraft";
import { historyNames, UNIT_REFUSALS } from "../data/unitRefusals";
import type { SavedUnit, UnitRecord } from "../data/units";

/** What holds for the form of a unit, whether it is new or not. */
export function useUnitRules(draft: UnitDraft, unit?: UnitRecord) {
  const t = useT("mobile.setup.unit");
  const meetings = useT("mobile.meetings");
  const [sentRows, setSentRows] = useState<readonly OpeningRowDraft[]>([]);
  /** A newer server may warn of things that the app has no words for. */
  const warnings = (saved: SavedUnit) =>
    (saved.warnings ?? []).flatMap((code) => (t.has(`warning.${code}`) ? [t(`warning.${code}`)] : []));
  return {
    rules: {
      names: {
        size: "size_m2",
        landTitle: "land_title_number",
        use: "occupancy",
        apartment: "attached_to_id",
        startAmount: "starting_value",
        history: historyNames(sentRows.length),
      } as const,
      refusals: UNIT_REFUSALS,
      issues: unitIssues(draft, t, meetings, unit),
      refresh: refreshSetup,
    },
    /** Says that the unit is saved and goes on; what the server thinks worth another look is read first. */
    after: (notice: "saved" | "savedEdit", goOn: (saved: SavedUnit) => void) => ({
      notice: (saved: SavedUnit) =>
        warnings(saved).length ? undefined : t(notice, { reference: saved.reference }),
      next: (saved: SavedUnit) => {
        const lines = warnings(saved);
        if (!lines.length) return goOn(saved);
        showDialog({
          title: t("savedCheck", { reference: saved.reference }),
          message: lines.join("\n"),
          buttons: [{ label: t("ok"), run: () => goOn(saved) }],
          onDismiss: () => goOn(saved),
        });
      },
    }),
    /** The rows of the past as they were last sent: refusals count them in that order. */
    sentRows,
    keepRows: () => setSentRows(draft.history),
  };
}
