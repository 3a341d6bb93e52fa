/*
 * Shows the record of a machine in two sections, its upkeep and its details. Both only read the
 * machine they are given. The action on the next visit comes from the caller, while opening the
 * supplier is decided here from the account's permission.
 */
import { useDate, useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { Facts } from "@/shell/kits/record/facts";
import type { Move } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Row, Section, toneTint, useTheme } from "@/ui";
import type { Equipment } from "../data/equipment";
import { kindOf, stateOf, stateTone } from "../data/equipmentKinds";

type Props = { machine: Equipment };

/** When it is looked after. `plan` sets the next visit, for those who may. */
export function EquipmentUpkeep({ machine, plan }: Props & { plan: Move | undefined }) {
  const t = useT("syndics.equipment.detail");
  const everyMonths = useT("syndics.equipment");
  const never = useT("mobile.upkeep.equipmentRecord")("never");
  const { colors } = useTheme();
  const date = useDate();
  // An interval of 0 reads the same as none. The row of the next visit is drawn even without a
  // date, so that a first one can be set from it; without `plan` it has no press handler and only
  // informs.
  const { next_service_on: next, last_serviced_on: last, service_interval_months: months } = machine;
  return (
    <Section title={t("next.title")}>
      <Row
        icon="calendar"
        {...toneTint(colors, stateTone(stateOf(machine)))}
        title={t("next.date")}
        subtitle={next ? date(next, "long") : t("next.none")}
        onPress={plan?.run}
        testID="next-visit"
      />
      <Row title={t("next.last")} value={last ? date(last, "long") : never} {...FACT} />
      <Row
        title={t("details.interval")}
        value={months ? everyMonths("interval", { count: months }) : t("details.noInterval")}
        {...FACT}
      />
    </Section>
  );
}

/**
 * Shared by the two upkeep rows that merely state a fact. `as const` keeps the tones as literal
 * types; as plain strings they would not fit props that accept only certain tones.
 */
const FACT = { titleTone: "secondary", valueTone: "default", ltrValue: false } as const;

export function EquipmentDetails({ machine }: Props) {
  const t = useT("syndics.equipment.detail.details");
  const kindWord = useT("syndics.equipment.kind");
  // Stands in for the building when the machine belongs to none in particular.
  const whole = useT("mobile.upkeep.equipmentRecord")("wholeResidence");
  const date = useDate();
  const seesSuppliers = useCan()("payees.see");
  const { openSupplier } = useWorkRecords();
  const { kind, building, serial_number: serial, installed_on: installed, maintained_by: firm } = machine;
  // Needs both a supplier and the permission to see suppliers. Without the permission the name is
  // still listed, but it gets no action. The check on `firm` also lets the function read its id
  // without testing for null again.
  const openFirm = firm && seesSuppliers ? () => openSupplier(firm.id) : undefined;
  return (
    <Facts
      title={t("title")}
      list={[
        [t("kind"), kindWord(kindOf(kind))],
        [t("building"), building?.name ?? whole],
        [t("location"), machine.location],
        [t("brand"), machine.brand],
        [t("model"), machine.model],
        [t("serial"), serial],
        [t("installedOn"), installed && date(installed, "long")],
        [t("maintainer"), firm?.name, openFirm],
      ]}
    />
  );
}
