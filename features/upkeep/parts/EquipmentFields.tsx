/*
 * Draws the fields of a machine form, for a new machine or, when `machine` is given, for one being
 * changed. Values and changes pass through `form`, so what is typed lives in the caller's draft.
 * The caller also supplies the building field as children, which leaves the way of choosing a
 * building to the screen. The upkeep part compares the draft with the machine and may offer a date
 * for the next visit.
 */
import type { ReactNode } from "react";
import { toWesternDigits } from "@/core/format";
import { useDate, useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { CodeField } from "@/shell/kits/form/fields";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker, Row, TextField } from "@/ui";
import type { Equipment } from "../data/equipment";
import { type EquipmentDraft, offeredNext } from "../data/equipmentDraft";
import { KINDS } from "../data/equipmentKinds";
import { SupplierField } from "./SupplierField";

type Props = {
  /**
   * Left out for a new machine. It reaches only the upkeep part, where it goes into working out
   * the offered date; the fields themselves are filled from the draft.
   */
  form: FormOf<EquipmentDraft>;
  /** The one that is being changed. */
  machine?: Equipment;
};

/** The field of the building stands among them. */
export function EquipmentFields({ form, machine, children }: Props & { children: ReactNode }) {
  // The children come first in the block about the place, above the free text for the precise
  // location.
  const t = useT("syndics.equipment.form");
  const { field } = form;
  return (
    <>
      <What form={form} />
      <FieldGroup title={t("blocks.where")}>
        {children}
        <TextField
          label={t("location")}
          placeholder={t("locationPlaceholder")}
          {...field("location")}
          maxLength={200}
        />
      </FieldGroup>
      <Upkeep form={form} machine={machine} />
      <FieldGroup title={t("blocks.note")}>
        <TextField label={t("note")} {...field("note")} multiline maxLength={2000} />
      </FieldGroup>
    </>
  );
}

function What({ form: { field } }: Props) {
  const t = useT("syndics.equipment.form");
  const words = useT("mobile.upkeep.equipmentForm");
  const kindWord = useT("syndics.equipment.kind");
  // Closes the range for the day of installation, which runs from 1950-01-01 up to and including
  // today. The date for the next visit, further down, gets no such limits.
  const today = useToday();
  return (
    <>
      <FieldGroup title={t("blocks.what")} footer={t("nameHelp")}>
        <TextField label={t("name")} placeholder={t("namePlaceholder")} {...field("name")} maxLength={120} />
        <MenuPicker
          label={t("kind")}
          {...field("kind")}
          options={KINDS.map((key) => ({ key, label: kindWord(key) }))}
        />
      </FieldGroup>
      <FieldGroup>
        <TextField label={t("brand")} {...field("brand")} maxLength={80} />
        <TextField label={t("model")} {...field("model")} maxLength={80} />
        <CodeField label={t("serial")} {...field("serial")} maxLength={80} />
        <DateField
          label={t("installedOn")}
          placeholder={words("none")}
          clearLabel={words("noDate")}
          min="1950-01-01"
          max={today}
          {...field("installedOn")}
        />
      </FieldGroup>
    </>
  );
}

function Upkeep({ form, machine }: Props) {
  const t = useT("syndics.equipment.form");
  const words = useT("mobile.upkeep.equipmentForm");
  const date = useDate();
  const { draft, now, field } = form;
  // Both are taken out because their handlers are used apart from the spread. The interval's text
  // passes through `toWesternDigits` first, with two characters at most, and the handler of `next`
  // is called by the date field and by the row that offers a date.
  const [interval, next] = [field("interval"), field("next")];
  // Worked out again on each render, so the offer follows the draft as it is edited. A falsy
  // result draws no row. The offered day enters the draft only when the row is pressed, through
  // the same handler as a day picked by hand, so typing another interval does not by itself
  // overwrite the date here.
  const offered = offeredNext(machine, now, draft);
  return (
    <>
      <FieldGroup title={t("blocks.maintenance")} footer={t("maintainerHelp")}>
        <SupplierField label={t("maintainer")} none={t("noMaintainer")} {...field("maintainer")} />
      </FieldGroup>
      <FieldGroup>
        <TextField
          label={t("interval")}
          supporting={t("intervalHelp")}
          {...interval}
          onChangeText={(text) => interval.onChange(toWesternDigits(text))}
          keyboardType="number-pad"
          maxLength={2}
        />
        <DateField
          label={t("next")}
          supporting={t("nextHelp")}
          placeholder={words("none")}
          clearLabel={words("noDate")}
          {...next}
        />
      </FieldGroup>
      {offered && (
        <Row
          icon="calendar"
          title={t("useDate")}
          subtitle={t("intervalChanged", { date: date(offered, "long") })}
          wholeSubtitle
          onPress={() => next.onChange(offered)}
          testID="use-date"
        />
      )}
    </>
  );
}
