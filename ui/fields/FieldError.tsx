import { View } from "react-native";
import { useField } from "../frames/sight";
import { Supporting } from "./Supporting";

type Props = { name: string; error: string | undefined };

/** What is wrong with a field that has no line of its own for it: rows, chips, files. It stands under them. */
export function FieldError({ name, error }: Props) {
  const line = useField({ name, faulty: Boolean(error) });
  return (
    <View ref={line}>
      <Supporting text={error} tone="destructive" />
    </View>
  );
}
