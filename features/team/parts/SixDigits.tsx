import type { ComponentProps } from "react";
import { codeOf } from "@/features/sign-in/data/code";
import { TextField } from "@/ui";

type Props = Omit<ComponentProps<typeof TextField>, "onChangeText"> & {
  onChangeText: (code: string) => void;
};

/** The code that an authenticator shows now: whatever else is typed or pasted is dropped. */
export const SixDigits = ({ onChangeText, ...props }: Props) => (
  <TextField
    keyboardType="number-pad"
    autoComplete="one-time-code"
    direction="ltr"
    {...props}
    onChangeText={(text) => onChangeText(codeOf(text))}
  />
);
