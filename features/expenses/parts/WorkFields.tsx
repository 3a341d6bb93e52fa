/*
 * Provides the two menus that say what a worker does and who employs them. Each joins the loaded
 * list, the worker's present value and whatever was just created, and ends with an entry for
 * adding a new one if the user may. That entry opens another form, whose result comes back through
 * useOnPicked, is remembered locally and is selected at once. A failed read adds a row to retry
 * below the menu, which itself stays usable.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import type { Named } from "@/core/api";
import { useT } from "@/core/messages";
import { sheetHref, supplierFormHref } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { choicesWith, optionOf } from "@/shell/kits/form/options";
import { useOnPicked } from "@/shell/kits/form/picks";
import { FailedRow } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { MenuPicker } from "@/ui";
import { RESIDENCE, type WorkerDraft, withEmployer } from "../data/workerDraft";
import { useEmployers, useJobs } from "../data/workers";

type Props = {
  form: FormOf<WorkerDraft>;
  /** What the worker has now is offered also when nobody new may get it. */
  own?: Named | null;
};

/** The entry that makes a new one. */
const ADD = "__new";

/** What somebody does. A job that is missing is added on the way. */
export function JobField({ form, own }: Props) {
  const t = useT("syndics.workers.form");
  const choose = useT("mobile.corrections.workerForm")("chooseJob");
  const router = useRouter();
  // Adding a job asks for payees.change, while adding an employer further down asks for
  // payees.create.
  const mayAdd = useCan()("payees.change");
  const jobs = useJobs(true);
  // Jobs created from this form. They are offered beside the loaded list, so a new job has its
  // label even before that list contains it.
  const [made, setMade] = useState<Named[]>([]);
  // Remembers the job first and then selects it by id, as the draft holds the id alone and the
  // menu needs the name.
  useOnPicked("job", (job) => {
    setMade((before) => [...before, job]);
    form.change({ job: job.id });
  });
  // The ADD key is an instruction, not a job: it is caught here and opens the form for a name, so
  // it does not reach the draft. If that form is left without a result, the earlier job stays
  // selected.
  const pick = (key: string) => {
    if (key === ADD) router.push(sheetHref("/corrections-name", { kind: "job", pick: "1" }));
    else form.change({ job: key });
  };
  return (
    <>
      <MenuPicker
        label={t("job")}
        placeholder={choose}
        {...form.field("job")}
        onChange={pick}
        options={[
          ...choicesWith(jobs.data?.results ?? [], own, ...made).map(optionOf),
          ...(mayAdd ? [{ key: ADD, label: t("addJob"), icon: "add" } as const] : []),
        ]}
      />
      {!jobs.data && jobs.error && <FailedRow error={jobs.error} onRetry={() => void jobs.refetch()} />}
    </>
  );
}

/** Who pays: the residence itself, or a company that sends the worker. */
export function EmployerField({ form, own }: Props) {
  const t = useT("syndics.workers.form");
  const residence = useT("mobile.corrections.workerForm")("residence");
  const router = useRouter();
  const mayAdd = useCan()("payees.create");
  const employers = useEmployers("");
  // Companies created from this form, kept for their names in the same way as the jobs above.
  const [made, setMade] = useState<Named[]>([]);
  // Goes through withEmployer instead of a plain change, so that a menu choice and a newly made
  // company update the draft by the same rule.
  const choose = (employer: string) => form.set((draft) => withEmployer(draft, employer));
  useOnPicked("employer", (employer) => {
    setMade((before) => [...before, employer]);
    choose(employer.id);
  });
  // Inactive companies are not offered to a worker who is not with one already. If the worker's
  // own company is inactive, the filter drops it from this list, but it still goes to choicesWith
  // as own.
  const active = employers.rows.filter(({ is_active }) => is_active);
  return (
    <>
      <MenuPicker
        label={t("employer")}
        {...form.field("employer")}
        onChange={(key) =>
          key === ADD ? router.push(supplierFormHref({ employer: true, pick: true })) : choose(key)
        }
        options={[
          { key: RESIDENCE, label: residence },
          ...choicesWith(active, own, ...made).map(optionOf),
          ...(mayAdd ? [{ key: ADD, label: t("addEmployer"), icon: "add" } as const] : []),
        ]}
      />
      {employers.state === "failed" && (
        <FailedRow error={employers.error} onRetry={() => void employers.refresh()} />
      )}
    </>
  );
}
