/*
 * Shows one found owner as a row with their unit references and formatted phone, and opens their
 * record by id when pressed; an empty phone is passed on unformatted.
 */
import { formatPhone } from "@/core/format";
import { inList } from "@/core/messages";
import { useUnitRecords } from "@/shell/addresses";
import { Avatar, Row } from "@/ui";
import type { OwnerRow } from "../data/owners";

export function FoundOwnerRow({ owner: { id, name, phone, units } }: { owner: OwnerRow }) {
  const { openOwner } = useUnitRecords();
  return (
    <Row
      leading={<Avatar name={name} size={40} />}
      title={name}
      subtitle={inList(...units.map(({ reference }) => reference))}
      value={phone && formatPhone(phone)}
      onPress={() => openOwner(id)}
      testID={`owner-${id}`}
    />
  );
}
