/*
 * Offers up to three small tiles for recording work, picked by the rights of the account. Each
 * right adds a move to the list, and pressing a tile starts that move's run.
 */
import { View, type ViewStyle } from "react-native";
import { useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { metrics, spacing } from "@/ui";
import { ActionTile } from "./ActionTile";

export function QuickActions() {
  const t = useT("mobile.actions");
  const can = useCan();
  const { recordExpense, reportProblem, fileDocument } = useWorkRecords();
  // A missing right leaves false in place of a move.
  const list = moves(
    can("expenses.record") && {
      key: "expense",
      icon: "expense",
      label: t("expense"),
      // Wrapped, so nothing a press hands to run gets through to recordExpense as an argument.
      run: () => recordExpense(),
    },
    can("repairs.create") && { key: "problem", icon: "repair", label: t("problem"), run: reportProblem },
    can("documents.create") && {
      key: "document",
      icon: "document",
      label: t("document"),
      run: () => fileDocument(),
    },
  );
  // Without a tile the line goes altogether, or its padding would leave a gap.
  if (!list.length) return null;
  return (
    <View style={LINE}>
      {list.map((move) => (
        <ActionTile key={move.key} move={move} look="small" testID={`action-${move.key}`} />
      ))}
    </View>
  );
}

const LINE: ViewStyle = {
  flexDirection: "row",
  gap: spacing.xs,
  paddingHorizontal: metrics.screenMargin,
  paddingTop: spacing.sm,
};
