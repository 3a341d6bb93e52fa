/*
 * Records a service visit of a machine or corrects an existing one, depending on whether the
 * address names a visit. The screen gathers its reads behind one gate and then chooses between two
 * forms. Both share the visit fields and their names, but a new visit is posted whole while a
 * correction patches an existing record with its changes. Only the form for a new visit asks for a
 * proposal of the next one.
 */
import { api } from "@/core/api";
import { useDate, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { given, together } from "@/shell/kits/read";
import { useToday } from "@/shell/me";
import { refreshEquipment } from "@/shell/refresh";
import { type Equipment, useEquipment } from "../data/equipment";
import { emptyVisit, visitBody, visitChanges, visitDraftOf } from "../data/visitDraft";
import { type ServiceVisit, useNextProposal, useVisit } from "../data/visits";
import { NextVisitField } from "../parts/NextVisitField";
import { VISIT_NAMES, VisitFields } from "../parts/VisitFields";

/** A machine was looked after: a new visit, or one to be corrected. */
export function VisitFormScreen() {
  const { equipment, visit: visitId } = useParams("equipment", "visit");
  const title = useT("syndics.equipment.dialogs.visit")("title");
  const machine = useEquipment(equipment);
  // Hooks may not be called conditionally, so this one runs even when the address has no visit id.
  const visit = useVisit(equipment, visitId);
  // Without a visit id the second entry is `false` instead of a read, so there is no record to
  // wait for and `recorded` selects the form for a new visit.
  return (
    <FormGate title={title} read={together(given(machine), !!visitId && visit)}>
      {([known, recorded]) =>
        recorded ? <CorrectVisit machine={known} visit={recorded} /> : <RecordVisit machine={known} />
      }
    </FormGate>
  );
}

type Props = { machine: Equipment };

function RecordVisit({ machine }: Props) {
  const t = useT("syndics.equipment.dialogs.visit");
  const edit = useDraft(emptyVisit(useToday(), machine.maintained_by));
  const { servicedOn } = edit.draft;
  // Depends on the day in the draft, so choosing another day asks for the proposal that belongs to
  // it.
  const proposal = useNextProposal(machine.id, servicedOn);
  const form = useForm(edit, {
    names: VISIT_NAMES,
    // As long as no proposal has arrived, the visit counts as the latest one; only an `is_latest`
    // of false from the server says otherwise.
    body: () => visitBody(edit.draft, proposal.data?.is_latest ?? true),
    send: (body, idempotencyKey) =>
      api.post("/equipment/{equipment_id}/services/", {
        path: { equipment_id: machine.id },
        body,
        idempotencyKey,
      }),
    refresh: refreshEquipment,
    notice: () => t("done"),
  });
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      disabled={!servicedOn}
      hint={t("description", { name: machine.name })}
      testID="visit-form"
    >
      <VisitFields form={form} machine={machine}>
        <NextVisitField form={form} machine={machine} proposal={proposal} />
      </VisitFields>
    </FormPage>
  );
}

function CorrectVisit({ machine, visit }: Props & { visit: ServiceVisit }) {
  const t = useT("syndics.equipment.dialogs.correct");
  const nothing = useT("mobile.upkeep.visitForm")("nothing");
  const date = useDate();
  const edit = useDraft(visitDraftOf(visit), { edits: true, groups: [["performer", "name"]] });
  const form = useForm(edit, {
    names: VISIT_NAMES,
    // Unlike a new visit, the body is worked out from two states, `edit.now` and the draft, so
    // that a PATCH carries changes and not a full visit.
    body: () => visitChanges(edit.now, edit.draft),
    unchanged: nothing,
    send: (body, idempotencyKey) =>
      api.patch("/equipment/{equipment_id}/services/{service_id}/", {
        path: { equipment_id: machine.id, service_id: visit.id },
        body,
        idempotencyKey,
      }),
    refresh: refreshEquipment,
    notice: () => t("done"),
  });
  // `VisitFields` gets no child here, so the next visit cannot be edited in a correction; the hint
  // tells the user that it stays as it is.
  return (
    <FormPage
      title={t("title", { date: date(visit.serviced_on, "long") })}
      form={form}
      submit={t("submit")}
      disabled={!edit.draft.servicedOn}
      hint={t("nextUnchanged")}
      testID="visit-form"
    >
      <VisitFields form={form} machine={machine} />
    </FormPage>
  );
}
