import type { ReactNode } from "react";
import { View } from "react-native";
import { metrics, Section, SkeletonRows, spacing } from "@/ui";

type Props<Panel> = {
  read: { data: Panel | undefined; isLoading: boolean };
  title: string;
  /** How many it usually has. */
  rows: number;
  children: (panel: Panel) => ReactNode;
};

/** A section of one panel. While that is read, its place is kept: nothing below may move when it comes. */
export function PanelSection<Panel>({ read: { data, isLoading }, title, rows, children }: Props<Panel>) {
  if (data) return children(data);
  return isLoading ? <LoadingSection title={title} rows={rows} /> : null;
}

export function LoadingSection({ title, rows }: { title?: string; rows: number }) {
  return (
    <Section title={title}>
      <View style={PLACE}>
        <SkeletonRows count={rows} />
      </View>
    </Section>
  );
}

/** The bars stand where the rows' texts will, right under the title. */
const PLACE = { marginTop: -spacing.md, paddingStart: metrics.iconTile + spacing.md };
