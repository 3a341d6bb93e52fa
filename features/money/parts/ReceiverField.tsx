/*
 * Lets the user pick from a menu which staff member received the money. The signed-in user stands
 * first and is stored as an empty id, while the others are stored under their own ids.
 */
import { useT } from "@/core/messages";
import { useMe } from "@/shell/me";
import { PickerField, showMenu } from "@/ui";
import { useReceivers } from "../data/payments";

type Props = {
  name: string;
  /** Empty: the signed-in user. */
  value: string;
  onChange: (receiverId: string) => void;
  error?: string;
  testID: string;
};

/** Who of the staff was handed the money. */
export function ReceiverField({ value, onChange, ...field }: Props) {
  const t = useT("mobile.record");
  const cancel = useT("mobile.actions")("cancel");
  const { data: me } = useMe();
  const { data: staff } = useReceivers();
  const name = me?.display_name ?? "";
  // The signed-in user is taken out here, or they would be listed twice.
  const others = staff?.results.filter(({ id }) => id !== me?.id) ?? [];

  const choose = () => {
    const option = (label: string, id: string) => ({ label, run: () => onChange(id) });
    showMenu(
      t("receivedBy"),
      [option(t("me", { name }), ""), ...others.map((other) => option(other.name, other.id))],
      cancel,
    );
  };
  // An id found among the others shows that person's name; an empty or unmatched one shows the
  // signed-in user's.
  return (
    <PickerField
      {...field}
      label={t("receivedBy")}
      value={others.find(({ id }) => id === value)?.name ?? name}
      onPress={choose}
    />
  );
}
