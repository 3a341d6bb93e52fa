import { type ReactNode, useState } from "react";
import { View, type ViewStyle } from "react-native";
import { Icon, type IconName, metrics, spacing, Text, Touchable, useTheme } from "@/ui";

type Props = {
  icon: IconName;
  title: string;
  /** There is something to be done inside: it stands open from the start. */
  wanted?: boolean;
  children: ReactNode;
  testID?: string;
};

/** What goes with a list, behind one row that opens it: the list itself stays in sight. */
export function Fold({ icon, title, wanted = false, children, testID }: Props) {
  const { colors } = useTheme();
  const [open, setOpen] = useState(wanted);
  const [drawn, setDrawn] = useState(wanted);
  const toggle = () => {
    setOpen(!open);
    setDrawn(true);
  };
  return (
    <>
      <Touchable
        onPress={toggle}
        accessibilityLabel={title}
        aria-expanded={open}
        testID={testID}
        style={LINE}
      >
        <Icon name={icon} color={colors.textSecondary} />
        <Text style={{ flex: 1 }}>{title}</Text>
        <Icon name="dropdown" color={colors.textSecondary} style={open && UPWARD} />
      </Touchable>
      {/* Closed again, it keeps what was begun inside. */}
      {drawn && <View style={!open && { display: "none" }}>{children}</View>}
    </>
  );
}

const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.md,
  minHeight: metrics.touchTarget,
  paddingHorizontal: metrics.screenMargin,
};
const UPWARD = { transform: [{ rotate: "180deg" }] };
