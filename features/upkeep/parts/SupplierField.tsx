import { useRouter } from "expo-router";
import { View } from "react-native";
import type { Named } from "@/core/api";
import { useT } from "@/core/messages";
import { type FORMS_PAYEE, UPKEEP_PAYEE } from "@/shell/addresses";
import type { FieldOf } from "@/shell/kits/form/draft";
import { useOnPicked } from "@/shell/kits/form/picks";
import { metrics, PickerField, Row, toneTint, useTheme } from "@/ui";

type Props = Omit<FieldOf<Named | null>, "onChangeText"> & {
  label: string;
  /** What stands there while none is chosen. */
  none: string;
  /** The list to choose from, in the stack of the form. */
  from?: typeof UPKEEP_PAYEE | typeof FORMS_PAYEE;
};

/** A supplier that may be missing. */
export function SupplierField({ none, from = UPKEEP_PAYEE, value, onChange, ...field }: Props) {
  const remove = useT("mobile.upkeep.equipmentForm")("noMaintainer");
  const router = useRouter();
  const { colors } = useTheme();
  useOnPicked("payee", ({ id, name }) => onChange({ id, name }));
  return (
    <>
      <PickerField {...field} placeholder={none} value={value} onPress={() => router.push(from)} />
      {value && (
        <View style={EDGE}>
          <Row
            icon="close"
            {...toneTint(colors, "neutral")}
            title={remove}
            onPress={() => onChange(null)}
            testID={`no-${field.testID}`}
          />
        </View>
      )}
    </>
  );
}

/** A row has a margin of its own. */
const EDGE = { marginHorizontal: -metrics.screenMargin };
