import type { ReactNode } from "react";
import { View } from "react-native";
import { Section, SkeletonRows, spacing } from "@/ui";

type Props<Panel> = {
  read: { data: Panel | undefined; isLoading: boolean };
  title: string;
  /** How many it usually has. */
  skeletons: number;
  children: (panel: Panel) => ReactNode;
};

/** A section of one panel. While that is read, its place is kept: nothing below may move when it comes. */
export function PanelSection<Panel>({ read: { data, isLoading }, title, skeletons, children }: Props<Panel>) {
  if (data) return children(data);
  return isLoading ? <LoadingSection title={title} skeletons={skeletons} /> : null;
}

export function LoadingSection({ title, skeletons }: { title?: string; skeletons: number }) {
  return (
    <Section title={title}>
      <View style={PLACE}>
        <SkeletonRows count={skeletons} pictured />
      </View>
    </Section>
  );
}

/** The rows follow right under the title. */
const PLACE = { marginTop: -spacing.sm };
