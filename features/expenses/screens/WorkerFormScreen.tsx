/*
 * Creates or changes a worker with one form, the id in the address deciding which. A new worker
 * may start from a person already known, either named by the address or picked inside the form;
 * both ways go through the same small mapping into the draft. The form waits behind a gate for the
 * worker or the seed, because the draft is built from whichever was read.
 */
import { api } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { usePersonSeed } from "@/features/owners/data/peopleReads";
import { ExistingPersonField, SeededNote } from "@/features/owners/parts/ExistingPerson";
import { personFrom, useGoBack, useGoOn, useParams, workerHref } from "@/shell/addresses";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import type { PersonSeed } from "@/shell/kits/form/picks";
import { refreshCorrections } from "@/shell/refresh";
import { FieldGroup } from "@/ui";
import { emptyWorker, type WorkerDraft, workerBody, workerDraftOf, workerIssues } from "../data/workerDraft";
import { useWorker, type Worker } from "../data/workers";
import { WorkerFields } from "../parts/WorkerFields";

/** Somebody who works for the residence: new, taken over from a person already known, or to be changed. */
export function WorkerFormScreen() {
  // The id is split off, and the three from_ parameters stay together for personFrom to turn into
  // the person to start from.
  const { id, ...from } = useParams("id", "from_owner", "from_staff", "from_worker");
  const t = useT("syndics.workers");
  const notFound = useT("mobile.corrections.worker")("notFound");
  // Both reads are called on every render to keep the hook order, though only one of them feeds
  // the gate that is shown.
  const worker = useWorker(id);
  const seed = usePersonSeed(personFrom(from));
  if (id)
    return (
      <FormGate title={t("detail.edit")} read={worker} notFound={notFound}>
        {(record) => <WorkerForm worker={record} />}
      </FormGate>
    );
  return (
    <FormGate title={t("form.addTitle")} read={seed}>
      {(person) => <WorkerForm seed={person} />}
    </FormGate>
  );
}

/**
 * Renames secondPhone to the draft's phoneSecondary and takes nothing but the name and the two
 * phones, so a seed cannot touch the job, employer or salary.
 */
const seeded = ({ name, phone, secondPhone }: PersonSeed) => ({ name, phone, phoneSecondary: secondPhone });

function WorkerForm({ worker, seed }: { worker?: Worker; seed?: PersonSeed | null }) {
  const t = useT("syndics.workers.form");
  const { figure } = useMoney();
  const goBack = useGoBack();
  const goOn = useGoOn();
  // The seed is spread last, so its values replace the empty ones. A null or undefined seed
  // spreads to nothing and leaves the plain empty draft. An existing worker ignores the seed, and
  // its draft is built with the money format's figure function.
  const start = worker ? workerDraftOf(worker, figure) : { ...emptyWorker(), ...(seed && seeded(seed)) };
  const edit = useDraft(start, { edits: !!worker, groups: [["employer", "salary"]] });
  // Where the draft and the API name a field differently, names ties them together. The draft's
  // single employer field stands for two API fields, employer and company_id. A rename in the
  // draft or the API has to be followed here.
  const form = useForm(edit, {
    issues: workerIssues(edit.draft, t),
    names: {
      job: "job_id",
      employer: ["employer", "company_id"],
      salary: "monthly_salary",
      building: "building_id",
    },
    body: () => workerBody(edit.draft),
    send: (body, idempotencyKey) =>
      worker
        ? api.patch("/workers/{worker_id}/", {
            path: { worker_id: worker.id },
            body,
            idempotencyKey,
            needs: "id",
          })
        : api.post("/workers/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshCorrections,
    notice: ({ name }) => (worker ? t("saved") : t("added", { name })),
    // An edit returns to where it was opened from; a new worker has no record behind it yet, so
    // the form goes on to the one just made, using the id asked for in both requests.
    next: ({ id }) => (worker ? goBack() : goOn(workerHref(id))),
  });
  // An unchanged edit cannot be sent, while a new worker is not held back by this check. Taking
  // over a known person is offered only for a new worker, so an existing one's name and phones are
  // not replaced that way.
  return (
    <FormPage
      title={worker ? t("editTitle", { name: worker.name }) : t("addTitle")}
      form={form}
      submit={t(worker ? "editSubmit" : "addSubmit")}
      disabled={!!worker && !form.dirty}
      hint={t("description")}
      testID="worker-form"
    >
      {!worker && <Known form={form} seed={seed} />}
      <WorkerFields form={form} worker={worker} />
    </FormPage>
  );
}

/** Takes over what is known of somebody already. */
function Known({ form, seed }: { form: FormOf<WorkerDraft>; seed?: PersonSeed | null }) {
  // The note appears only when the form was opened with a seed, but the picker is there either
  // way. Picking somebody hands form.change a new name and both phones at once, which take the
  // place of those already in the draft.
  return (
    <>
      {seed && <SeededNote name={seed.name} />}
      <FieldGroup>
        <ExistingPersonField adding="worker" onPick={(person) => form.change(seeded(person))} />
      </FieldGroup>
    </>
  );
}
