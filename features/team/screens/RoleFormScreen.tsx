import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshRoles } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { codesOf, setOf } from "../data/rights";
import { type RoleBody, type SavedRole, useSavedRole } from "../data/roles";

/** Keeps the ticked rights under a name, or gives a saved role another one. */
export function RoleFormScreen() {
  const { id, codes } = useParams("id", "codes");
  const t = useT("syndics.team.roles");
  const role = useSavedRole(id);
  if (!id) return <RoleForm codes={codesOf(codes)} />;
  return (
    <FormGate title={t("rename")} read={role}>
      {(record) => <RoleForm role={record} />}
    </FormGate>
  );
}

function RoleForm({ role, codes = [] }: { role?: SavedRole; codes?: readonly string[] }) {
  const t = useT("syndics.team.roles");
  const edit = useDraft(
    { name: role?.name ?? "", nameAr: role?.name_ar ?? "" },
    { edits: !!role, groups: [["name", "nameAr"]] },
  );
  const names = { name: edit.draft.name.trim(), name_ar: edit.draft.nameAr.trim() };
  const form = useForm(edit, {
    body: (): RoleBody => (role ? names : { ...names, codes: setOf(codes) }),
    send: (body, idempotencyKey) =>
      role
        ? api.patch("/team/roles/{role_id}/", {
            path: { role_id: role.id },
            body,
            idempotencyKey,
            needs: "name",
          })
        : api.post("/team/roles/", { body, idempotencyKey, needs: "name" }),
    refresh: refreshRoles,
    notice: ({ name }) => (role ? undefined : t("savedDone", { name })),
  });
  return (
    <FormPage
      title={t(role ? "rename" : "saveTitle")}
      form={form}
      submit={t(role ? "renameSave" : "save")}
      disabled={!names.name}
      hint={role ? undefined : { tone: "info", lines: [t("saveHint", { count: codes.length })] }}
      inner={!!role}
      testID="role-form"
    >
      <FieldGroup>
        <TextField label={t("nameFr")} {...form.field("name")} maxLength={80} />
        <TextField label={t("nameAr")} {...form.field("nameAr")} maxLength={80} direction="rtl" />
      </FieldGroup>
    </FormPage>
  );
}
