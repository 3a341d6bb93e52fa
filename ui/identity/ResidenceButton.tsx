import type { ReactNode } from "react";
import { useWindowDimensions, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { Touchable } from "../touch/Touchable";

type Props = {
  name: string;
  picture: ReactNode;
  label: string;
  onPress: () => void;
  dropdown?: boolean;
  testID?: string;
};

/** The residence's name in a header; it opens the choice of residences. */
export function ResidenceButton({ name, picture, label, onPress, dropdown = true, testID }: Props) {
  const { width } = useWindowDimensions();
  const room = Math.min(210, width - BESIDE);
  return (
    <Touchable onPress={onPress} accessibilityLabel={label} testID={testID} style={LINE}>
      {picture}
      <Text numberOfLines={1} style={{ fontSize: 18, maxWidth: room, flexShrink: 1 }}>
        {name}
      </Text>
      {dropdown && <Icon name="dropdown" />}
    </Touchable>
  );
}

/** What else is in the header: the picture, the arrow, an icon at the end, and the room between them. */
const BESIDE = 40 + 24 + 24 + 3 * spacing.sm + 2 * metrics.screenMargin;

/** The size of the picture in a ResidenceButton. */
export const residencePictureSize = () => 40;

const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.sm,
  minHeight: metrics.touchTarget,
};
