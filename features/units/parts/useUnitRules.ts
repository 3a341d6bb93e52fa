import { useState } from "react";
import { showDialog } from "@/core/device/dialogs";
import { useT } from "@/core/messages";
import { refreshSetup } from "@/shell/refresh";
import type { UnitDraft, UnitIssue } from "../data/unitDraft";
import { historyNames, placed } from "../data/unitRefusals";
import type { SavedUnit } from "../data/units";

/** What holds for the form of a unit, whether it is new or not. */
export function useUnitRules({ history }: UnitDraft, found: readonly UnitIssue[]) {
  const t = useT("mobile.setup.unit");
  const [sentRows, setSentRows] = useState<readonly string[]>([]);
  const issue = (code: UnitIssue, message: string) => found.includes(code) && message;
  return {
    names: {
      size: "size_m2",
      landTitle: "land_title_number",
      use: "occupancy",
      apartment: "attached_to_id",
      startAmount: "starting_value",
      history: historyNames(sentRows.length),
    },
    issues: {
      reference: issue("reference", t("referenceMissing")),
      unitTypeId: issue("unitType", t("typeMissing")),
      size: issue("size", t("sizeWrong")),
      owners: issue("owners", t("ownersMissing")),
      startAmount: issue("start", t("startWrong")),
    },
    refresh: refreshSetup,
    /** The rows of the past by their keys, in the order in which they were last sent: refusals count them so. */
    sentRows,
    sending: async <Answer>(write: Promise<Answer>): Promise<Answer> => {
      setSentRows(history.map(({ key }) => key));
      try {
        return await write;
      } catch (error) {
        throw placed(error);
      }
    },
    /** Goes on once the user has seen what the server thinks worth another look. */
    leave: ({ reference, warnings }: SavedUnit, go: () => void) => {
      const lines = worded(warnings);
      if (!lines.length) return go();
      showDialog({
        title: t("savedCheck", { reference }),
        message: lines.join("\n"),
        buttons: [{ label: t("ok"), run: go }],
      });
    },
    /** The notice of a unit that needs none. */
    told: ({ warnings }: SavedUnit, notice: string) => (worded(warnings).length ? undefined : notice),
  };

  /** A newer server may warn of things that the app has no words for. */
  function worded(warnings: SavedUnit["warnings"] | undefined): string[] {
    return (warnings ?? []).flatMap((code) => (t.has(`warning.${code}`) ? [t(`warning.${code}`)] : []));
  }
}
