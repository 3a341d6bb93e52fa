import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { type SecretOnce, useSecret } from "@/shell/kits/record/secret";
import { refreshTeam } from "@/shell/refresh";
import { Button } from "@/ui";
import { type StaffMember, type TemporaryPassword, useStaff } from "../data/staff";
import { PasswordOnce } from "../parts/PasswordOnce";

/** Makes a new password for somebody who lost theirs, and tells it once. */
export function StaffPasswordSheet() {
  const { id } = useParams("id");
  const t = useT("syndics.team.member.password");
  return (
    <SheetGate title={t("title", { name: "…" })} read={useStaff(id)}>
      {(staff) => <NewPassword key={staff.id} staff={staff} />}
    </SheetGate>
  );
}

function NewPassword({ staff: { id, display_name: name } }: { staff: StaffMember }) {
  const t = useT("syndics.team.member.password");
  const title = t("title", { name });
  const secret = useSecret<TemporaryPassword>();
  if (!secret.value) return <Ask id={id} title={title} onAsk={secret.ask} />;
  return (
    <SheetFrame
      title={title}
      foot={<Button label={t("done")} onPress={secret.close} testID="done" />}
      testID="password-issued"
    >
      <PasswordOnce
        password={secret.value.temporary_password}
        expiresAt={secret.value.expires_at}
        onKept={secret.kept}
      />
    </SheetFrame>
  );
}

type AskProps = { id: string; title: string; onAsk: SecretOnce<TemporaryPassword>["ask"] };

function Ask({ id, title, onAsk }: AskProps) {
  const t = useT("syndics.team.member.password");
  const form = useForm(useDraft({}), {
    body: () => ({}),
    send: (_body, idempotencyKey) =>
      onAsk(
        api.post("/team/{staff_id}/temporary-password/", {
          path: { staff_id: id },
          idempotencyKey,
          needs: "temporary_password",
        }),
      ),
    refresh: refreshTeam,
    // The sheet stays for the password.
    next: () => undefined,
  });
  return (
    <SheetPage title={title} body={t("description")} form={form} submit={t("submit")} testID="staff-password">
      {null}
    </SheetPage>
  );
}
