import type { ReactNode } from "react";
import type { IsoDay } from "@/core/format";
import type { FormOf } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker, Section, SwitchRow, TextField } from "@/ui";

/** A machine that a problem may be about. */
export type EquipmentChoice = { id: string; name: string; building: { id: string } | null };

/** What a problem is about, where it is, since when, and whether it can wait. */
type Place = {
  /** Empty for none. */
  equipment: string;
  /** A building's id, or the whole residence. */
  building: string;
  location: string;
  reportedOn: IsoDay;
  urgent: boolean;
};

type Props = {
  form: Pick<FormOf<Place>, "field" | "change">;
  equipment: readonly EquipmentChoice[];
  words: {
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

export function PlaceFields({ form: { field, change }, equipment, words, children }: Props) {
  const today = useToday();
  const chooseEquipment = (id: string) => {
    const building = equipment.find((choice) => choice.id === id)?.building;
    change({ equipment: id, ...(building && { building: building.id }) });
  };
  return (
    <>
      <FieldGroup footer={words.footer}>
        {equipment.length > 0 && (
          <MenuPicker
            label={words.equipment}
            {...field("equipment")}
            onChange={chooseEquipment}
            options={[
              { key: "", label: words.noEquipment },
              ...equipment.map(({ id, name }) => ({ key: id, label: name })),
            ]}
          />
        )}
        {children}
        <TextField
          label={words.location}
          placeholder={words.exampleLocation}
          {...field("location")}
          maxLength={200}
        />
        <DateField label={words.reportedOn} {...field("reportedOn")} max={today} />
      </FieldGroup>
      <Section>
        <SwitchRow icon="urgent" label={words.urgent} help={words.urgentHelp} {...field("urgent")} />
      </Section>
    </>
  );
}
