/*
 * Collects the name, building, suggested amount and note of a new collection, and sends them. The
 * draft is checked as it changes, turned into a request body when sent, and on success the user
 * goes on to the new collection's own screen. The form can't be used to edit, as it starts from an
 * empty draft and knows one request, which creates.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { collectionHref, useGoOn } from "@/shell/addresses";
import { useBuildings } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { BuildingField } from "@/shell/kits/form/buildingField";
import { AmountField } from "@/shell/kits/form/fields";
import { together } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { refreshCorrections } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { collectionBody, collectionIssues, EMPTY_COLLECTION } from "../data/collectionDraft";

/** Opens a collection. It is never changed afterwards, since receipts bear its name. */
export function NewCollectionScreen() {
  const t = useT("mobile.corrections.collection");
  // The gate waits for the buildings only while they load. Once `isLoading` is false,
  // `buildings.isLoading && buildings` is `false` and drops out, so a failed read doesn't keep the
  // form shut.
  const buildings = useBuildings();
  return (
    // Without them a collection is for the whole residence.
    <FormGate title={t("title")} read={together(useMe(), buildings.isLoading && buildings)}>
      {() => <CollectionForm />}
    </FormGate>
  );
}

function CollectionForm() {
  const t = useT("mobile.corrections.collection");
  const goOn = useGoOn();
  const edit = useDraft(EMPTY_COLLECTION);

  // `building` and `suggested` go by other names outside the draft, and `names` pairs them up.
  // `name` and `note` have no entry because they need no second name. A renamed draft field has to
  // be renamed here too.
  const form = useForm(edit, {
    names: { building: "building_id", suggested: "suggested_amount" },
    issues: collectionIssues(edit.draft, t),
    body: () => collectionBody(edit.draft),
    // `next` builds the address of the new collection from the `id` in this answer, so the request
    // names it as needed.
    send: (body, idempotencyKey) => api.post("/collections/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshCorrections,
    notice: ({ name }) => t("saved", { name }),
    next: ({ id }) => goOn(collectionHref(id)),
  });

  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      hint={t("neverChanged")}
      testID="collection-form"
    >
      <FieldGroup footer={t("gift")}>
        <TextField
          label={t("name")}
          placeholder={t("namePlaceholder")}
          {...form.field("name")}
          maxLength={150}
        />
        <BuildingField label={t("building")} whole={t("wholeResidence")} open {...form.field("building")} />
        <AmountField label={t("suggested")} supporting={t("suggestedHelp")} {...form.field("suggested")} />
        <TextField
          label={t("note")}
          placeholder={t("notePlaceholder")}
          {...form.field("note")}
          maxLength={1000}
          multiline
        />
      </FieldGroup>
    </FormPage>
  );
}
