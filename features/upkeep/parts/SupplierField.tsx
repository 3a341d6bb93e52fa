import { useRouter } from "expo-router";
import { UPKEEP_PAYEE } from "@/shell/addresses";
import type { FieldOf } from "@/shell/kits/draft";
import { useOnPickedPayeeOrCategory } from "@/shell/kits/picks";
import { PickerField, Row, toneTint, useTheme } from "@/ui";

type Supplier = { id: string; name: string };

type Props = Omit<FieldOf<Supplier | null>, "onChangeText"> & {
  label: string;
  /** What stands there while none is chosen. */
  none: string;
  /** Takes the chosen one away. */
  remove: string;
};

/** A supplier that may be missing. */
export function SupplierField({ none, remove, value, onChange, ...field }: Props) {
  const router = useRouter();
  const { colors } = useTheme();
  useOnPickedPayeeOrCategory("payee", ({ id, name }) => onChange({ id, name }));
  return (
    <>
      <PickerField
        {...field}
        placeholder={none}
        value={value?.name}
        onPress={() => router.push(UPKEEP_PAYEE)}
      />
      {value && (
        <Row
          icon="close"
          {...toneTint(colors, "neutral")}
          title={remove}
          onPress={() => onChange(null)}
          testID={`no-${field.testID}`}
        />
      )}
    </>
  );
}
