/*
 * Draws an owner in a list with their units, phone and any debt, and gives the row its moves.
 * Opening the record is both the press and a menu entry; calling is both a menu entry and the
 * swipe. ownerFacts builds the subtitle, where the optional fallback text stands in for an empty
 * list of units.
 */
import { balanceState, formatPhone, unsigned } from "@/core/format";
import { inLine, inList, useMoney, useT } from "@/core/messages";
import { useContact, useUnitRecords } from "@/shell/addresses";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Avatar } from "@/ui";
import type { OwnerRow } from "../data/owners";

/** The units and the phone of an owner, as lists tell them apart. */
export const ownerFacts = ({ units, phone }: Pick<OwnerRow, "units" | "phone">, noUnit?: string) =>
  inLine(inList(...units.map(({ reference }) => reference)) || noUnit, phone && formatPhone(phone));

export function OwnerListRow({ owner }: { owner: OwnerRow }) {
  const t = useT("mobile.owners");
  const openWord = useT("mobile.units")("open");
  const money = useMoney();
  const seesAccounts = useCan()("charges.see");
  const { openOwner } = useUnitRecords();
  const contact = useContact();
  const { id, name, phone, balance } = owner;
  // The null check must come before balanceState. Only a debt is shown, without its sign, because
  // the note beside it says that it is owed.
  const owes = seesAccounts && balance !== null && balanceState(balance) === "owes";
  const open = () => openOwner(id);
  const [call] = moves(
    !!phone && { key: "call", label: t("call"), icon: "call", tone: "brand", run: () => contact.call(phone) },
  );
  return (
    <MoveRow
      leading={<Avatar name={name} size={40} />}
      title={name}
      subtitle={ownerFacts(owner, t("noUnit"))}
      value={owes ? money.full(unsigned(balance)) : undefined}
      valueNote={owes ? t("owes") : undefined}
      valueTone="destructive"
      onPress={open}
      menuTitle={name}
      list={moves({ key: "open", label: openWord, icon: "person", run: open }, call)}
      swipe={call}
      testID={`owner-${id}`}
    />
  );
}
