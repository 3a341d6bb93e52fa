/*
 * Clears the second step of one staff member after a reason is given. The id in the address picks
 * the member to read, and the gate hands the record to the inner form. That form keeps the reason
 * as a draft, posts it with an idempotency key and names `refreshTeam` as its refresh.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { ReasonField } from "@/shell/kits/form/fields";
import { refreshTeam } from "@/shell/refresh";
import { FieldGroup } from "@/ui";
import { type StaffMember, useStaff } from "../data/staff";

/** Lets somebody in again who lost the phone that gives their codes. */
export function StaffSecondStepSheet() {
  const { id } = useParams("id");
  const t = useT("syndics.team.member.secondStep");
  return (
    <SheetGate title={t("title", { name: "…" })} read={useStaff(id)}>
      {(staff) => <ClearForm key={staff.id} staff={staff} />}
    </SheetGate>
  );
}

/**
 * Mounted with the member's id as its key, so a reason typed for one member is never carried over
 * to another.
 */
function ClearForm({ staff: { id, display_name: name } }: { staff: StaffMember }) {
  const t = useT("syndics.team.member.secondStep");
  const edit = useDraft({ reason: "" });
  // Spaces alone trim to "", which raises `reasonMissing`; the same trimmed text is what gets
  // sent.
  const reason = edit.draft.reason.trim();
  const form = useForm(edit, {
    issues: { reason: !reason && t("reasonMissing") },
    body: () => ({ reason }),
    send: (body, idempotencyKey) =>
      api.post("/team/{staff_id}/second-step/clear/", { path: { staff_id: id }, body, idempotencyKey }),
    refresh: refreshTeam,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={t("title", { name })}
      body={t("description")}
      form={form}
      submit={t("submit")}
      destructive
      testID="staff-second-step"
    >
      <FieldGroup>
        <ReasonField label={t("reason")} placeholder={t("reasonHelp")} {...form.field("reason")} />
      </FieldGroup>
    </SheetPage>
  );
}
