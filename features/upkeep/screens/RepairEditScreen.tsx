/*
 * Edits the facts of an existing repair and sends only what differs from its present values. The
 * repair is read together with the person, the buildings and the machines, so the fields have
 * their choices when the form opens. From then on one set of changes, worked out on each render,
 * decides both whether the form can be submitted and what it sends. The fields about the finished
 * work are added only for a repair that is done.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { useBuildings } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { BuildingField } from "@/shell/kits/form/buildingField";
import { choicesWith } from "@/shell/kits/form/options";
import { given, optional, together } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { refreshRepairs } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { useEquipmentChoices } from "../data/equipment";
import { editChanges, editOf } from "../data/repairEdit";
import { type Repair, useRepair } from "../data/repairs";
import { type EquipmentChoice, PLACE_NAMES, PlaceFields } from "../parts/PlaceFields";
import { REPAIRED_NAMES, RepairedFields } from "../parts/RepairedFields";

/** Corrects what was said of a problem. Its state has moves of its own. */
export function RepairEditScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.repairs.detail.edit");
  const notFound = useT("mobile.repair")("notFound");
  const me = useMe();
  const buildings = useBuildings();
  const machines = useEquipmentChoices();
  // The order matters, because the results are taken out by position below. The person and the
  // buildings are skipped there: they are listed so that the form waits for them, not to be passed
  // on. A list of machines that could not be had becomes an empty one.
  const read = together(useRepair(id), given(me), optional(buildings), optional(machines));
  return (
    <FormGate title={t("title")} read={read} notFound={notFound}>
      {([repair, , , equipment]) => <EditForm repair={repair} equipment={equipment ?? []} />}
    </FormGate>
  );
}

type Props = { repair: Repair; equipment: readonly EquipmentChoice[] };

function EditForm({ repair, equipment }: Props) {
  const t = useT("syndics.repairs.detail.edit");
  // Fields that belong together are named as groups: the building, the location and the machine
  // form one, the repairer and the repairer's name the other. A new field that depends on one of
  // these belongs in its group.
  const edit = useDraft(editOf(repair), {
    edits: true,
    groups: [
      ["building", "location", "equipment"],
      ["repairer", "repairerName"],
    ],
  });
  // Taken from the saved status, which this form can't change. It rules both the extra fields at
  // the bottom and what editChanges takes into account, so the two have to use the same value.
  const done = repair.status === "DONE";
  // What the repair is about stays a choice after it was switched off.
  const own = repair.equipment && { ...repair.equipment, building: null };
  // Compares the present values with the draft. An untouched draft gives an object without keys,
  // which is what disables the submit button further down.
  const changes = editChanges(edit.now, edit.draft, done);
  const form = useForm(edit, {
    names: { ...PLACE_NAMES, ...REPAIRED_NAMES },
    // Hands over the very object that the button was checked against, so what is sent can't differ
    // from what made the form submittable.
    body: () => changes,
    send: (body, idempotencyKey) =>
      api.patch("/repairs/{repair_id}/", { path: { repair_id: repair.id }, body, idempotencyKey }),
    refresh: refreshRepairs,
    notice: () => t("done"),
  });
  // Two things block submitting: no changes at all, or a title that is blank once trimmed. A title
  // of three spaces does count as text typed, but trims to nothing and is refused.
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      disabled={!Object.keys(changes).length || !edit.draft.title.trim()}
      hint={t("description")}
      testID="repair-form"
    >
      <FieldGroup>
        <TextField label={t("titleField")} {...form.field("title")} maxLength={200} />
        <TextField label={t("descriptionField")} {...form.field("description")} maxLength={5000} multiline />
      </FieldGroup>
      <PlaceFields
        form={form}
        equipment={choicesWith(equipment, own)}
        words={{
          equipment: t("equipment"),
          noEquipment: t("equipmentNone"),
          location: t("location"),
          reportedOn: t("reportedOn"),
          urgent: t("urgent"),
        }}
      >
        <BuildingField label={t("building")} whole={t("whole")} {...form.field("building")} />
      </PlaceFields>
      {done && (
        <RepairedFields
          form={form}
          reportedOn={edit.draft.reportedOn}
          words={{ day: t("repairedOn"), payee: t("payee"), choosePayee: t("payee"), name: t("name") }}
        />
      )}
    </FormPage>
  );
}
