import { Alert } from "react-native";
import { type Dialog, dismissal } from "./dialogStore";

export { answerDialog, type Dialog, type DialogButton, useDialog } from "./dialogStore";

/** The system's own dialog, with at most three buttons. */
export function showDialog(dialog: Dialog): void {
  const { title, message, buttons, onDismiss } = dialog;
  Alert.alert(
    title,
    message,
    buttons.map(({ label, style, run }) => ({ text: label, style, onPress: () => run?.() })),
    {
      cancelable: !!onDismiss || buttons.some(({ style }) => style === "cancel"),
      onDismiss: () => dismissal(dialog)?.(),
    },
  );
}
