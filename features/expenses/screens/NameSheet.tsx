/*
 * Edits the French and Arabic names of a category or a job in one sheet. The address decides the
 * path: with an id the present names are read first and become the start of the draft, without one
 * the form opens empty. Both paths end in the same form, where an empty id stands for a new name
 * when saving, titling and notifying.
 */
import { useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { tellPicked } from "@/shell/kits/form/picks";
import { refreshCorrections } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { isNameKind, NAME_MAX, type NameKind, saveName, useNames } from "../data/names";

/** Names a category of expenses or a job, a new one or one that there is. */
export function NameSheet() {
  const { kind: asked, id } = useParams("kind", "id");
  // An unknown kind becomes "category", because the kind is also part of the message keys used
  // below.
  const kind = isNameKind(asked) ? asked : "category";
  if (!id) return <NameForm kind={kind} id="" start={{ nameFr: "", nameAr: "" }} />;
  return <Rename kind={kind} id={id} />;
}

/**
 * Until the names are read, the title shows "…" where the name will stand.
 */
function Rename({ kind, id }: Pick<Props, "kind" | "id">) {
  const t = useT(`mobile.corrections.name.${kind}`);
  return (
    <SheetGate title={t("titleRename", { name: "…" })} read={useNames(kind, id)}>
      {({ id, name_fr, name_ar }) => (
        <NameForm key={id} kind={kind} id={id} start={{ nameFr: name_fr, nameAr: name_ar }} />
      )}
    </SheetGate>
  );
}

type Props = { kind: NameKind; id: string; start: { nameFr: string; nameAr: string } };

function NameForm({ kind, id, start }: Props) {
  const { pick } = useParams("pick");
  const t = useT("mobile.corrections.name");
  const words = useT(`mobile.corrections.name.${kind}`);
  const goBack = useGoBack();
  const edit = useDraft(start, { edits: !!id, groups: [["nameFr", "nameAr"]] });
  // Trimmed once for both the check and the body: "  " counts as missing, and " Peinture " is sent
  // as "Peinture".
  const name = edit.draft.nameFr.trim();
  const form = useForm(edit, {
    issues: { nameFr: !name && words("missing") },
    // The Arabic name may stay empty, since no issue is raised for it.
    body: () => ({ name_fr: name, name_ar: edit.draft.nameAr.trim() }),
    send: (body, key) => saveName(kind, id, body, key),
    refresh: refreshCorrections,
    notice: (saved) => (id ? words("renamed") : words("added", { name: saved.name })),
    // The id and name are taken from the answer, because a new job has no id until it is saved.
    next: (saved) => {
      // The form that asked for a new job goes on with it.
      if (kind === "job" && pick === "1") tellPicked("job", { id: saved.id, name: saved.name });
      goBack();
    },
  });
  return (
    <SheetPage
      title={id ? words("titleRename", { name: start.nameFr }) : words("titleNew")}
      body={words(id ? "bodyRename" : "bodyNew")}
      form={form}
      submit={t("save")}
      testID="name-sheet"
    >
      <FieldGroup footer={t("arHelp")}>
        <TextField label={t("fr")} {...form.field("nameFr")} maxLength={NAME_MAX[kind]} autoFocus />
        <TextField label={t("ar")} {...form.field("nameAr")} direction="rtl" maxLength={NAME_MAX[kind]} />
      </FieldGroup>
    </SheetPage>
  );
}
