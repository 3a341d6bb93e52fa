import { Alert } from "react-native";
import { type Dialog, dismissal, useDialog } from "./dialogStore";

export { answerDialog, type Dialog, useDialog } from "./dialogStore";

let held = false;

/** Lays no dialog over the lock screen: those that come meanwhile are shown once it is gone. */
export function holdDialogs(): () => void {
  held = true;
  return () => {
    held = false;
    const { waiting } = useDialog.getState();
    useDialog.setState({ waiting: [] });
    waiting.forEach(showDialog);
  };
}

/** The system's own dialog, with at most three buttons. */
export function showDialog(dialog: Dialog): void {
  if (held) {
    useDialog.setState(({ waiting }) => ({ waiting: [...waiting, dialog] }));
    return;
  }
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
