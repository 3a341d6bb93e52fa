/*
 * Collects the unit for a person who is already known, then passes both on to the owner form;
 * nothing is saved here. The person is worked out from the address, the unit comes from a separate
 * pick screen, and the way on opens once both are there.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { ownerOfUnitFormHref, PEOPLE_UNIT_PICK, personFrom, useGoBack, useParams } from "@/shell/addresses";
import { FormFrame } from "@/shell/frames";
import { Header } from "@/shell/kits/header";
import { useOnPickedUnit } from "@/shell/kits/picks";
import { Button, FieldGroup, PickerField, SummaryBlock } from "@/ui";
import type { UnitReference } from "../data/units";

/** Somebody whom the residence knows already becomes an owner: first of which unit, then the rest of the record. */
export function OwnerOfUnitScreen() {
  const t = useT("syndics.people.unitPick");
  const router = useRouter();
  const goBack = useGoBack();
  // The name serves only the description; the other three parameters are what the person is made
  // from.
  const { name, ...from } = useParams("name", "from_owner", "from_staff", "from_worker");
  const person = personFrom(from);
  const [unit, setUnit] = useState<UnitReference>();
  // Pressing the field merely opens the pick screen. Its choice arrives through this hook, and a
  // later pick replaces the former.
  useOnPickedUnit(setUnit);
  // The check repeats the button's condition because the address can be built only from a unit and
  // a person that are both present.
  const next = () => unit && person && router.push(ownerOfUnitFormHref(unit.id, person));
  return (
    <FormFrame
      foot={
        <>
          <Button label={t("next")} disabled={!unit || !person} onPress={next} testID="next" />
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
