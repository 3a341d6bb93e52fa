import { Alert } from "react-native";
import { markSession } from "../session/resets";
import { type Dialog, dismissal, leaveDialogs, useDialog } from "./dialogStore";

export { answerDialog, type Dialog, leaveDialogs, useDialog } from "./dialogStore";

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

/** What the system shows. */
let open: Dialog | null = null;

/** No dialog outlives its session. The system takes one away only to show another: `last` says that it is over. */
export function endDialogs(last: Dialog): void {
  leaveDialogs();
  if (open) showDialog(last);
}

/** The system's own dialog, with at most three buttons. */
export function showDialog(dialog: Dialog): void {
  if (held) {
    useDialog.setState(({ waiting }) => ({ waiting: [...waiting, dialog] }));
    return;
  }
  const { title, message, buttons, onDismiss } = dialog;
  const isSameSession = markSession();
  const close = () => {
    if (open === dialog) open = null;
  };
  open = dialog;
  Alert.alert(
    title,
    message,
    buttons.map(({ label, style, run }) => ({
      text: label,
      style,
      onPress: () => {
        close();
        if (isSameSession()) run?.();
      },
    })),
    {
      cancelable: !!onDismiss || buttons.some(({ style }) => style === "cancel"),
      onDismiss: () => {
        close();
        dismissal(dialog)?.();
      },
    },
  );
}
