/*
 * Draws a waiting message with its buttons in a DialogCard and hands the pressed button to
 * answerDialog. Closing the card in another way answers null. It keeps no state: the store decides
 * what an answer does and which dialog comes next.
 */
import { ScrollView, View } from "react-native";
import { answerDialog, type Dialog } from "@/core/device/dialogs";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { Touchable } from "../touch/Touchable";
import { DialogCard } from "./DialogCard.web";

export function MessageDialog({ dialog }: { dialog: Dialog }) {
  // An empty message draws no scroll area. The labels serve as React keys below, so the buttons of
  // one dialog need labels that differ.
  const { title, message, buttons } = dialog;
  return (
    <DialogCard onClose={() => answerDialog(null)}>
      <Text variant="title" accessibilityRole="header">
        {title}
      </Text>
      {message ? (
        // The buttons stay in sight, however long it is.
        <ScrollView style={{ flexGrow: 0, flexShrink: 1 }}>
          <Text tone="secondary">{message}</Text>
        </ScrollView>
      ) : null}
      <View style={{ flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: spacing.xs }}>
        {buttons.map((button) => (
          <Touchable
            key={button.label}
            onPress={() => answerDialog(button)}
            accessibilityLabel={button.label}
            style={{
              minHeight: metrics.touchTarget,
              justifyContent: "center",
              paddingHorizontal: spacing.sm,
              borderRadius: metrics.buttonRadius,
            }}
          >
            <Text variant="button" tone={button.style === "destructive" ? "destructiveRaised" : "brand"}>
              {button.label}
            </Text>
          </Touchable>
        ))}
      </View>
    </DialogCard>
  );
}
