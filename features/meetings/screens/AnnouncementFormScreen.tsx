/*
 * Runs the form on which an announcement is written, edited or corrected, an id in the address
 * telling an existing one from a new one. The gate hands the user's own record and any
 * announcement to WriteForm, which draws its fields, buttons and hints from the state kept by
 * useAnnouncementForm. Two conditions close the form before the fields are drawn: a support
 * session while nothing has been typed, and an announcement that is withdrawn. Closed then
 * explains why, and after a withdrawal still shows what was typed.
 */
import { Stack } from "expo-router";
import type { ReactNode } from "react";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormGate, FormPage, SendButton } from "@/shell/kits/form";
import { given, together } from "@/shell/kits/read";
import { type MeRecord, useMe } from "@/shell/me";
import { SummaryBlock } from "@/ui";
import { publishIssues } from "../data/announcementDraft";
import { type Announcement, stateOf, useAnnouncement } from "../data/announcements";
import { DraftTools, LanguageFields, ShowingFields } from "../parts/AnnouncementFields";
import { AnnouncementText } from "../parts/AnnouncementText";
import { type AnnouncementForm, useAnnouncementForm } from "../parts/useAnnouncementForm";

/** Writes an announcement, or corrects one that is published. */
export function AnnouncementFormScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.announcements.form");
  const notFound = useT("mobile.announcements")("notFound");
  const announcement = useAnnouncement(id);
  // Without an id the second read is the plain value false, so a new announcement waits for the
  // user's record alone.
  return (
    <FormGate
      title={t(id ? "titleEdit" : "titleNew")}
      read={together(given(useMe()), !!id && announcement)}
      notFound={notFound}
    >
      {([me, record]) => <WriteForm me={me} announcement={record} />}
    </FormGate>
  );
}

type Props = { me: MeRecord; announcement?: Announcement };

function WriteForm({ me, announcement }: Props) {
  const t = useT("syndics.announcements.form");
  const writeOne = useT("mobile.meetings")("writeOne");
  // This hook has to run before the early returns below: React needs the same hooks in each
  // render, and the form may close while it is on screen.
  const { form, kind, submit, language, setLanguage } = useAnnouncementForm(me, announcement);
  const title = t(kind === "correct" ? "titleCorrect" : announcement ? "titleEdit" : "titleNew");
  // What somebody has begun to type is not taken away: support leaves again.
  if (me.active_support_sessions?.length && !form.dirty)
    return <Closed title={title} form={form} why="support" />;
  // The draft is spread after the record, so a field present in both shows what was typed and not
  // what is stored. With nothing typed the notice stands alone.
  if (announcement && stateOf(announcement) === "WITHDRAWN")
    return (
      <Closed title={title} form={form} why="withdrawn">
        {form.dirty && <Typed announcement={{ ...announcement, ...form.draft }} />}
      </Closed>
    );

  // Both halves are needed. An untouched empty draft gives no warning until the form has told an
  // issue, and the warning goes as soon as publishIssues no longer finds "nothing" in the draft.
  const isPoor = form.told.issues.length > 0 && publishIssues(form.draft).includes("nothing");
  const correction = { tone: "info", lines: [t("correction.title"), t("correction.description")] } as const;
  // The warning outranks the note on corrections, which outranks the plain description. The
  // separate draft button belongs to kind "publish", since under "draft" the main button already
  // carries the saveDraft label.
  return (
    <FormPage
      title={title}
      form={{ ...form, submit }}
      submit={t(SUBMIT[kind])}
      hint={
        isPoor
          ? { tone: "warning", lines: [writeOne] }
          : kind === "correct"
            ? { ...correction, brief: t("correction.title") }
            : t("description")
      }
      more={
        kind === "publish" && (
          <SendButton form={{ ...form, submit }} way="draft" label={t("saveDraft")} variant="secondary" />
        )
      }
      testID="announcement-form"
    >
      <LanguageFields form={form} language={language} onLanguage={setLanguage} />
      <ShowingFields form={form} />
      {announcement && kind !== "correct" && <DraftTools submit={submit} />}
    </FormPage>
  );
}

const SUBMIT = { correct: "saveCorrection", publish: "publish", draft: "saveDraft" } as const;

type ClosedProps = {
  title: string;
  form: Pick<AnnouncementForm, "dirty" | "sending" | "saved" | "unanswered">;
  why: "support" | "withdrawn";
  children?: ReactNode;
};

/** Why nothing can be written now. */
function Closed({ title, form, why, children }: ClosedProps) {
  // Each value of why doubles as a message prefix: "withdrawn" reads withdrawn.title and
  // withdrawn.description. A new reason needs both messages.
  const t = useT("syndics.announcements.form");
  // The real dirty and sending values go in although the fields are gone, because after a
  // withdrawal there can still be unsaved text behind this notice.
  const close = useFormClose(form.dirty, form.sending, form.saved, form);
  return (
    <FormFrame testID="announcement-closed">
      <Stack.Screen options={{ title, ...close }} />
      <SummaryBlock tone="info" lines={[t(`${why}.title`), t(`${why}.description`)]} />
      {children}
    </FormFrame>
  );
}

/** What was typed before a colleague withdrew the announcement: it can be copied into another one. */
const Typed = ({ announcement }: { announcement: Announcement }) =>
  (["fr", "ar"] as const).map((language) => (
    <AnnouncementText key={language} announcement={announcement} language={language} />
  ));
