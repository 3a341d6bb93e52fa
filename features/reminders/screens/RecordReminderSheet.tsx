/*
 * Notes reminders in two ways: for one unit named in the address, or for the units chosen in the
 * list before the sheet opened. Both ways share the same reminder fields and form hook, but post
 * to different routes. The bulk way can end on a second page that lists the units left out, while
 * an answer with none left out closes the sheet.
 */
import { useState } from "react";
import { api } from "@/core/api";
import { inLine, onLines, useMoney, useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { SheetGate, SheetPage } from "@/shell/kits/form";
import { unitsInLine } from "@/shell/kits/list/choice";
import { InSteps } from "@/shell/kits/list/inSteps";
import { together } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { Button, Row, Section, SwitchRow } from "@/ui";
import { type ArrearsRow, owes, useRemindedUnit } from "../data/arrears";
import { type BulkOutcome, bulkBody, bulkUnits, chosenUnits, skippedKey } from "../data/bulk";
import { ReminderFields, useReminderForm } from "../parts/reminderForm";

/** Notes that a reminder was given: to one unit, or to all that were chosen in the list. */
export function RecordReminderSheet() {
  const { bulk, unit, method } = useParams("bulk", "unit", "method");
  const t = useT("mobile.remind");
  // Hooks cannot be skipped, so the bulk case calls this with an empty id and puts false in place
  // of its read. That false is also what makes the sheet draw `ManyUnits`.
  const about = useRemindedUnit(bulk ? "" : unit);
  return (
    <SheetGate title={t("title", { reference: "…" })} read={together(useMe(), !bulk && about)}>
      {([, owing]) => (owing ? <OneUnit key={owing.unit.id} {...owing} method={method} /> : <ManyUnits />)}
    </SheetGate>
  );
}

type Props = Pick<ArrearsRow, "unit" | "debt"> & { method: string };

function OneUnit({ unit: { id, reference }, debt, method }: Props) {
  const t = useT("mobile.remind");
  const record = useT("syndics.reminders.record");
  const money = useMoney();
  const form = useReminderForm(method, {
    // The reminder goes out as it is, because the path names the unit. `ManyUnits` has to put its
    // units into the body.
    body: (reminder) => reminder,
    send: (body, idempotencyKey) =>
      api.post("/units/{unit_id}/reminders/", { path: { unit_id: id }, body, idempotencyKey }),
    notice: () => record("doneOne", { reference }),
  });
  // The debt line is left out when `owes` says no; the form itself does not depend on the debt.
  return (
    <SheetPage
      title={t("title", { reference })}
      body={onLines(owes(debt) && t("debt", { amount: money.full(debt) }), record("description"))}
      form={form}
      submit={record("submit")}
      testID="record-reminder"
    >
      <ReminderFields form={form} />
    </SheetPage>
  );
}

function ManyUnits() {
  const t = useT("mobile.corrections.bulk");
  const record = useT("syndics.reminders.record");
  const goBack = useGoBack();
  // As they were handed over: the list lets go of them once they are noted.
  const [units] = useState(chosenUnits);
  // Stays undefined until an answer leaves units out; once set, the list of those units takes the
  // place of the form.
  const [outcome, setOutcome] = useState<BulkOutcome>();

  const form = useReminderForm("", {
    body: (reminder, skips) => bulkBody(units, reminder, skips),
    send: async (body, idempotencyKey) => {
      const answer = await api.post("/reminders/bulk/", { body, idempotencyKey, needs: "recorded" });
      // Reached only after the post has succeeded. If it throws, the choice in the list is kept
      // for another try.
      bulkUnits.stop();
      return answer;
    },
    // The sheet that tells who was left out may have been closed meanwhile.
    notice: ({ recorded: { length: count }, skipped: { length: left } }) =>
      inLine(
        record("doneMany", { count, n: count }),
        left > 0 && record("skipped.title", { count: left, n: left }),
      ),
    // With 12 units chosen, 10 recorded and 2 skipped, the notice gives both counts and the sheet
    // stays open on the 2. With none skipped it goes back at once.
    next: (answer) => (answer.skipped.length ? setOutcome(answer) : goBack()),
  });

  // Must come after the hooks above, as React needs them to run in the same order on each render.
  if (outcome) return <Skipped outcome={outcome} />;
  const about = unitsInLine(units.map(({ reference }) => reference));
  // A number of units equal to the limit may still be sent. One more closes the button and shows
  // why; an empty choice closes it without a hint.
  return (
    <SheetPage
      title={t("title", { count: units.length })}
      body={onLines(about, record("description"))}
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
  // The description appears only if some reminders were recorded. A unit without a reference is
  // shown by its id, so no row is left without a title.
  return (
    <SheetFrame
      title={t("skipped.title", { count, n: count })}
      body={recorded.length > 0 ? t("skipped.description") : undefined}
      foot={<Button label={t("close")} onPress={goBack} testID="close-skipped" />}
      testID="skipped-units"
    >
      <Section>
        <InSteps items={skipped}>
          {({ unit_id, reference, code }) => (
            <Row
              key={unit_id}
              icon="info"
              title={reference || unit_id}
              subtitle={t(skippedKey(code))}
              wholeSubtitle
            />
          )}
        </InSteps>
      </Section>
    </SheetFrame>
  );
}
