import { Stack } from "expo-router";
import { ActivityIndicator, View } from "react-native";
import { IconButton, spacing, useTheme } from "@/ui";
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
  const { colors } = useTheme();
  const end = busy ? <ActivityIndicator color={colors.brand} /> : <Buttons list={buttons} />;
  // Without buttons the title has the room.
  return <Stack.Screen options={{ title, headerRight: busy || buttons.length ? () => end : undefined }} />;
}

function Buttons({ list }: { list: readonly Move[] }) {
  return (
    <View style={{ flexDirection: "row", gap: spacing.xxs }}>
      {list.map(({ key, icon, label, run }) => (
        <IconButton key={key} icon={icon} label={label} onPress={run} testID={`header-${key}`} />
      ))}
    </View>
  );
}
