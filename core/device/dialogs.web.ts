import { leaveDialogs, useDialog } from "./dialogStore";
import type * as phone from "./dialogs";

export { answerDialog, type Dialog, type DialogButton, leaveDialogs, useDialog } from "./dialogStore";

/** A browser draws no native dialog: the design system draws the ones that wait in the store. */
export const showDialog: typeof phone.showDialog = (dialog) =>
  useDialog.setState(({ waiting }) => ({ waiting: [...waiting, dialog] }));

export const endDialogs: typeof phone.endDialogs = leaveDialogs;

/** The gate draws none of them while the app is locked. */
export const holdDialogs: typeof phone.holdDialogs = () => () => undefined;
