import { View } from "react-native";
import { Button, spacing } from "@/ui";
import { useHowFar } from "../kits/downloadProgress";
import type { Move } from "../kits/record/moves";
import type { PaperAction } from "./usePaperRun";

type Step = Pick<Move, "label" | "run">;

type Props = {
  /** Comes next, and looks so. */
  share: Step;
  /** Absent for what can't be printed. */
  print?: Step | false;
  /** What is under way: `busy` of `usePaper` or `useMadeFile`. */
  busy: PaperAction | null;
  disabled?: boolean;
  /** In one line, where the foot must leave room for a record. */
  inLine?: boolean;
};

/** The foot of a paper: share it, or print it. */
export function PaperButtons({ share, print, busy, disabled = false, inLine = false }: Props) {
  const off = disabled || busy !== null;
  const howFar = useHowFar(busy !== null);
  const buttons = [
    <Button
      key="share"
      icon="share"
      label={share.label}
      busy={busy === "share"}
      progress={busy === "share" ? howFar : undefined}
      disabled={off}
      onPress={share.run}
      testID="share"
    />,
    print && (
      <Button
        key="print"
        variant="secondary"
        icon="print"
        label={print.label}
        busy={busy === "print"}
        progress={busy === "print" ? howFar : undefined}
        disabled={off}
        onPress={print.run}
        testID="print"
      />
    ),
  ];
  if (!inLine) return buttons;
  return (
    <View style={{ flexDirection: "row", gap: spacing.sm }}>
      {buttons.map(
        (button) =>
          button && (
            <View key={button.key} style={{ flex: 1 }}>
              {button}
            </View>
          ),
      )}
    </View>
  );
}
