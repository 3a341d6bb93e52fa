import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { View } from "react-native";
import { AppScreen } from "@/shell/frames";
import { IconButton, spacing } from "@/ui";
import type { Move } from "./moves";
import { type Read, ReadGate } from "./read";

type Props<T> = {
  read: Read<T>;
  /** Empty until the record is read. */
  title: (record: T) => string;
  notFound?: string;
  /** Icon buttons at the end of the header. */
  header?: (record: T) => readonly Move[];
  /** Takes the place of the header's buttons, for instance while a paper is made. */
  headerBusy?: ReactNode;
  /** Reads everything the screen shows again; the record alone unless told otherwise. */
  onRefresh?: () => void;
  testID?: string;
  children: (record: T) => ReactNode;
};

/** The screen of one record: header, placeholders or the reason why it can't be shown, then its sections. */
export function RecordScreen<T>({
  read,
  title,
  notFound,
  header,
  headerBusy,
  onRefresh,
  testID,
  children,
}: Props<T>) {
  const record = read.data;
  const buttons = record === undefined ? [] : (header?.(record) ?? []);
  return (
    <AppScreen onRefresh={onRefresh ?? (() => void read.refetch())} testID={testID}>
      <Stack.Screen
        options={{
          title: record === undefined ? "" : title(record),
          // Without buttons the title has the room.
          headerRight:
            headerBusy || buttons.length ? () => headerBusy || <HeaderButtons list={buttons} /> : undefined,
        }}
      />
      <ReadGate read={read} notFound={notFound}>
        {children}
      </ReadGate>
    </AppScreen>
  );
}

export function HeaderButtons({ list }: { list: readonly Move[] }) {
  if (!list.length) return null;
  return (
    <View style={{ flexDirection: "row", gap: spacing.xxs }}>
      {list.map(({ key, icon, label, run }) => (
        <IconButton key={key} icon={icon} label={label} onPress={run} testID={`header-${key}`} />
      ))}
    </View>
  );
}
