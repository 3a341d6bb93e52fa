import { useRouter } from "expo-router";
import type { IsoDay } from "@/core/format";
import { FORMS_PAYEE } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { useOnPickedPayeeOrCategory } from "@/shell/kits/picks";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, PickerField, TextField } from "@/ui";
import type { Repaired } from "../data/repaired";

type Props = {
  form: Pick<FormOf<Repaired>, "draft" | "field" | "change">;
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
export function RepairedFields({ form, reportedOn, words }: Props) {
  const router = useRouter();
  const today = useToday();
  const { draft, field, change } = form;
  useOnPickedPayeeOrCategory("payee", (repairer) => change({ repairer }));
  return (
    <FieldGroup>
      <DateField label={words.day} {...field("repairedOn")} min={reportedOn} max={today} />
      <PickerField
        label={words.payee}
        placeholder={words.choosePayee}
        {...field("repairer")}
        value={draft.repairer?.name}
        onPress={() => router.push(FORMS_PAYEE)}
      />
      <TextField
        label={words.name}
        placeholder={words.exampleName}
        {...field("repairerName")}
        maxLength={200}
      />
    </FieldGroup>
  );
}
