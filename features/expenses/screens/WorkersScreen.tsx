/*
 * Draws one of three lists, workers, their employers or their jobs, under a segmented control that
 * switches between them. The screen component holds the chosen view and the search, and hands the
 * control down to whichever list is mounted. Each list reads its own data, asks for its own
 * permission to add, and passes rows, empty states and add button to ListFrame. The search is held
 * above the lists, so workers and employers are filtered by the same settled query, while jobs
 * take none.
 */
import { useRouter } from "expo-router";
import { type ReactNode, useState } from "react";
import { formatPhone } from "@/core/format";
import { inLine, useT } from "@/core/messages";
import { sheetHref, supplierFormHref, useWorkRecords, workerFormHref } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { useSearch } from "@/shell/kits/list/search";
import { type Total, useCounted, usePartTitle } from "@/shell/kits/list/total";
import { useCan } from "@/shell/me";
import { Avatar, Row, SegmentedControl } from "@/ui";
import {
  type EmployerRow,
  useEmployers,
  useJobs,
  useWorkers,
  type WorkerJob,
  type WorkersSummary,
} from "../data/workers";
import { useJobMenu } from "../parts/useJobMenu";
import { WorkerRow } from "../parts/WorkerRow";

/**
 * Besides choosing the list, these names serve as message keys for the add button's label and as
 * the end of its testID, so renaming one means renaming its message too.
 */
type View = "workers" | "employers" | "jobs";

/** Who works for the residence, the companies that send some of them, and what they do. */
export function WorkersScreen() {
  const t = useT("syndics.workers.tabs");
  const [view, setView] = useState<View>("workers");
  const search = useSearch();
  // The const assertion keeps each key a literal; as plain strings they would no longer fit View,
  // which the control's value and setView go by.
  const segments = [
    { key: "workers", label: t("workers") },
    { key: "employers", label: t("employers") },
    { key: "jobs", label: t("jobs") },
  ] as const;
  // Built once here and passed down, because each list places it inside its own frame: the control
  // has to be there whichever list is drawn.
  const tools = (
    <SegmentedControl value={view} onChange={setView} segments={segments} testID="workers-view" />
  );
  // Jobs leave first since they get no search. Switching unmounts the list shown before, so
  // whatever must outlast a switch belongs in this component and not in a list.
  if (view === "jobs") return <Jobs tools={tools} />;
  return view === "employers" ? (
    <Employers tools={tools} search={search} />
  ) : (
    <Workers tools={tools} search={search} />
  );
}

type Props = { tools: ReactNode };

/**
 * For the two lists that can be searched; Jobs takes the plain Props.
 */
type SearchProps = Props & { search: ReturnType<typeof useSearch> };

/** The list's main action. */
function useAdd(view: View, isAllowed: boolean, open: () => void) {
  // The label is read before the permission is looked at, as a hook has to run on every render.
  // Without permission the result is false, which ListFrame gets as its fab; otherwise it is the
  // button itself.
  const label = useT("mobile.corrections.workers.add")(view);
  return isAllowed && ({ icon: "add", label, onPress: open, testID: `add-${view}` } as const);
}

function Workers({ tools, search }: SearchProps) {
  const t = useT("mobile.corrections.workers");
  const note = useT("syndics.workers.list")("payNote");
  const title = useT("syndics.nav")("workers");
  const router = useRouter();
  const can = useCan();
  // The query goes to the server call only in its settled form, while the search field gets the
  // whole search object.
  const workers = useWorkers(search.settled);
  // Undefined until a summary has come. Once a search has settled, the frame gets false in its
  // place, so the total of the whole residence doesn't stand above a filtered list.
  const total = useTotal(workers.summary);
  // Adding a worker takes both rights. Employers ask only for payees.create, and jobs only for
  // payees.change.
  const fab = useAdd("workers", can("payees.create") && can("payees.change"), () =>
    router.push(workerFormHref()),
  );
  return (
    <ListFrame
      title={title}
      list={workers}
      rows={workers.rows}
      renderRow={(worker) => <WorkerRow worker={worker} />}
      search={{ ...search, placeholder: t("search") }}
      tools={tools}
      total={search.settled ? false : total}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "worker", title: t("empty.workers"), body: note }}
      skeletons={5}
      fab={fab}
      testID="workers"
    />
  );
}

