import { useState } from "react";
import { api } from "@/core/api";
import { inLine, useMoney, useT } from "@/core/messages";
import { amountParam, useGoBack, useParams } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { SheetGate, SheetPage } from "@/shell/kits/form";
import { useMe } from "@/shell/me";
import { Button, Row, Section, SwitchRow } from "@/ui";
import { type BulkOutcome, bulkBody, bulkUnits, chosenUnits, skippedKey } from "../data/bulk";
import { ReminderFields, useReminderForm } from "../parts/reminderForm";

/** Notes that a reminder was given: to one unit, or to all that were chosen in the list. */
export function RecordReminderSheet() {
  const { bulk, reference } = useParams("bulk", "reference");
  const t = useT("mobile.remind");
  return (
    <SheetGate title={t("title", { reference })} read={useMe()}>
      {() => (bulk ? <ManyUnits /> : <OneUnit />)}
    </SheetGate>
  );
}

function OneUnit() {
  const { unit, reference, debt, method } = useParams("unit", "reference", "debt", "method");
  const t = useT("mobile.remind");
  const record = useT("syndics.reminders.record");
  const money = useMoney();
  const owed = amountParam(debt);
  const form = useReminderForm(method, {
    body: (reminder) => reminder,
    send: (body, idempotencyKey) =>
      api.post("/units/{unit_id}/reminders/", { path: { unit_id: unit }, body, idempotencyKey }),
    notice: () => record("doneOne", { reference }),
  });
  return (
    <SheetPage
      title={t("title", { reference })}
      body={[owed && t("debt", { amount: money.full(owed) }), record("description")]
        .filter(Boolean)
        .join("\n")}
      form={form}
      submit={record("submit")}
      testID="record-reminder"
    >
      <ReminderFields form={form} />
    </SheetPage>
  );
}

/** More references than this say nothing that their number doesn't say. */
const MOST_NAMED = 60;

function ManyUnits() {
  const t = useT("mobile.corrections.bulk");
  const record = useT("syndics.reminders.record");
  const goBack = useGoBack();
  // As they were handed over: the list lets go of them once they are noted.
  const [units] = useState(chosenUnits);
  const [outcome, setOutcome] = useState<BulkOutcome>();

  const form = useReminderForm("", {
    body: (reminder, skips) => bulkBody(units, reminder, skips),
    send: async (body, idempotencyKey) => {
      const answer = await api.post("/reminders/bulk/", { body, idempotencyKey, needs: "recorded" });
      bulkUnits.stop();
      return answer;
    },
    // The sheet that tells who was left out may have been closed meanwhile.
    notice: ({ recorded: { length: count }, skipped: { length: left } }) =>
      inLine(
        record("doneMany", { count, n: count }),
        left > 0 && record("skipped.title", { count: left, n: left }),
      ),
    next: (answer) => (answer.skipped.length ? setOutcome(answer) : goBack()),
  });

  if (outcome) return <Skipped outcome={outcome} />;
  const references = units.map(({ reference }) => reference);
  const named = references.length > MOST_NAMED ? [...references.slice(0, MOST_NAMED), "…"] : references;
  return (
    <SheetPage
      title={t("title", { count: units.length })}
      body={[inLine(...named), record("description")].filter(Boolean).join("\n")}
      form={form}
      submit={record("submitMany", { n: units.length })}
      disabled={!units.length || units.length > bulkUnits.limit}
      hint={
        units.length > bulkUnits.limit
          ? { tone: "destructive", lines: [record("tooMany", { n: bulkUnits.limit })] }
          : undefined
      }
      testID="record-reminder"
    >
      <ReminderFields form={form} />
      <Section>
        <SwitchRow label={record("skip")} supporting={record("skipHelp")} {...form.field("skipIneligible")} />
      </Section>
    </SheetPage>
  );
}

/** The units that were left out, each with its reason. */
function Skipped({ outcome: { recorded, skipped } }: { outcome: BulkOutcome }) {
  const t = useT("syndics.reminders.record");
  const goBack = useGoBack();
  const count = skipped.length;
  return (
    <SheetFrame
      title={t("skipped.title", { count, n: count })}
      body={recorded.length > 0 ? t("skipped.description") : undefined}
      foot={<Button label={t("close")} onPress={goBack} testID="close-skipped" />}
      testID="skipped-units"
    >
      <Section>
        {skipped.map(({ unit_id, reference, code }) => (
          <Row
            key={unit_id}
            icon="info"
            title={reference || unit_id}
            subtitle={t(skippedKey(code))}
            wholeSubtitle
          />
        ))}
      </Section>
    </SheetFrame>
  );
}
