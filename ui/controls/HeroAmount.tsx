import { useWindowDimensions, View, type ViewStyle } from "react-native";
import { Joined } from "../text/Joined";
import { Text } from "../text/Text";
import { metrics, spacing, type TextVariant, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { useLowScreen } from "../theme/useLowScreen";

type Props = {
  label: string;
  /** Already formatted, without its currency. */
  amount: string;
  currency: string;
  context?: string;
  tone?: "default" | "destructive";
  contained?: boolean;
  align?: "start" | "center";
};

type Look = {
  /** How far the figure grows with the texts around it. */
  growth: number;
  label: TextVariant;
  figure: TextVariant;
  currency: TextVariant;
  block: ViewStyle;
  box: ViewStyle;
};

const LOOK: Look = {
  growth: metrics.maxFontScale,
  label: "body",
  figure: "hero",
  currency: "heroCurrency",
  block: { gap: spacing.xxs, paddingVertical: spacing.sm },
  box: { gap: spacing.xs, paddingVertical: spacing.xl },
};
const LOW_LOOK: Look = {
  // It is large enough for everybody, and the rows below it need the room.
  growth: 1,
  label: "subhead",
  figure: "heroLow",
  currency: "title",
  block: { paddingVertical: spacing.xxs },
  box: { gap: 0, paddingVertical: spacing.md },
};

/** How large a figure and its words are set. */
export const useHeroLook = (): Look => (useLowScreen() ? LOW_LOOK : LOOK);

export function HeroAmount(props: Props) {
  const { label, amount, currency, context, tone = "default", contained = false, align = "start" } = props;
  const { colors, textSize } = useTheme();
  const { width } = useWindowDimensions();
  const look = useHeroLook();
  const room =
    Math.min(width, metrics.contentWidth) - 2 * (metrics.screenMargin + (contained ? spacing.lg : 0));
  const centered = align === "center";
  const owes = tone === "destructive";
  const spoken = [label, `${amount} ${currency}`, context].filter(Boolean).join(", ");
  const boxed = { ...BOX, ...look.box, backgroundColor: colors.surfaceContainerHigh };
  return (
    <View
      accessible
      accessibilityRole="text"
      accessibilityLabel={spoken}
      style={[look.block, centered && { alignItems: "center" }, contained && boxed]}
    >
      {centered ? (
        <Text variant={look.label} align="center">
          {label}
        </Text>
      ) : (
        <Joined
          variant={contained ? "subhead" : look.label}
          tone={owes && !contained ? "default" : "secondary"}
          text={label}
        />
      )}
      <View style={[AMOUNT, centered && { justifyContent: "center" }]}>
        <Text
          variant={look.figure}
          tone={owes ? "destructive" : "default"}
          tabular
          ltr
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={look.growth}
          style={{
            flexShrink: 1,
            fontSize: fitted(
              amount,
              currency,
              room / Math.min(textSize, look.growth),
              typeScale[look.figure].fontSize,
            ),
          }}
        >
          {amount}
        </Text>
        <Text
          variant={look.currency}
          maxFontSizeMultiplier={look.growth}
          tone={owes ? "destructive" : "secondary"}
        >
          {currency}
        </Text>
      </View>
      {context && centered ? (
        <Text variant="subhead" tone="secondary" align="center">
          {context}
        </Text>
      ) : null}
      {context && !centered ? <Joined text={context} /> : null}
    </View>
  );
}

/** The largest size at which amount and currency share a line. A browser doesn't shrink a text to fit by itself. */
function fitted(amount: string, currency: string, room: number, largest: number): number {
  const digits = amount.replace(/\D/g, "").length;
  // In parts of the font's size.
  const length = 0.6 * digits + 0.25 * (amount.length - digits);
  return Math.min(largest, (room - BETWEEN - 18 * currency.length) / length);
}

const BETWEEN = 6;

const BOX: ViewStyle = {
  borderRadius: metrics.buttonRadius,
  paddingHorizontal: spacing.lg,
};
const AMOUNT: ViewStyle = {
  flexDirection: "row",
  flexWrap: "wrap",
  alignItems: "baseline",
  columnGap: BETWEEN,
};
