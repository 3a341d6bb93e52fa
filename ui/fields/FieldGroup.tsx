/*
 * Stacks fields at equal distances between the screen margins, with an optional footer under them;
 * without a field it draws nothing, the footer included.
 */
import { Children, isValidElement, type ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";

type Props = {
  /** What the fields have in common, for the reader of the form's code; it is not shown. */
  title?: string;
  footer?: ReactNode;
  children: ReactNode;
};

export function FieldGroup({ footer, children }: Props) {
  // toArray drops null and booleans and the filter drops bare text, so a field left out by a
  // condition doesn't count. An element that renders nothing still does.
  const fields = Children.toArray(children).filter(isValidElement);
  if (fields.length === 0) return null;
  return (
    <View style={{ marginTop: spacing.md }}>
      <View style={{ marginHorizontal: metrics.screenMargin, gap: spacing.md }}>{fields}</View>
      {footer ? (
        <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
          {typeof footer === "string" ? (
            <Text variant="footnote" tone="secondary">
              {footer}
            </Text>
          ) : (
            footer
          )}
        </View>
      ) : null}
    </View>
  );
}
