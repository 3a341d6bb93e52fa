import type { ReactNode } from "react";
import type { FormOf } from "@/shell/kits/form";
import { optionOf } from "@/shell/kits/form/options";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker, Section, SwitchRow, TextField } from "@/ui";
import type { ProblemDetails } from "../data/problemDraft";

/** A machine that a problem may be about. */
export type EquipmentChoice = { id: string; name: string; building: { id: string } | null };

type Props = {
  form: Pick<FormOf<ProblemDetails>, "field" | "change">;
  equipment: readonly EquipmentChoice[];
  words: {
    title?: string;
    equipment: string;
    noEquipment: string;
    location: string;
    exampleLocation?: string;
    reportedOn: string;
    urgent: string;
    urgentHelp?: string;
    footer?: string;
  };
  /** The field of the building. */
  children: ReactNode;
};

/** The server's names of the place, for the forms that ask. */
export const PLACE_NAMES = {
  building: "building_id",
  equipment: "equipment_id",
  urgent: "is_urgent",
} as const;

/** Where a problem is and since when, and whether it can wait. */
export function PlaceFields({ form: { field, change }, equipment, words, children }: Props) {
  const today = useToday();
  const chooseEquipment = (id: string) => {
    const building = equipment.find((choice) => choice.id === id)?.building;
    change({ equipment: id, ...(building && { building: building.id }) });
  };
  return (
    <>
      <FieldGroup title={words.title} footer={words.footer}>
        {/* Filled in already, and sent so: in sight even on a low screen. */}
        <DateField label={words.reportedOn} {...field("reportedOn")} max={today} />
        {equipment.length > 0 && (
          <MenuPicker
            label={words.equipment}
            {...field("equipment")}
            onChange={chooseEquipment}
            options={[{ key: "", label: words.noEquipment }, ...equipment.map(optionOf)]}
          />
        )}
        {children}
        <TextField
          label={words.location}
          placeholder={words.exampleLocation}
          {...field("location")}
          maxLength={200}
        />
      </FieldGroup>
      <Section>
        <SwitchRow icon="urgent" label={words.urgent} supporting={words.urgentHelp} {...field("urgent")} />
      </Section>
    </>
  );
}
