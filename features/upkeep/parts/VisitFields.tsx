import type { ReactNode } from "react";
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, TextField } from "@/ui";
import type { Equipment } from "../data/equipment";
import type { VisitDraft } from "../data/visitDraft";
import { SupplierField } from "./SupplierField";

type Props = {
  form: FormOf<VisitDraft>;
  machine: Equipment;
  /** What is filled in already, and sent so: it stands over what may stay empty. */
  children?: ReactNode;
};

/** The server's names of what a visit says. */
export const VISIT_NAMES = {
  performer: "performed_by_payee_id",
  name: "performed_by_name",
  next: "next_service_on",
} as const;

/** When a machine was looked after, by whom, and what was done. */
export function VisitFields({ form: { field, change }, machine, children }: Props) {
  const t = useT("syndics.equipment.dialogs.visit");
  const today = useToday();
  return (
    <>
      <FieldGroup>
        <DateField
          label={t("servicedOn")}
          {...field("servicedOn")}
          min={machine.installed_on ?? "2000-01-01"}
          max={today}
          // Another day has another next visit.
          onChange={(servicedOn) => change({ servicedOn, next: null })}
        />
        <SupplierField label={t("performer")} none={t("performerNone")} {...field("performer")} />
      </FieldGroup>
      {children}
      <FieldGroup>
        <TextField
          label={t("performerName")}
          placeholder={t("performerNamePlaceholder")}
          {...field("name")}
          maxLength={120}
        />
        <TextField
          label={t("note")}
          placeholder={t("notePlaceholder")}
          {...field("note")}
          multiline
          maxLength={2000}
        />
      </FieldGroup>
    </>
  );
}
