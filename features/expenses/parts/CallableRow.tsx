/*
 * Lays out one person as a MoveRow, with the avatar and name filled in. The press and the first
 * menu entry run the same onPress, and the call move serves both the menu and the swipe.
 */
import type { ComponentProps } from "react";
import { useContact } from "@/shell/addresses";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { Avatar } from "@/ui";

type Props = Omit<ComponentProps<typeof MoveRow>, "title" | "menuTitle" | "list" | "swipe" | "onPress"> & {
  name: string;
  phone: string | null;
  /** What the long press offers. */
  words: { open: string; call: string };
  onPress: () => void;
};

/** Somebody in a list: a press opens the record, a swipe calls. */
export function CallableRow({ name, phone, words, onPress, ...row }: Props) {
  const contact = useContact();
  // The call move depends on the phone: null or an empty string puts false in its place, so no
  // dialling starts without a number. The remaining row props are spread last in the JSX.
  const [call] = moves(
    !!phone && {
      key: "call",
      label: words.call,
      icon: "call",
      tone: "brand",
      run: () => contact.call(phone),
    },
  );
  return (
    <MoveRow
      leading={<Avatar name={name} size={40} />}
      title={name}
      onPress={onPress}
      menuTitle={name}
      list={moves({ key: "open", label: words.open, icon: "person", run: onPress }, call)}
      swipe={call}
      {...row}
    />
  );
}
