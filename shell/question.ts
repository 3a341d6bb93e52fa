import { showDialog } from "@/core/device/dialogs";

export type Question = {
  title: string;
  body?: string;
  /** Leaves things as they are. */
  keep: string;
  submit: string;
  destructive?: boolean;
};

/** Runs what was asked for once the user has said yes; `leave`, if they want things left as they are. */
export const askFirst = (
  { title, body, keep, submit, destructive }: Question,
  run: () => void,
  leave?: () => void,
): void =>
  showDialog({
    title,
    message: body,
    buttons: [
      { label: keep, style: "cancel", run: leave },
      { label: submit, style: destructive ? "destructive" : "default", run },
    ],
  });

/** The same where the work goes on by itself: tells whether the user said yes. */
export const isMeant = (question: Question): Promise<boolean> =>
  new Promise((answer) =>
    askFirst(
      question,
      () => answer(true),
      () => answer(false),
    ),
  );
