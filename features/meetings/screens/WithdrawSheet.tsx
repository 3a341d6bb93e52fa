/*
 * Asks for a reason and withdraws an announcement with it. The gate reads the announcement first;
 * the form then keeps the reason as its draft and rests on the revision count the announcement had
 * when the form was opened. If the form reports news, the text is shown in each language it was
 * written in, above the reason.
 */
import { api } from "@/core/api";
import { above, useLanguage, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { useAsOpened } from "@/shell/kits/again";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { ReasonField } from "@/shell/kits/form/fields";
import { refreshAnnouncements } from "@/shell/refresh";
import { FieldGroup } from "@/ui";
import { WITHDRAW_REASON_MAX } from "../data/announcementDraft";
import { type Announcement, titleOf, useAnnouncement, writtenLanguages } from "../data/announcements";
import { AnnouncementText } from "../parts/AnnouncementText";

/** Takes a published announcement out of the owners' app, for good. */
export function WithdrawSheet() {
  const { id } = useParams("id");
  const title = useT("syndics.announcements.detail.withdrawDialog")("title");
  const notFound = useT("mobile.announcements")("notFound");
  // The key gives each announcement a form of its own, so a reason typed for one is never carried
  // over to another.
  return (
    <SheetGate title={title} read={useAnnouncement(id)} notFound={notFound}>
      {(announcement) => <WithdrawForm key={announcement.id} announcement={announcement} />}
    </SheetGate>
  );
}

function WithdrawForm({ announcement }: { announcement: Announcement }) {
  const t = useT("syndics.announcements.detail.withdrawDialog");
  const name = titleOf(announcement, useLanguage());
  const edit = useDraft({ reason: "" });
  // Trimmed once for both the check and the body: blanks alone count as missing, and " Doublon "
  // is sent as "Doublon".
  const reason = edit.draft.reason.trim();
  // Reads the announcement anew to compare its revision count. By default `refetch` doesn't reject
  // on failure and may hand back the data it had before; the old count would then pass for the
  // present one. `throwOnError` turns that into a failure.
  const { refetch } = useAnnouncement(announcement.id);
  const form = useForm(edit, {
    // What was wrong with its text may have been corrected since.
    restsOn: useAsOpened(
      announcement.revision_count,
      async () => (await refetch({ throwOnError: true })).data?.revision_count ?? 0,
    ),
    issues: { reason: !reason && t("reasonMissing") },
    body: () => ({ reason }),
    send: (body, idempotencyKey) =>
      api.post("/announcements/{announcement_id}/withdraw/", {
        path: { announcement_id: announcement.id },
        body,
        idempotencyKey,
      }),
    refresh: refreshAnnouncements,
    notice: () => t("done"),
  });
  // The announcement's text takes up room only when there is news about it; otherwise its name
  // above the description has to do.
  return (
    <SheetPage
      title={t("title")}
      body={above(name, t("description"))}
      form={form}
      submit={t("confirm")}
      destructive
      testID="announcement-withdraw"
    >
      {form.told.isNews &&
        writtenLanguages(announcement).map((language) => (
          <AnnouncementText key={language} announcement={announcement} language={language} plain />
        ))}
      <FieldGroup footer={t("reasonHelp")}>
        <ReasonField label={t("reason")} {...form.field("reason")} maxLength={WITHDRAW_REASON_MAX} />
      </FieldGroup>
    </SheetPage>
  );
}
