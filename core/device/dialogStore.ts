import { create } from "zustand";

export type DialogButton = {
  label: string;
  style?: "default" | "cancel" | "destructive";
  run?: () => void;
};

export type Dialog = {
  title: string;
  message?: string;
  buttons: readonly DialogButton[];
  /** Closed without a choice; the cancel button's `run` when absent. */
  onDismiss?: () => void;
};

/** The dialogs that wait for an answer, where the system draws none: the first one is to be shown. */
export const useDialog = create<{ waiting: readonly Dialog[] }>(() => ({ waiting: [] }));

export const dismissal = ({ buttons, onDismiss }: Dialog): (() => void) | undefined =>
  onDismiss ?? buttons.find(({ style }) => style === "cancel")?.run;

/** Takes the shown dialog away and runs the chosen button, or what stands for no choice. */
export function answerDialog(button: DialogButton | null): void {
  const [shown, ...waiting] = useDialog.getState().waiting;
  if (!shown) return;
  useDialog.setState({ waiting });
  if (button) button.run?.();
  else dismissal(shown)?.();
}

/** Takes away all that wait, without a choice. */
export function leaveDialogs(): void {
  while (useDialog.getState().waiting.length > 0) answerDialog(null);
}
