import type { ReactNode } from "react";
import { View } from "react-native";
import { Joined, metrics, PinnedBar, Section, spacing, Text } from "@/ui";
import { AppScreen } from "../../frames";
import { type Read, ReadGate, stillThere } from "../read";
import { Header } from "./header";
import type { Move } from "./moves";

type Props<T> = {
  read: Read<T>;
  /** One that names the record is empty until it is read. */
  title: string | ((record: T) => string);
  notFound?: string;
  /** Icon buttons at the end of the header. */
  header?: (record: T) => readonly Move[];
  /** What a header button started is still under way. */
  busy?: boolean;
  /** Reads everything the screen shows again; the record alone unless told otherwise. */
  onRefresh?: () => void;
  /** What comes next, always in sight; nothing where there is no such thing. */
  foot?: (record: T) => ReactNode;
  testID?: string;
  children: (record: T) => ReactNode;
};

/** The screen of one record: header, placeholders or the reason why it can't be shown, then its sections. */
export function RecordScreen<T>(props: Props<T>) {
  const { read, title, notFound, header, busy, onRefresh, foot, testID, children } = props;
  const record = stillThere(read).data;
  const next = record !== undefined && foot?.(record);
  const name = typeof title === "string" ? title : record === undefined ? "" : title(record);
  return (
    <View style={{ flex: 1 }}>
      <AppScreen onRefresh={onRefresh ?? (() => void read.refetch())} testID={testID}>
        <Header title={name} buttons={record === undefined ? [] : header?.(record)} busy={busy} />
        <ReadGate read={read} notFound={notFound}>
          {children}
        </ReadGate>
      </AppScreen>
      {next && <PinnedBar>{next}</PinnedBar>}
    </View>
  );
}

type HeadProps = {
  /** A word or a pill over the title. */
  state?: ReactNode;
  title: string;
  line?: string;
};

/** What a record is called, and what it is about. */
export function RecordHead({ state, title, line }: HeadProps) {
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.lg, gap: spacing.xxs }}>
      {state}
      <Text variant="title" accessibilityRole="header">
        {title}
      </Text>
      {line !== undefined && <Joined variant="body" text={line} />}
    </View>
  );
}

type WrittenProps = {
  title: string;
  text: string | null | undefined;
  /** Said where nothing was written; without it there is no section then. */
  none?: string;
};

/** What somebody wrote about a record, in full and free to be copied. */
export function WrittenSection({ title, text, none }: WrittenProps) {
  const shown = text || none;
  if (!shown) return null;
  return (
    <Section title={title}>
      <Text
        selectable={!!text}
        tone={text ? "default" : "secondary"}
        style={{ paddingHorizontal: metrics.screenMargin }}
      >
        {shown}
      </Text>
    </Section>
  );
}
