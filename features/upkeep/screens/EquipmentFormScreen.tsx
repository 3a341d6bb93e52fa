/*
 * Adds a machine or changes an existing one, using the same fields for both. The screen first
 * gathers who is signed in, the buildings and, for a change, the machine, since the starting draft
 * and the checks depend on them. The form then either posts a whole new machine and opens its
 * record, or patches only the differences and goes back.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { equipmentHref, useGivenTab, useGoBack, useGoOn, useParams } from "@/shell/addresses";
import { onlyBuilding, useBuildings, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { BuildingField } from "@/shell/kits/form/buildingField";
import { given, optional, together } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { refreshEquipment } from "@/shell/refresh";
import { type Equipment, useEquipment } from "../data/equipment";
import {
  type EquipmentBody,
  type EquipmentDraft,
  emptyEquipment,
  equipmentBody,
  equipmentChanges,
  equipmentDraftOf,
  equipmentIssues,
} from "../data/equipmentDraft";
import { EquipmentFields } from "../parts/EquipmentFields";

/** A machine that the residence shares: a new one, or one to be changed. */
export function EquipmentFormScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.equipment.form");
  const notFound = useT("mobile.upkeep.equipmentRecord")("notFound");
  // Called without an id as well, because hooks cannot be skipped; for a new machine its result is
  // simply not passed on to `needed`.
  const machine = useEquipment(id);
  const me = useMe();
  const buildings = useBuildings();
  // Whoever works in some buildings only has to name one.
  const needed = together(
    given(me),
    me.data?.all_buildings ? optional(buildings) : given(buildings),
    !!id && machine,
  );
  return (
    <FormGate title={id ? t("editTitle", { name: "…" }) : t("addTitle")} read={needed} notFound={notFound}>
      {([{ all_buildings: allBuildings }, choices, known]) => {
        // A single possible building is filled in at once. In all other cases the draft starts
        // with the whole residence, and `equipmentIssues` is told whether the person works in all
        // buildings so that it can judge that choice.
        const building = onlyBuilding(allBuildings, choices)?.id ?? WHOLE_RESIDENCE;
        // The building worked out above matters for a new machine only; an existing one keeps what
        // its record says.
        const start = known ? equipmentDraftOf(known) : emptyEquipment(building);
        return <EquipmentForm machine={known} start={start} allBuildings={allBuildings} />;
      }}
    </FormGate>
  );
}

type Props = { machine?: Equipment; start: EquipmentDraft; allBuildings: boolean };

function EquipmentForm({ machine, start, allBuildings }: Props) {
  const t = useT("syndics.equipment.form");
  const tab = useGivenTab("more");
  const goOn = useGoOn();
  const goBack = useGoBack();
  const edit = useDraft(start, { edits: !!machine, groups: [["brand", "model", "serial"]] });
  // Keys left out of `names`, such as `brand` and `model`, go by the same name in the draft and in
  // the request.
  const form = useForm(edit, {
    names: {
      serial: "serial_number",
      building: "building_id",
      maintainer: "maintained_by_payee_id",
      interval: "service_interval_months",
      next: "next_service_on",
    },
    issues: equipmentIssues(edit.draft, t, allBuildings),
    unchanged: machine && t("nothing"),
    ...(machine
      ? {
          // Compares the draft with `edit.now`, so fields that were left alone are not sent and
          // cannot overwrite anything.
          body: () => equipmentChanges(edit.now, edit.draft),
          send: async (body: Partial<EquipmentBody>, idempotencyKey: string) => {
            const path = { equipment_id: machine.id };
            await api.patch("/equipment/{equipment_id}/", { path, body, idempotencyKey });
            // Null stands for "nothing was added": it leads `notice` to the words for a saved
            // change and `next` to going back.
            return null;
          },
        }
      : {
          // All fields are sent here, as the server has no earlier values to keep.
          body: () => equipmentBody(edit.draft),
          send: (body: EquipmentBody, idempotencyKey: string) =>
            api.post("/equipment/", { body, idempotencyKey, needs: "id" }),
        }),
    refresh: refreshEquipment,
    notice: (added) => (added ? t("added", { name: added.name }) : t("saved")),
    // `goOn` leads to the new record, whose address needs the id from the answer; that is the
    // field asked for in `needs` above.
    next: (added) => (added ? goOn(equipmentHref(tab, added.id)) : goBack()),
  });
  // The building field is handed in as a child, so this form supplies its words and its value
  // while `EquipmentFields` decides where it stands.
  return (
    <FormPage
      title={machine ? t("editTitle", { name: machine.name }) : t("addTitle")}
      form={form}
      submit={t(machine ? "editSubmit" : "addSubmit")}
      hint={t("description")}
      testID="equipment-form"
    >
      <EquipmentFields form={form} machine={machine}>
        <BuildingField
          label={t("building")}
          whole={t("wholeResidence")}
          choose={t("choose")}
          {...form.field("building")}
        />
      </EquipmentFields>
    </FormPage>
  );
}
