/*
 * Writes a new support request with its files and goes on to that request once it is sent. The
 * draft holds the typed fields, while the uploads are kept apart and join it as ids when the body
 * is made. The number of a followed request comes from the address and takes two separate ways:
 * into the body, and into the small section at the top that shows which one it is. The answer of
 * the server then gives the number for the notice and the id for the next screen.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { requestHref, useGivenTab, useGoOn, useParams } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { FormPage, useDraft, useForm } from "@/shell/kits/form";
import { FilesSection } from "@/shell/kits/form/fields";
import { refreshTickets } from "@/shell/refresh";
import { FieldGroup, MenuPicker, Row, Section, SwitchRow, TextField } from "@/ui";
import { EMPTY_REQUEST, requestBody, requestIssues, SUBJECT_MAX } from "../data/requestDraft";
import { BODY_MAX, TICKET_CATEGORIES, TICKET_FILES_MAX, useTicket } from "../data/tickets";

/** Writes to the vendor's support. Its address may name a closed request that this one goes on with. */
export function NewRequestScreen() {
  const t = useT("syndics.support.new");
  const categoryWord = useT("syndics.support.category");
  const { follow_up_of: followed } = useParams("follow_up_of");
  // The tab decides where the new request opens after sending, with "more" given as the one to
  // fall back on.
  const tab = useGivenTab("more");
  const goOn = useGoOn();
  // The uploads go to the form as well as to FilesSection, so the form knows of them and the user
  // can add to them from the same state.
  const files = useUploads("TICKET_ATTACHMENT");
  const edit = useDraft(EMPTY_REQUEST);
  const { draft } = edit;
  const form = useForm(edit, {
    issues: requestIssues(draft, t),
    files,
    // The files are sent as ids, so they have to be uploaded before the body is made. The request
    // itself carries no file contents.
    body: () => requestBody(draft, files.ids, followed),
    // The id is asked for by name because next can't open the request without it.
    send: (body, idempotencyKey) => api.post("/tickets/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshTickets,
    notice: ({ number }) => t("sent", { number: number }),
    next: ({ id }) => goOn(requestHref(tab, id)),
  });
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("send")}
      hint={t("request.description")}
      testID="new-request"
    >
      <Followed id={followed} />
      <FieldGroup>
        <MenuPicker
          label={t("request.category")}
          placeholder={t("request.choose")}
          {...form.field("category")}
          options={TICKET_CATEGORIES.map((key) => ({ key, label: categoryWord(key) }))}
        />
        <TextField
          label={t("request.subject")}
          placeholder={t("request.subjectPlaceholder")}
          {...form.field("subject")}
          maxLength={SUBJECT_MAX}
        />
        <TextField
          label={t("request.body")}
          placeholder={t("request.bodyPlaceholder")}
          supporting={t("request.bodyHint")}
          {...form.field("body")}
          maxLength={BODY_MAX}
          multiline
        />
      </FieldGroup>
      <Section footer={t("request.urgentHint")}>
        <SwitchRow alarming icon="urgent" label={t("request.urgent")} {...form.field("urgent")} />
      </Section>
      <FilesSection
        title={t("files.title")}
        footer={t("files.description", { max: TICKET_FILES_MAX })}
        files={files}
        max={TICKET_FILES_MAX}
      />
    </FormPage>
  );
}

/** The request that is gone on with. It is named to the server also when it can't be read. */
function Followed({ id }: { id: string }) {
  const t = useT("syndics.support.new");
  // Until a ticket has been read the section is left out, and the rest of the form can be filled
  // in and sent meanwhile.
  const { data: ticket } = useTicket(id);
  return (
    ticket && (
      <Section title={t("followUp")}>
        <Row title={ticket.subject} subtitle={ticket.number} />
      </Section>
    )
  );
}
