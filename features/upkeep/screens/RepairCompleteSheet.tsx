/*
 * Marks a repair as completed, with the day and the repairer. The repair is read first, since the
 * form takes its title, its day of report and any repairer already recorded from it. The draft is
 * checked on each render, turned into a request body when it is sent, and the repairs are
 * refreshed afterwards.
 */
import { api } from "@/core/api";
import { above, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { refreshRepairs } from "@/shell/refresh";
import { completeBody, lacksRepairer, repairedBy } from "../data/repaired";
import { type Repair, useRepair } from "../data/repairs";
import { REPAIRED_NAMES, RepairedFields } from "../parts/RepairedFields";

/** Says that a problem is solved: since when, and thanks to whom. */
export function RepairCompleteSheet() {
  const { id } = useParams("id");
  const t = useT("mobile.repairComplete");
  const notFound = useT("mobile.repair")("notFound");
  return (
    <SheetGate title={t("title")} read={useRepair(id)} notFound={notFound}>
      {(repair) => <Complete repair={repair} />}
    </SheetGate>
  );
}

function Complete({ repair }: { repair: Repair }) {
  const t = useT("mobile.repairComplete");
  // Starts with today and with the repairer the repair already has, so often nothing needs typing.
  // The spread brings in the remaining fields of the draft, which have to match those that
  // RepairedFields shows.
  const edit = useDraft({ repairedOn: useToday(), ...repairedBy(repair.repairer) });
  // A field's issue is either a message or false: as soon as a repairer is given, the expression
  // yields false and the complaint is gone.
  const form = useForm(edit, {
    names: REPAIRED_NAMES,
    issues: { repairer: lacksRepairer(edit.draft) && t("missing") },
    body: () => completeBody(edit.draft),
    send: (body, idempotencyKey) =>
      api.post("/repairs/{repair_id}/complete/", { path: { repair_id: repair.id }, body, idempotencyKey }),
    refresh: refreshRepairs,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={t("title")}
      body={above(repair.title, t("body"))}
      form={form}
      submit={t("submit")}
      testID="repair-complete"
    >
      <RepairedFields
        form={form}
        reportedOn={repair.reported_on}
        words={{
          day: t("day"),
          payee: t("payee"),
          choosePayee: t("payeePlaceholder"),
          name: t("name"),
          exampleName: t("namePlaceholder"),
        }}
      />
    </SheetPage>
  );
}
