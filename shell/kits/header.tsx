import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { ActivityIndicator, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { HeaderTitle, IconButton, LargeTitleBar, metrics, spacing, useTheme } from "@/ui";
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
  const end = <Buttons list={buttons} busy={busy} />;
  const options = {
    title,
    headerTitle: () => <HeaderTitle title={title} buttons={buttons.length} />,
    // Without buttons the title has the room.
    headerRight: busy || buttons.length ? () => end : undefined,
  };
  return <Stack.Screen options={options} />;
}

/** The title of a screen that has no header: in large letters, scrolling with its content. */
export function LargeTitle({ title, buttons = [], busy = false }: Props) {
  return <LargeTitleBar title={title} topInset={0} trailing={<Buttons list={buttons} busy={busy} />} />;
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

function Buttons({ list, busy }: { list: readonly Move[]; busy: boolean }) {
  const { colors } = useTheme();
  if (busy) return <ActivityIndicator color={colors.brand} style={AS_A_BUTTON} />;
  return (
    <View style={{ flexDirection: "row", gap: spacing.xxs }}>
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

/** At the edge of the header it would be cut. */
const AS_A_BUTTON: ViewStyle = { width: metrics.touchTarget, height: metrics.touchTarget };
