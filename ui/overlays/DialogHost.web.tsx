import { answerDateDialog, useDateDialog } from "@/core/device/dateDialog";
import { answerDialog, useDialog } from "@/core/device/dialogs";
import { DateDialog } from "./DateDialog.web";
import { MessageDialog } from "./MessageDialog.web";
import { useScreenLeft } from "./useScreenLeft";

export function DialogHost() {
  const { waiting } = useDialog();
  const { shown } = useDateDialog();
  const [dialog] = waiting;
  useScreenLeft(() => {
    answerDateDialog(null);
    // A question has its no. A failure that is only told stays until it was read.
    for (const { buttons } of waiting) {
      if (!buttons.some(({ run }) => run)) break;
      answerDialog(buttons.find(({ style }) => style === "cancel") ?? { label: "" });
    }
  });
  return (
    <>
      {shown && <DateDialog dialog={shown} />}
      {dialog && <MessageDialog dialog={dialog} />}
    </>
  );
}
