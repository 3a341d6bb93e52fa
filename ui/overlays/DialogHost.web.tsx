import { useDateDialog } from "@/core/device/dateDialog";
import { useDialog } from "@/core/device/dialogs";
import { DateDialog } from "./DateDialog.web";
import { MessageDialog } from "./MessageDialog.web";

export function DialogHost() {
  const { waiting } = useDialog();
  const { shown } = useDateDialog();
  const [dialog] = waiting;
  return (
    <>
      {shown && <DateDialog dialog={shown} />}
      {dialog && <MessageDialog dialog={dialog} />}
    </>
  );
}
