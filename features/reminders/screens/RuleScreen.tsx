/*
 * Shows the reminder rule, as a form to those who may change it and as plain facts to the others.
 * Both ways turn the stored values into a draft of texts, so that one comparison, `ruleChanged`,
 * can tell whether they differ from the defaults or from what is saved. Edits stay in the draft
 * until the form is sent. The links to the history and the letters stand under both.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { api } from "@/core/api";
import { useMoment, useMoney, useT } from "@/core/messages";
import { REMINDER_LETTERS, REMINDERS_HISTORY } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { useCan } from "@/shell/me";
import { refreshReminders } from "@/shell/refresh";
import { Button, FieldGroup, IconButton, metrics, Row, Section, spacing, TextField } from "@/ui";
import {
  type ReminderPolicy,
  type RuleDraft,
  type RuleValues,
  ruleBody,
  ruleChanged,
  ruleIssues,
  stepInterval,
  useReminderPolicy,
} from "../data/rule";

/** The rule that says which units are due for a reminder. */
export function RuleScreen() {
  const t = useT("syndics.reminders.rule");
  const money = useMoney();
  const policy = useReminderPolicy();
  // The right has to hold for all buildings, because the request that saves the rule names none.
  const mayChange = useCan()({ code: "reminders.correct", allBuildings: true });
  // The hooks above run for both kinds of user; only what is drawn differs from here on.
  if (mayChange)
    return (
      <FormGate title={t("title")} read={policy} inner>
        {(rule) => <RuleForm policy={rule} />}
      </FormGate>
    );
  // Nothing can be edited here, so the draft is made from the rule itself, just to let `InForce`
  // compare it with the defaults.
  return (
    <RecordScreen read={policy} title={t("title")} testID="reminder-rule">
      {(rule) => (
        <>
          <InForce policy={rule} draft={draftOf(rule, money.figure)} />
          <Facts
            footer={t("card.readOnly")}
            list={[
              [t("card.interval"), t("card.days", { n: rule.interval_days })],
              [t("card.minimum"), money.full(rule.minimum_debt)],
            ]}
          />
          <Leads />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * Turns stored values into the texts that the fields hold, so 15 days become "15". The money
 * format is passed in because it comes from a hook, which this plain function may not call. It
 * takes the policy and its defaults alike.
 */
const draftOf = (
  { interval_days, minimum_debt }: RuleValues,
  figure: (amount: string) => string,
): RuleDraft => ({
  interval: String(interval_days),
  minimum: figure(minimum_debt),
});

function RuleForm({ policy }: { policy: ReminderPolicy }) {
  const t = useT("syndics.reminders.rule");
  const money = useMoney();
  const { defaults } = policy;
  const edit = useDraft(draftOf(policy, money.figure), { edits: true });
  const { draft, change } = edit;
  // `names` ties the two names in the draft to those the server uses for the same values, so both
  // sides have to be changed together.
  const form = useForm(edit, {
    issues: ruleIssues(draft, t),
    names: { interval: "interval_days", minimum: "minimum_debt" },
    body: () => ruleBody(draft),
    send: (body, idempotencyKey) => api.put("/reminder-policy/", { body, idempotencyKey }),
    refresh: refreshReminders,
    notice: () => t("card.done"),
    stays: true,
  });
  // Works from the text now in the draft and not from the saved rule, so repeated presses add up
  // and carry on from what was typed. The result goes through `change`, so the field shows it too.
  const step = (by: 1 | -1) => () => change({ interval: stepInterval(draft.interval, by) });
  // Two comparisons are at work: saving is closed while the draft equals the saved policy, and the
  // way back to the defaults is shown only while the draft differs from them. That button just
  // fills the draft, so the defaults still have to be saved. The row of days shows the number that
  // `ruleBody` would send, not the raw text of the field.
  return (
    <FormPage
      title={t("title")}
      inner
      form={form}
      submit={t("card.save")}
      disabled={!ruleChanged(policy, draft)}
      testID="reminder-rule"
    >
      <InForce policy={policy} draft={draft} />
      <FieldGroup>
        <TextField
          label={t("card.interval")}
          {...form.field("interval")}
          keyboardType="number-pad"
          maxLength={3}
        />
      </FieldGroup>
      <Section footer={t("card.intervalHelp")}>
        <Row
          title={t("card.days", { n: ruleBody(draft).interval_days })}
          trailing={
            <View style={{ flexDirection: "row" }}>
              <IconButton icon="minus" label={t("card.less")} onPress={step(-1)} testID="less" />
              <IconButton icon="add" label={t("card.more")} onPress={step(1)} testID="more-days" />
            </View>
          }
        />
      </Section>
      <FieldGroup footer={t("card.minimumHelp")}>
        <AmountField label={t("card.minimum")} {...form.field("minimum")} />
      </FieldGroup>
      {ruleChanged(defaults, draft) && (
        <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md }}>
          <Button
            variant="secondary"
            label={t("card.backToDefaults", {
              days: defaults.interval_days,
              amount: money.full(defaults.minimum_debt),
            })}
            onPress={() => edit.set(draftOf(defaults, money.figure))}
            testID="back-to-defaults"
          />
        </View>
      )}
      <Leads />
    </FormPage>
  );
}

/** Whose values these are, and since when. */
function InForce({ policy, draft }: { policy: ReminderPolicy; draft: RuleDraft }) {
  const t = useT("syndics.reminders.rule.card");
  const moment = useMoment();
  const { updated_at, updated_by, defaults } = policy;
  // The two halves can differ for a while: the row follows the draft, so its title may change
  // before anything is saved, but the footer tells of the last saved change. Without `updated_at`
  // the rule counts as never changed, and a change without a name is put down to support.
  return (
    <Section
      title={t("title")}
      footer={
        updated_at
          ? t("changed", { date: moment.full(updated_at), name: updated_by?.name ?? t("support") })
          : t("never")
      }
    >
      <Row
        icon="settings"
        title={t(ruleChanged(defaults, draft) ? "residenceValues" : "nelvoValues")}
        subtitle={t("description")}
      />
    </Section>
  );
}

/** What the rule leads to: the reminders that were given, and the letters. */
function Leads() {
  const t = useT("syndics.reminders.rule");
  const rule = useT("mobile.corrections.rule");
  const router = useRouter();
  // Drawn both by the form and by the read-only page, so it takes no props and depends on neither.
  return (
    <>
      <Section title={t("card.cheques")} footer={t("card.chequesHelp")}>
        <Row
          icon="history"
          title={t("history")}
          onPress={() => router.push(REMINDERS_HISTORY)}
          testID="open-history"
        />
      </Section>
      <Section title={t("letters.title")} footer={t("letters.description")}>
        <Row
          icon="print"
          title={rule("letters")}
          onPress={() => router.push(REMINDER_LETTERS)}
          testID="open-letters"
        />
      </Section>
    </>
  );
}
