import { View, type ViewStyle } from "react-native";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { FormPage, useDraft, useForm } from "@/shell/kits/form";
import { PasswordField } from "@/shell/kits/form/fields";
import { refreshSessions } from "@/shell/refresh";
import { FieldGroup, Icon, spacing, Text, useTheme } from "@/ui";
import { onceInSession, usePasswordPolicy } from "../data/account";
import { emptyPassword, passwordIssues, type RuleLine, usePasswordCheck } from "../data/passwordDraft";

const MIN_LENGTH = 12;

/** Another password for the user's own account. */
export function PasswordScreen() {
  const t = useT("mobile.password");
  const words = useT("syndics.account.security.password");
  const edit = useDraft(emptyPassword());
  const { draft } = edit;
  const form = useForm(edit, {
    issues: passwordIssues(draft, t),
    names: { current: "current_password", next: "new_password" },
    body: () => ({ current_password: draft.current, new_password: draft.next }),
    send: (body, idempotencyKey) =>
      onceInSession(() => api.post("/auth/change-password/", { body, idempotencyKey })),
    // The other devices are signed out.
    refresh: refreshSessions,
    notice: () => t("done"),
  });
  return (
    <FormPage
      title={words("change")}
      form={form}
      submit={t("submit")}
      hint={words("description")}
      testID="password"
    >
      <FieldGroup>
        <PasswordField label={t("current")} {...form.field("current")} autoComplete="current-password" />
      </FieldGroup>
      <FieldGroup>
        <PasswordField label={t("new")} {...form.field("next")} autoComplete="new-password" />
        <PasswordField
          label={t("again")}
          {...form.field("again")}
          autoComplete="new-password"
          reveal={undefined}
        />
      </FieldGroup>
      <Rules password={draft.next} />
    </FormPage>
  );
}

/** What a password must be, and whether this one is. */
function Rules({ password }: { password: string }) {
  const t = useT("syndics.account.security.password.rule");
  const min = usePasswordPolicy().data?.min_length || MIN_LENGTH;
  const marks = usePasswordCheck(password);
  const lines: RuleLine[] = ["length", "common", "others"];
  return (
    <FieldGroup>
      {lines.map((line) => (
        <Rule key={line} text={t(line, { min })} met={marks[line]} />
      ))}
    </FieldGroup>
  );
}

function Rule({ text, met }: { text: string; met: boolean | null }) {
  const t = useT("mobile.password");
  const { colors } = useTheme();
  return (
    <View
      accessible
      accessibilityLabel={met === null ? text : `${text}, ${t(met ? "met" : "notMet")}`}
      style={RULE}
    >
      <View style={MARK}>
        {met === null ? (
          <View style={[DOT, { backgroundColor: colors.textSecondary }]} />
        ) : (
          <Icon
            name={met ? "success" : "error"}
            size={20}
            color={met ? colors.success : colors.destructive}
          />
        )}
      </View>
      <Text variant="subhead" tone="secondary" style={{ flex: 1 }}>
        {text}
      </Text>
    </View>
  );
}

const MARK: ViewStyle = { width: 20, height: 20, alignItems: "center", justifyContent: "center" };
const DOT: ViewStyle = { width: 5, height: 5, borderRadius: 2.5 };
const RULE: ViewStyle = { flexDirection: "row", gap: spacing.sm };
