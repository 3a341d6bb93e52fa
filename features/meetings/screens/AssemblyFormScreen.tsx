/*
 * Handles two forms that share AssemblyFields: one prepares a new assembly, the other changes the
 * facts of an existing one. The id in the address decides between them. Each form keeps its values
 * in useDraft, checks them with useFactsIssues and gives useForm the steps of a submission:
 * building the body, sending it, refreshing the assembly lines and telling the result. Preparing
 * then goes on to the new assembly.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { assemblyHref, useGivenTab, useGoOn, useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { useMe, useToday } from "@/shell/me";
import { refreshAssemblyLines } from "@/shell/refresh";
import { type Assembly, useAssembly } from "../data/assemblies";
import {
  assemblyFactsOf,
  factsPatch,
  heldOn,
  newAssembly,
  newAssemblyBody,
  outdatesInvitations,
} from "../data/assemblyDraft";
import { AssemblyFields, useFactsIssues } from "../parts/AssemblyFields";
import { NewAgenda } from "../parts/NewAgenda";

/** Prepares an assembly, or changes what is known of one. */
export function AssemblyFormScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies");
  const me = useMe();
  const assembly = useAssembly(id);
  // The branch comes after the hooks, which therefore run with or without an id. PrepareAssembly
  // is a component of its own, so its draft begins when the gate renders it.
  if (!id)
    return (
      <FormGate title={t("prepare.title")} read={me}>
        {() => <PrepareAssembly />}
      </FormGate>
    );
  return (
    <FormGate title={t("frame.editDialog.title")} read={assembly} notFound={t("list.noMatch")}>
      {(known) => <EditAssembly assembly={known} />}
    </FormGate>
  );
}

function PrepareAssembly() {
  const t = useT("syndics.assemblies.prepare");
  const issuesOf = useFactsIssues();
  const tab = useGivenTab("more");
  const goOn = useGoOn();
  const edit = useDraft(newAssembly(useToday()));
  const form = useForm(edit, {
    issues: issuesOf(edit.draft),
    names: { year: "year_shown", point: "agenda", agenda: [] },
    body: () => newAssemblyBody(edit.draft),
    // needs names the id because next builds the address of the new assembly from this answer.
    send: (body, idempotencyKey) => api.post("/assemblies/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshAssemblyLines,
    notice: ({ counts }) => t("done", { count: counts.count, n: counts.count }),
    next: ({ id }) => goOn(assemblyHref(tab, id)),
  });
  // A new date passes the whole draft through heldOn, which may adjust more than the date. A year
  // that is entered sets ownYear in the same change, so the draft records that it was chosen by
  // hand. EditAssembly passes neither handler.
  return (
    <FormPage title={t("title")} form={form} submit={t("submit")} hint={t("note")} testID="assembly-form">
      <AssemblyFields
        form={form}
        onDate={(date) => edit.set((now) => heldOn(now, date))}
        onYear={(year) => edit.change({ year, ownYear: true })}
      />
      <NewAgenda form={form} />
    </FormPage>
  );
}

function EditAssembly({ assembly }: { assembly: Assembly }) {
  const t = useT("syndics.assemblies.frame.editDialog");
  const issuesOf = useFactsIssues();
  const edit = useDraft(assemblyFactsOf(assembly), { edits: true, groups: [["date", "time"]] });
  const form = useForm(edit, {
    issues: issuesOf(edit.draft),
    names: { year: "year_shown" },
    body: () => factsPatch(edit.now, edit.draft),
    send: async (body, idempotencyKey) => {
      // An empty patch has nothing to save, so send ends without a request. One changed field
      // gives one key or more, and the PATCH goes out.
      if (Object.keys(body).length === 0) return;
      await api.patch("/assemblies/{assembly_id}/", {
        path: { assembly_id: assembly.id },
        body,
        idempotencyKey,
      });
    },
    refresh: refreshAssemblyLines,
    notice: () => t("done"),
  });
  // Worked out from the draft in each render, so the warning comes and goes with the values being
  // entered, before anything is saved.
  const hint = outdatesInvitations(assembly, edit.draft)
    ? { tone: "warning" as const, lines: [t("outdatedWarning")] }
    : t("description");
  return (
    <FormPage title={t("title")} form={form} submit={t("submit")} hint={hint} testID="assembly-form">
      <AssemblyFields form={form} />
    </FormPage>
  );
}
