import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { ActivityIndicator, type TextStyle, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { HeaderTitle, IconButton, LargeTitleBar, metrics, spacing, Text, useTheme } from "@/ui";
import { useHowFar } from "../downloadProgress";
import type { Move } from "./moves";

type Props = {
  title: string;
  /** Icon buttons at the end. */
  buttons?: readonly Move[];
  /** What a button started is still under way. */
  busy?: boolean;
};

/** The header of a screen that stands in a stack. */
export function Header({ title, buttons = [], busy = false }: Props) {
  const howFar = useHowFar();
  const end = <Buttons list={buttons} busy={busy} howFar={howFar} />;
  const options = {
    title,
    headerTitle: () => <HeaderTitle title={title} buttons={buttons.length + (howFar ? 1 : 0)} />,
    // Without buttons the title has the room.
    headerRight: busy || howFar || buttons.length ? () => end : undefined,
  };
  return <Stack.Screen options={options} />;
}

/** The title of a screen that has no header: in large letters, scrolling with its content. */
export function LargeTitle({ title, buttons = [], busy = false }: Props) {
  const end = <Buttons list={buttons} busy={busy} howFar={useHowFar()} />;
  return <LargeTitleBar title={title} topInset={0} trailing={end} />;
}

/** A screen at the start of a tab: without a header, and clear of the phone's own line. */
export function TabStart({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: colors.background }}>
      <Stack.Screen options={{ headerShown: false }} />
      {children}
    </View>
  );
}

type ButtonsProps = { list: readonly Move[]; busy: boolean; howFar?: string };

function Buttons({ list, busy, howFar }: ButtonsProps) {
  const { colors } = useTheme();
  const far = howFar && (
    <Text variant="footnote" tabular tone="brand" align="center" style={FAR} testID="how-far">
      {howFar}
    </Text>
  );
  if (busy) return far || <ActivityIndicator color={colors.brand} style={AS_A_BUTTON} />;
  return (
    <View style={{ flexDirection: "row", alignItems: "center", gap: spacing.xxs }}>
      {far}
      {list.map(({ key, icon, label, badge, run }) => (
        <IconButton
          key={key}
          icon={icon}
          badge={badge}
          label={label}
          onPress={run}
          testID={`header-${key}`}
        />
      ))}
    </View>
  );
}

const FAR: TextStyle = { minWidth: metrics.touchTarget };
/** At the edge of the header it would be cut. */
const AS_A_BUTTON: ViewStyle = { width: metrics.touchTarget, height: metrics.touchTarget };