/** What the residence pays a month; without the right to know salaries, how many work for it. */
function useTotal(summary: WorkersSummary | undefined): Total | undefined {
  const t = useT("mobile.corrections.workers");
  const figures = useT("syndics.workers.figures");
  // The right to change payees stands for the right to see salaries here.
  const seesSalaries = useCan()("payees.change");
  if (!summary) return undefined;
  const { monthly_total, current, employees, company_sent: sent } = summary;
  // A missing or empty monthly total also falls back to the head count, even for those who may see
  // salaries. With 6 in post, 4 employees and 2 sent, they read the sum with all three counts as
  // context; others read 6, with 4 and 2 below it.
  return seesSalaries && monthly_total
    ? {
        label: figures("salaries"),
        amount: monthly_total,
        context: t("inPost", { current, employees, sent }),
      }
    : { label: figures("current"), amount: current, context: t("split", { employees, sent }) };
}

function Employers({ tools, search }: SearchProps) {
  const t = useT("mobile.corrections.workers");
  const words = useT("syndics.workers.employers.list");
  const title = useT("syndics.nav")("workers");
  const router = useRouter();
  const mayAdd = useCan()("payees.create");
  const employers = useEmployers(search.settled);
  const rowsTitle = usePartTitle(useT("syndics.workers.figures")("current"));
  // An employer is added through the supplier form, opened with its employer flag set.
  const fab = useAdd("employers", mayAdd, () => router.push(supplierFormHref({ employer: true })));
  return (
    <ListFrame
      title={title}
      list={employers}
      rows={employers.rows}
      rowsTitle={rowsTitle}
      renderRow={(employer) => <Employer employer={employer} />}
      search={{ ...search, placeholder: t("search") }}
      tools={tools}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "corporate", title: words("empty.title"), body: words("empty.description") }}
      skeletons={4}
      fab={fab}
      testID="employers"
    />
  );
}

function Employer({ employer }: { employer: EmployerRow }) {
  const t = useT("mobile.corrections.workers");
  const counted = useCounted();
  const off = useT("syndics.workers.employers.list")("off");
  const { openSupplier } = useWorkRecords();
  // The count is used twice: as the number given to counted and inside the translated phrase. An
  // inactive employer stays in the list, in a paler tone and with a note.
  const { id, name, contact_name, phone, current_workers: count, is_active } = employer;
  return (
    <Row
      leading={<Avatar name={name} size={40} />}
      title={name}
      subtitle={inLine(contact_name, phone && formatPhone(phone))}
      value={counted(count, t("inPostCount", { count }))}
      ltrValue={false}
      valueTone={is_active ? "default" : "secondary"}
      valueNote={is_active ? undefined : off}
      onPress={() => openSupplier(id)}
      testID={`employer-${id}`}
    />
  );
}

function Jobs({ tools }: Props) {
  const empty = useT("syndics.workers.jobs")("empty");
  const title = useT("syndics.nav")("workers");
  const router = useRouter();
  const mayChange = useCan()("payees.change");
  // May be empty, in which case the rows get no onPress at all instead of one that does nothing.
  const openMenu = useJobMenu();
  // wholeList gives the jobs query the shape that ListFrame takes from the paged lists.
  const jobs = wholeList(useJobs());
  const rowsTitle = usePartTitle(useT("syndics.workers.figures")("current"));
  const fab = useAdd("jobs", mayChange, () => router.push(sheetHref("/corrections-name", { kind: "job" })));
  return (
    <ListFrame
      title={title}
      list={jobs}
      rows={jobs.rows}
      rowsTitle={rowsTitle}
      renderRow={(job) => <Job job={job} onPress={openMenu && (() => openMenu(job))} />}
      tools={tools}
      firstUse={{ icon: "work", title: empty }}
      skeletons={4}
      fab={fab}
      testID="jobs"
    />
  );
}

function Job({ job, onPress }: { job: WorkerJob; onPress?: () => void }) {
  const t = useT("mobile.corrections.workers");
  const counted = useCounted();
  // The Arabic name becomes the subtitle only if it differs from the name, so that a job with one
  // name for both doesn't show it twice.
  const { id, name, name_ar, current_workers: count, is_active } = job;
  return (
    <Row
      icon="work"
      title={name}
      subtitle={name_ar === name ? undefined : name_ar}
      value={counted(count, t("inPostCount", { count }))}
      ltrValue={false}
      valueTone={is_active ? "default" : "secondary"}
      valueNote={is_active ? undefined : t("off")}
      onPress={onPress}
      testID={`job-${id}`}
    />
  );
}
