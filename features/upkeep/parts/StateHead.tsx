/*
 * Builds a coloured state pill and hands it to the shared RecordHead as its `state`.
 */
import { View } from "react-native";
import { RecordHead } from "@/shell/kits/record";
import { StatusPill, type TintTone } from "@/ui";

type Props = { title: string; line: string; state: string; tone: TintTone; testID: string };

/** The head of a record whose state has a colour. */
export function StateHead({ title, line, state, tone, testID }: Props) {
  // The row keeps the pill at its own width, and `testID` marks the pill, not the whole head.
  const pill = (
    <View style={{ flexDirection: "row" }}>
      <StatusPill label={state} tone={tone} testID={testID} />
    </View>
  );
  return <RecordHead state={pill} title={title} line={line} />;
}
