import { Text } from "../text/Text";
import { Touchable } from "../touch/Touchable";

/** The link of a section header to its full list. */
export function SeeAll({ label, onPress, testID }: { label: string; onPress: () => void; testID?: string }) {
  return (
    <Touchable onPress={onPress} accessibilityLabel={label} hitSlop={14} testID={testID}>
      <Text variant="subhead" tone="brand">
        {label}
      </Text>
    </Touchable>
  );
}
