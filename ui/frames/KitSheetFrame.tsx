/*
 * Lays out a sheet in PinnedFrame: title and text, then a warning while there is no connection,
 * then the content. All of these are the frame's children and scroll together; only the foot stays
 * put. As the warning comes after the title, losing the connection pushes the content down but
 * leaves the title in place.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { useOnline } from "@/core/boot";
import { Banner } from "../status/Banner";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { PinnedFrame } from "./PinnedFrame";

type Props = {
  title: string;
  body?: string;
  children?: ReactNode;
  foot?: ReactNode;
  /** The warning shown without a connection. */
  offline: string;
  testID?: string;
};

export function KitSheetFrame({ title, body, children, foot, offline, testID }: Props) {
  const online = useOnline();
  return (
    <PinnedFrame foot={foot} bodyEnd={spacing.md} testID={testID}>
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xl, gap: spacing.xs }}>
        <Text variant="title" accessibilityRole="header">
          {title}
        </Text>
        {body ? <Text tone="secondary">{body}</Text> : null}
      </View>
      {!online && (
        <View style={{ marginTop: spacing.sm }}>
          <Banner tone="warning" icon="offline" message={offline} />
        </View>
      )}
      {children}
    </PinnedFrame>
  );
}
