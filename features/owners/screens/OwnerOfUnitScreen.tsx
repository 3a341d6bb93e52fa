/*
 * Asks which unit a known person is to own, then opens the owner form for that unit and person.
 * The person comes from the address and is read for their name before PickUnit appears. The unit
 * is chosen on another screen, which reports it back through the "unit" pick, and it is held in
 * local state until the user goes on. Nothing is saved here.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import type { UnitReference } from "@/features/units/data/units";
import {
  ownerOfUnitFormHref,
  PEOPLE_UNIT_PICK,
  type PersonRef,
  personFrom,
  useGoBack,
  useParams,
} from "@/shell/addresses";
import { FormFrame } from "@/shell/frames";
import { FormGate } from "@/shell/kits/form";
import { useOnPicked } from "@/shell/kits/form/picks";
import { Header } from "@/shell/kits/record/header";
import { Button, FieldGroup, PickerField, SummaryBlock } from "@/ui";
import { useKnownPerson } from "../data/peopleReads";

/** Somebody whom the residence knows already becomes an owner: first of which unit, then the rest of the record. */
export function OwnerOfUnitScreen() {
  const t = useT("syndics.people.unitPick");
  const person = personFrom(useParams("from_owner", "from_staff", "from_worker"));
  // The gate's content needs both the reference from the address and the person that was read; if
  // either is lacking, nothing is drawn inside it.
  return (
    <FormGate title={t("title")} read={useKnownPerson(person)}>
      {(known) => person && known && <PickUnit person={person} name={known.name} />}
    </FormGate>
  );
}

function PickUnit({ person, name }: { person: PersonRef; name: string }) {
  const t = useT("syndics.people.unitPick");
  const router = useRouter();
  const goBack = useGoBack();
  const [unit, setUnit] = useState<UnitReference>();
  // The picker is pushed on top, so this screen stays mounted and can take the unit. A second pick
  // simply replaces the first.
  useOnPicked("unit", setUnit);
  // Without a unit this does nothing, in step with the disabled button. Only the unit's id and the
  // person go into the address; the form reads the rest itself.
  const next = () => unit && router.push(ownerOfUnitFormHref(unit.id, person));
  return (
    <FormFrame
      foot={
        <>
          <Button label={t("next")} disabled={!unit} onPress={next} testID="next" />
          <Button variant="plain" label={t("cancel")} onPress={goBack} testID="cancel" />
        </>
      }
      testID="owner-of-unit"
    >
      <Header title={t("title")} />
      <SummaryBlock tone="info" lines={[t("description", { name })]} />
      <FieldGroup>
        <PickerField
          label={t("label")}
          placeholder={t("placeholder")}
          value={unit?.reference}
          onPress={() => router.push(PEOPLE_UNIT_PICK)}
          testID="unit"
        />
      </FieldGroup>
    </FormFrame>
  );
}
