import { type DimensionValue, View, type ViewStyle } from "react-native";
import { useHeroLook } from "../controls/HeroAmount";
import { metrics, spacing, type TextVariant, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Pulse } from "./Pulse";

type Props = {
  count?: number;
  /** As the rows of most lists: a picture at the start, a figure at the end. */
  pictured?: boolean;
};

/** Stands in for rows that are being read. */
export function SkeletonRows({ count = 4, pictured = false }: Props) {
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={{ marginTop: spacing.sm }}>
      <Pulse>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
          <View key={index} style={ROW}>
            {pictured && <Bar width={metrics.iconTile} height={metrics.iconTile} />}
            <View style={{ flex: 1, gap: spacing.sm }}>
              {/* No two names are equally long. */}
              <Bar width={`${80 - 15 * (index % 3)}%`} height={12} />
              <Bar width={`${45 + 10 * (index % 2)}%`} height={10} />
            </View>
            {pictured && <Bar width={64} height={12} />}
          </View>
        ))}
      </Pulse>
    </View>
  );
}

/** Stands in for a large figure with its label and its context. */
export function SkeletonHero() {
  const look = useHeroLook();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" testID="figure-awaited">
      <Pulse>
        <View style={look.block}>
          <View style={line(look.label)}>
            <Bar width="40%" height={12} />
          </View>
          <View style={line(look.figure)}>
            <Bar width="60%" height={36} />
          </View>
          <View style={line("subhead")}>
            <Bar width="50%" height={10} />
          </View>
        </View>
      </Pulse>
    </View>
  );
}

function Bar({ width, height }: { width: DimensionValue; height: number }) {
  const { colors } = useTheme();
  return <View style={{ width, height, borderRadius: height / 2, backgroundColor: colors.separator }} />;
}

const ROW: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.md,
  minHeight: metrics.rowMinHeight,
  paddingHorizontal: metrics.screenMargin,
};
const line = (variant: TextVariant): ViewStyle => ({
  height: typeScale[variant].lineHeight,
  justifyContent: "center",
});
