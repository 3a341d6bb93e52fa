import { Stack } from "expo-router";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormGate, FormPage, SendButton } from "@/shell/kits/form";
import { together } from "@/shell/kits/read";
import { type MeRecord, useMe } from "@/shell/me";
import { SummaryBlock } from "@/ui";
import { publishIssues } from "../data/announcementDraft";
import { type Announcement, stateOf, useAnnouncement } from "../data/announcements";
import { DraftTools, LanguageFields, ShowingFields } from "../parts/AnnouncementFields";
import { useAnnouncementForm } from "../parts/useAnnouncementForm";

/** Writes an announcement, or corrects one that is published. */
export function AnnouncementFormScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.announcements.form");
  const notFound = useT("mobile.announcements")("notFound");
  const announcement = useAnnouncement(id);
  return (
    <FormGate
      title={t(id ? "titleEdit" : "titleNew")}
      read={together(useMe(), !!id && announcement)}
      notFound={notFound}
    >
      {([me, record]) => <AnnouncementForm me={me} announcement={record} />}
    </FormGate>
  );
}

type Props = { me: MeRecord; announcement?: Announcement };

function AnnouncementForm({ me, announcement }: Props) {
  const t = useT("syndics.announcements.form");
  const writeOne = useT("mobile.meetings")("writeOne");
  const { form, kind, submit, language, setLanguage } = useAnnouncementForm(me, announcement);
  const title = t(kind === "correct" ? "titleCorrect" : announcement ? "titleEdit" : "titleNew");
  const closed = me.active_support_sessions?.length
    ? "support"
    : announcement && stateOf(announcement) === "WITHDRAWN" && "withdrawn";
  // What somebody has begun to type is not taken away; the server will say no.
  if (closed && !form.dirty) return <Closed title={title} why={closed} />;

  const isPoor = form.told.issues.length > 0 && publishIssues(form.draft).includes("nothing");
  const correction = { tone: "info", lines: [t("correction.title"), t("correction.description")] } as const;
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

/** Why nothing can be written now. */
function Closed({ title, why }: { title: string; why: "support" | "withdrawn" }) {
  const t = useT("syndics.announcements.form");
  const close = useFormClose(false, false, false);
  return (
    <FormFrame testID="announcement-closed">
      <Stack.Screen options={{ title, ...close }} />
      <SummaryBlock tone="info" lines={[t(`${why}.title`), t(`${why}.description`)]} />
    </FormFrame>
  );
}
