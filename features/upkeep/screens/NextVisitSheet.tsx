/*
 * Sets or clears the day of a machine's next service with a patch of one field. The sheet reads
 * the machine first, and the form then starts from the day already planned. Both ways of sending
 * come from one builder: submitting sends the day in the draft, and the way named "clear" sends
 * null.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SendButton, SheetGate, SheetPage, useDraft, useForm, way } from "@/shell/kits/form";
import { refreshEquipment } from "@/shell/refresh";
import { DateField, FieldGroup } from "@/ui";
import { type Equipment, useEquipment } from "../data/equipment";

/** Sets the day on which a machine is looked after next, or takes it away. */
export function NextVisitSheet() {
  const { id } = useParams("id");
  const title = useT("syndics.equipment.dialogs.next")("title");
  const notFound = useT("mobile.upkeep.equipmentRecord")("notFound");
  return (
    <SheetGate title={title} read={useEquipment(id)} notFound={notFound}>
      {(machine) => <NextForm machine={machine} />}
    </SheetGate>
  );
}

function NextForm({ machine: { id, name, next_service_on: planned } }: { machine: Equipment }) {
  const t = useT("syndics.equipment.dialogs.next");
  const choose = useT("mobile.upkeep.nextSheet")("choose");
  // The draft holds an empty text where the machine has no day, and the submit button is disabled
  // on it. Removing a day goes through "clear" instead, which sends null and not an empty text.
  const edit = useDraft({ next: planned ?? "" }, { edits: true });
  const wayTo = (next: string | null) =>
    way({
      body: () => ({ next_service_on: next }),
      send: (body, idempotencyKey) =>
        api.patch("/equipment/{equipment_id}/", { path: { equipment_id: id }, body, idempotencyKey }),
      refresh: refreshEquipment,
      notice: () => t("done"),
    });
  const { next } = edit.draft;
  // The draft calls the field "next" while the request calls it "next_service_on", and names ties
  // the two together. After "clear" the draft is to be left with an empty day, whatever was picked
  // before.
  const form = useForm(
    edit,
    { ...wayTo(next), names: { next: "next_service_on" } },
    { clear: { ...wayTo(null), leaves: { next: "" } } },
  );
  // The clear button is there when a day is planned. It also stays while the form has "clear" to
  // repeat, even if the machine no longer has a planned day by then.
  return (
    <SheetPage
      title={t("title")}
      body={t("description", { name })}
      form={form}
      submit={t("submit")}
      disabled={!next}
      more={
        (planned || form.repeats === "clear") && (
          <SendButton form={form} way="clear" label={t("clear")} variant="plain" />
        )
      }
      testID="equipment-next"
    >
      <FieldGroup>
        <DateField label={t("date")} placeholder={choose} {...form.field("next")} />
      </FieldGroup>
    </SheetPage>
  );
}
