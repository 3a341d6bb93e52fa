import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshTeam } from "@/shell/refresh";
import { contactChanges, contactOf } from "../data/member";
import { type StaffMember, useStaff } from "../data/staff";
import { ContactFields } from "../parts/ContactFields";

/** Names, phones, language, and the address that somebody signs in with. */
export function EditStaffScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.team");
  return (
    <FormGate title={t("member.edit.title")} read={useStaff(id)} notFound={t("list.noMatch")}>
      {(staff) => <ContactForm staff={staff} />}
    </FormGate>
  );
}

function ContactForm({ staff }: { staff: StaffMember }) {
  const t = useT("syndics.team.member.edit");
  const required = useT("syndics.team.create.identity")("required");
  const edit = useDraft(contactOf(staff), { edits: true, groups: [["name", "nameAr"]] });
  const changes = contactChanges(edit.now, edit.draft);
  const form = useForm(edit, {
    issues: {
      name: !edit.draft.name.trim() && required,
      email: !edit.draft.email.trim() && required,
    },
    body: () => changes,
    send: (body, idempotencyKey) =>
      api.patch("/team/{staff_id}/", { path: { staff_id: staff.id }, body, idempotencyKey }),
    refresh: refreshTeam,
    notice: () => t("done"),
  });
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("save")}
      disabled={!Object.keys(changes).length}
      hint={changes.email === undefined ? undefined : { tone: "warning", lines: [t("emailChanged")] }}
      testID="staff-edit"
    >
      <ContactFields form={form} footer={t("description")} />
    </FormPage>
  );
}
