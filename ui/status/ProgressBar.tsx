/*
 * Draws a share from 0 to 1 as a filled part of a thin track, and reports it to assistive
 * technology as a whole percentage under the given label.
 */
import { View } from "react-native";
import { useTheme } from "../theme/theme";
import { TINTS, type TintTone } from "./tones";

type Props = { share: number; tone: TintTone; label: string; testID?: string };

export function ProgressBar({ share, tone, label, testID }: Props) {
  const { colors } = useTheme();
  // A share out of range is held to the ends, so 1.3 fills the bar and -0.2 leaves it empty. NaN
  // and both infinities count as 0, which keeps them out of the width.
  const percent = Number.isFinite(share) ? Math.min(Math.max(share, 0), 1) * 100 : 0;
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      testID={testID}
      style={{ height: 6, borderRadius: 3, backgroundColor: colors.muted, overflow: "hidden" }}
    >
      <View
        style={{ height: 6, borderRadius: 3, width: `${percent}%`, backgroundColor: colors[TINTS[tone].bar] }}
      />
    </View>
  );
}
