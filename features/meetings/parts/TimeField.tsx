/*
 * Shows a time and opens the phone's time dialog when pressed. The value belongs to the parent: a
 * picked time goes out through `onChange`, and a dialog that gives none back leaves the value
 * alone.
 */
import type { ComponentProps } from "react";
import { pickTime } from "@/core/device/dateDialog";
import { PickerField } from "@/ui";

type Props = Omit<ComponentProps<typeof PickerField>, "onPress" | "value"> & {
  /** "18:30" */
  value: string;
  onChange: (time: string) => void;
};

/** An hour of the day, chosen on the phone's own clock. */
export function TimeField({ value, onChange, ...field }: Props) {
  const open = async () => {
    // An empty value is passed as undefined, so the dialog never gets "" as its starting time.
    const time = await pickTime({ value: value || undefined });
    if (time) onChange(time);
  };
  return <PickerField {...field} value={value} onPress={() => void open()} />;
}
