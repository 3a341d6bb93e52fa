import { showDialog } from "@/core/device/dialogs";

export type Question = {
  title: string;
  body?: string;
  /** Leaves things as they are. */
  keep: string;
  submit: string;
  destructive?: boolean;
};

/** Runs what was asked for once the user has said yes. */
export const askFirst = ({ title, body, keep, submit, destructive }: Question, run: () => void): void =>
  showDialog({
    title,
    message: body,
    buttons: [
      { label: keep, style: "cancel" },
      { label: submit, style: destructive ? "destructive" : "default", run },
    ],
  });
