import { View, type ViewStyle } from "react-native";
import type { Language } from "@/core/format";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

/** Each language in its own words, whatever the app speaks. */
const LANGUAGE_NAMES = { fr: "Français", ar: "العربية" } as const satisfies Record<Language, string>;
const LANGUAGES: readonly Language[] = ["fr", "ar"];

type Props = {
  current: Language;
  label: string;
  disabled?: boolean;
  onChange: (language: Language) => void;
};

export function LanguageSwitch({ current, label, disabled = false, onChange }: Props) {
  const { colors } = useTheme();
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={label}
      // An element that clips takes no touches beside it, not even those meant for its children.
      hitSlop={4}
      style={[PILL, { borderColor: colors.fieldBorder, opacity: disabled ? 0.5 : 1 }]}
    >
      {LANGUAGES.map((language, index) => {
        const selected = language === current;
        return (
          <Touchable
            key={language}
            onPress={() => onChange(language)}
            disabled={disabled}
            aria-disabled={disabled}
            accessibilityRole="radio"
            accessibilityLabel={LANGUAGE_NAMES[language]}
            aria-checked={selected}
            aria-selected={selected}
            hitSlop={4}
            style={[
              SEGMENT,
              index > 0 && { borderStartWidth: 1, borderStartColor: colors.fieldBorder },
              selected && { backgroundColor: colors.secondaryContainer },
            ]}
          >
            {selected && <Icon name="check" size={18} color={colors.onPrimaryContainer} />}
            <Text variant="button" style={{ color: selected ? colors.onPrimaryContainer : colors.text }}>
              {LANGUAGE_NAMES[language]}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const PILL: ViewStyle = {
  flexDirection: "row",
  alignSelf: "center",
  borderWidth: 1,
  borderRadius: 20,
  overflow: "hidden",
};
const SEGMENT: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.xs,
  minWidth: 96,
  minHeight: 40,
  paddingHorizontal: spacing.md,
};
