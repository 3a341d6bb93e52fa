/*
 * Draws one owner as a row that opens the owner's record, with the references of the owner's
 * units, each passed through ltr, joined by commas below the name.
 */
import { formatPhone, ltr } from "@/core/format";
import { useUnitRecords } from "@/shell/addresses";
import { Avatar, Row } from "@/ui";
import type { OwnerRow } from "../data/owners";

export function FoundOwnerRow({ owner: { id, name, phone, units } }: { owner: OwnerRow }) {
  const { openOwner } = useUnitRecords();
  return (
    <Row
      leading={<Avatar name={name} size={40} />}
      title={name}
      subtitle={units.map(({ reference }) => ltr(reference)).join(", ")}
      value={phone && formatPhone(phone)}
      onPress={() => openOwner(id)}
      testID={`owner-${id}`}
    />
  );
}
