/*
 * Groups rows under an optional divider, heading and footnote. An empty title or footer takes no
 * room, and the action goes to the heading, so without a title it isn't drawn.
 */
import { Children, isValidElement, type ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { SectionHeader } from "./SectionHeader";

type Props = {
  title?: string;
  action?: ReactNode;
  footer?: string;
  divider?: boolean;
  children?: ReactNode;
};

/**
 * Only elements among the children are kept: a condition such as `count && <Row />` leaves a bare
 * 0 when count is 0, and React Native can't draw that outside a Text.
 */
export function Section({ title, action, footer, divider = false, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={{ marginTop: spacing.xs }}>
      {divider && (
        <View
          style={{
            height: 1,
            marginTop: spacing.xs,
            marginHorizontal: metrics.screenMargin,
            backgroundColor: colors.separator,
          }}
        />
      )}
      {title ? <SectionHeader title={title} action={action} /> : null}
      {Children.toArray(children).filter(isValidElement)}
      {footer ? (
        <Text
          variant="footnote"
          tone="secondary"
          style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}
        >
          {footer}
        </Text>
      ) : null}
    </View>
  );
}
