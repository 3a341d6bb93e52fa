/*
 * Shows the facts of a unit as a list of label, value and, for the last one, a press that opens
 * another unit. Below it come the attached units, each opening its own record, and that section is
 * left out when there are none.
 */
import { useT } from "@/core/messages";
import { useUnitRecords } from "@/shell/addresses";
import { Facts } from "@/shell/kits/record/facts";
import { Row, Section } from "@/ui";
import type { UnitRecord } from "../data/units";

/** What is known of the unit itself, and the units that go with it. */
export function FactsBlock({ unit }: { unit: UnitRecord }) {
  const t = useT("mobile.unit");
  const noBuilding = useT("mobile.units")("noBuilding");
  const { openUnit } = useUnitRecords();
  const { building, unit_type, floor, size_m2, land_title_number, occupancy, occupant_name } = unit;
  // A unit stands here only with an id, since both the press and the reference rest on it.
  const apartment = unit.attached_to?.id ? unit.attached_to : undefined;
  const attached = unit.attached_units.filter(({ id }) => id);
  // The size comes as text with a decimal point and is shown with a comma: "82.50" becomes
  // "82,50". Without a size the falsy value itself goes to the list.
  const size = size_m2 && t("sizeValue", { size: size_m2.replace(".", ",") });
  return (
    <>
      <Facts
        title={t("facts")}
        list={[
          [t("building"), building?.name ?? noBuilding],
          [t("type"), unit_type.name],
          [t("floor"), floor],
          [t("size"), size],
          [t("landTitle"), land_title_number],
          [t("occupancy"), t("occupancyValue", { value: occupancy ?? "none" })],
          [t("tenant"), occupancy === "RENTED" && occupant_name],
          [t("attachedTo"), apartment?.reference, apartment && (() => openUnit(apartment.id))],
        ]}
      />
      {attached.length > 0 && (
        <Section title={t("attached")}>
          {attached.map(({ id, reference }) => (
            <Row key={id} icon="units" title={reference} onPress={() => openUnit(id)} />
          ))}
        </Section>
      )}
    </>
  );
}
