/*
 * Has the letters of many units made by a job and follows that job in the foot of the form.
 * Sending the form answers with a job id; once LettersScreen holds it, useJob is given it and Work
 * replaces the submit button, showing progress, then the finished file or a failure. The job's
 * result also names the units that were skipped, listed below the fields. Clearing the id brings
 * the submit button back.
 */
import { Stack } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { useLanguage, useT } from "@/core/messages";
import { jobState, PaperButtons, useJob, usePaper } from "@/shell/files";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FootSummary, FormFoot, type FormOf, useDraft, useForm } from "@/shell/kits/form";
import { InSteps } from "@/shell/kits/list/inSteps";
import { Button, FieldGroup, MenuPicker, Row, Section, TextField } from "@/ui";
import {
  LETTER_MESSAGE_MAX,
  LETTER_ORDERS,
  type LetterBatchResult,
  type LettersDraft,
  letterBatchBody,
  letterErrorKey,
  letterResult,
  skippedReason,
  useArrearsFigures,
} from "../data/letters";

/** Has the reminder letters of many units made in one file, to share or to print. */
export function LettersScreen() {
  const t = useT("syndics.reminders.letters");
  // Whether an id is set decides between the submit button and Work. useJob is called either way,
  // as hooks can't be skipped.
  const [jobId, setJobId] = useState("");
  const job = useJob(jobId);
  // Also read before any job has answered. Skipped looks at the length of its list straight away,
  // so letterResult must give a list even for undefined.
  const result = letterResult(job.data?.result);
  const edit = useDraft<LettersDraft>({
    selection: "TODAY",
    language: useLanguage(),
    order: "BUILDING_REFERENCE",
    message: "",
  });
  const form = useForm(edit, {
    body: () => letterBatchBody(edit.draft),
    send: (body, idempotencyKey) =>
      api.post("/reminder-letters/batch/", { body, idempotencyKey, needs: "job_id" }),
    // Letters change nothing that is shown.
    refresh: async () => undefined,
    // A code without a text of its own gives undefined, so no message key is made up for it.
    explain: ({ code }) => {
      const key = letterErrorKey(code);
      return key ? t(key) : undefined;
    },
    stays: true,
    // The answer only names the job; the letters are still to be made. Keeping the id is what lets
    // the screen follow them.
    next: ({ job_id }) => setJobId(job_id),
  });
  // Of the draft only the message counts here; changed pickers do not. Once a job id is set the
  // first argument is false, whatever was typed.
  const close = useFormClose(!jobId && edit.draft.message !== "", form.sending, false);
  // Drops only the job's id. The draft isn't touched here.
  const again = () => setJobId("");
  return (
    <FormFrame
      foot={
        jobId ? (
          <Work job={job} result={result} onAgain={again} />
        ) : (
          <FormFoot form={form} submit={t("submitMany")} />
        )
      }
      testID="letters-form"
    >
      <Stack.Screen options={{ title: t("title"), ...close }} />
      <Fields form={form} />
      <Section footer={t("says.description")}>
        <Skipped {...result} />
      </Section>
      <Section footer={t("recordHint")} />
    </FormFrame>
  );
}

function Fields({ form: { field } }: { form: FormOf<LettersDraft> }) {
  const t = useT("syndics.reminders.letters");
  const more = useT("mobile.corrections.letters");
  // May still be undefined, in which case the choices show without numbers and can be used all the
  // same.
  const figures = useArrearsFigures().data?.summary;
  // Only undefined leaves the number out, so a count of 0 is shown. With a count of 14 the name is
  // wrapped in the targetCount text together with 14.
  const target = (name: string, count: number | undefined) =>
    count === undefined ? name : more("targetCount", { target: name, count });
  return (
    <>
      <FieldGroup footer={t("description")}>
        <MenuPicker
          label={t("forWhom")}
          {...field("selection")}
          options={[
            { key: "TODAY", label: target(t("target.today"), figures?.units_due_today) },
            { key: "ALL", label: target(t("target.all"), figures?.units_owing) },
          ]}
        />
        <MenuPicker
          label={t("language")}
          {...field("language")}
          options={[
            { key: "fr", label: more("french") },
            { key: "ar", label: more("arabic") },
          ]}
        />
        <MenuPicker
          label={t("order")}
          {...field("order")}
          options={LETTER_ORDERS.map((key) => ({ key, label: t(`orders.${key}`) }))}
        />
      </FieldGroup>
      <FieldGroup footer={t("messageHelp")}>
        <TextField label={t("message")} {...field("message")} maxLength={LETTER_MESSAGE_MAX} multiline />
      </FieldGroup>
    </>
  );
}

/** The units that have no letter, each with its reason. */
function Skipped({ skipped }: LetterBatchResult) {
  // An empty list gets a row of its own instead of nothing. A skipped unit without a reference is
  // shown by its id, so the row still has a title.
  const t = useT("syndics.reminders.letters");
  const more = useT("mobile.corrections.letters");
  if (!skipped.length) return <Row icon="print" title={more("oneLetterEach")} />;
  return (
    <InSteps items={skipped}>
      {({ unit_id, reference, code }) => (
        <Row key={unit_id} icon="info" title={reference || unit_id} subtitle={t(skippedReason(code))} />
      )}
    </InSteps>
  );
}

type WorkProps = { job: ReturnType<typeof useJob>; result: LetterBatchResult; onAgain: () => void };

/** The letters while they are made, then to hand over. */
function Work({ job, result: { fileId, produced }, onAgain }: WorkProps) {
  const t = useT("syndics.reminders.letters");
  // The order of the tests matters: work under way comes first, then a finished file, and whatever
  // is left counts as failed.
  const { data, working } = job;
  if (working) {
    // Can be missing while the job runs, and then only the running line shows. At 12 of 40 a
    // second line gives both numbers.
    const progress = data?.progress;
    const far = progress && t("progress", { done: progress.current, total: progress.total });
    return (
      <>
        <FootSummary tone="info" lines={[t("running"), ...(far ? [far] : [])]} />
        <Button label={t("submitMany")} busy disabled onPress={onAgain} />
      </>
    );
  }
  // Both conditions are needed: a job that is done but has no file, or has a file under another
  // status, goes on to the failure below.
  if (fileId && jobState(data?.status) === "done") return <Ready fileId={fileId} produced={produced} />;
  // A missing or unknown code leaves no key, and the general "failed" text is used.
  const why = letterErrorKey(data?.error?.code);
  return (
    <>
      <FootSummary tone="destructive" lines={[t(why ?? "failed"), t("failedHint")]} />
      <Button label={t("again")} onPress={onAgain} testID="again" />
    </>
  );
}

function Ready({ fileId, produced }: { fileId: string; produced: number }) {
  const t = useT("syndics.reminders.letters");
  const more = useT("mobile.corrections.letters");
  const { busy, share, print } = usePaper();
  // The file exists already, so the function just hands over its id; it is async because a paper
  // source gives its id as a promise. The const keeps kind as the literal "file" instead of any
  // string.
  const source = { kind: "file" as const, fileId: async () => fileId };
  return (
    <>
      <FootSummary
        tone="success"
        lines={[t("ready", { count: produced, n: produced }), t("recordHint")]}
        testID="letters-ready"
      />
      <PaperButtons
        share={{ label: more("share"), run: () => void share(source, t("pdfLabel")) }}
        print={{ label: more("print"), run: () => void print(source, t("pdfLabel")) }}
        busy={busy}
      />
    </>
  );
}
