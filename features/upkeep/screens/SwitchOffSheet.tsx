/*
 * Takes a machine out of service once a reason has been given. The outer component reads the id
 * from the address and loads the machine behind a gate; the form is rendered only from the machine
 * that the gate hands over, so its texts and its request can count on an id and a name.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { isReason, ReasonField } from "@/shell/kits/form/fields";
import { refreshEquipment } from "@/shell/refresh";
import { FieldGroup } from "@/ui";
import { type Equipment, useEquipment } from "../data/equipment";

/** A machine was removed or replaced: its history stays, and nobody waits for its next visit. */
export function SwitchOffSheet() {
  const { id } = useParams("id");
  const title = useT("syndics.equipment.detail")("switchOff");
  const notFound = useT("mobile.upkeep.equipmentRecord")("notFound");
  return (
    <SheetGate title={title} read={useEquipment(id)} notFound={notFound}>
      {(machine) => <SwitchOffForm machine={machine} />}
    </SheetGate>
  );
}

function SwitchOffForm({ machine: { id, name } }: { machine: Equipment }) {
  const t = useT("syndics.equipment.dialogs.switchOff");
  const edit = useDraft({ reason: "" });
  const { reason } = edit.draft;
  // A reason that `isReason` refuses puts the `reasonShort` message on the field; an accepted one
  // leaves `false` there, which means no issue.
  const form = useForm(edit, {
    issues: { reason: !isReason(reason) && t("reasonShort") },
    // The draft keeps the text as it was typed; only the body that is sent is trimmed.
    body: () => ({ reason: reason.trim() }),
    send: (body, idempotencyKey) =>
      api.post("/equipment/{equipment_id}/deactivate/", { path: { equipment_id: id }, body, idempotencyKey }),
    refresh: refreshEquipment,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={t("title", { name })}
      body={t("description", { name })}
      form={form}
      submit={t("submit")}
      destructive
      testID="equipment-off"
    >
      <FieldGroup>
        <ReasonField label={t("reason")} placeholder={t("reasonPlaceholder")} {...form.field("reason")} />
      </FieldGroup>
    </SheetPage>
  );
}
