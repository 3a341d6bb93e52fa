import type { IsoDay } from "@/core/format";
import { FORMS_PAYEE } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, TextField } from "@/ui";
import type { Repaired } from "../data/repaired";
import { SupplierField } from "./SupplierField";

type Props = {
  form: Pick<FormOf<Repaired>, "field">;
  /** Nothing is repaired before it was reported. */
  reportedOn: IsoDay;
  words: { day: string; payee: string; choosePayee: string; name: string; exampleName?: string };
};

/** The server's names of who repaired it, for the forms that ask. */
export const REPAIRED_NAMES = {
  repairer: ["repaired_by", "repaired_by_payee_id"],
  repairerName: "repaired_by_name",
} as const;

/** When something was repaired, and by whom: a supplier, somebody by name, or both. */
export function RepairedFields({ form: { field }, reportedOn, words }: Props) {
  const today = useToday();
  return (
    <FieldGroup>
      <DateField label={words.day} {...field("repairedOn")} min={reportedOn} max={today} />
      <SupplierField label={words.payee} none={words.choosePayee} from={FORMS_PAYEE} {...field("repairer")} />
      <TextField
        label={words.name}
        placeholder={words.exampleName}
        {...field("repairerName")}
        maxLength={200}
      />
    </FieldGroup>
  );
}
