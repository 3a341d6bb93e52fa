/*
 * Creates a unit type or edits an existing one with the same form. The screen waits for the user's
 * own record and, when the route has an id, also for the type and its amounts. From these it
 * builds either an edited type or null, and that null is what the form takes as its sign to
 * create. Title, wording, request and the question for an amount all follow from it.
 */
import { api } from "@/core/api";
import { useLanguage, useT } from "@/core/messages";
import { waitingOf } from "@/features/units/data/start";
import { useParams } from "@/shell/addresses";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { given, together } from "@/shell/kits/read";
import { useMe, useThisYear } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import {
  type EditedType,
  editedType,
  type TypeDraft,
  typeAmountWrong,
  typeBody,
  typeDraftOf,
} from "../data/typeDraft";
import { useMaySetAmount, useTypeAmounts, useUnitType } from "../data/unitTypes";

/** A new type of units with its yearly amount, or the names and the next amount of one that there is. */
export function UnitTypeFormScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.unitTypes");
  // Hooks must run on every render, so both reads are called even without an id; the `!!id &&`
  // below keeps them out of what the gate waits for.
  const type = useUnitType(id);
  const amounts = useTypeAmounts(id);
  return (
    <FormGate
      title={t(id ? "renameForm.title" : "create.title")}
      read={together(given(useMe()), !!id && type, !!id && amounts)}
    >
      {([me, record, known]) => {
        const waits = waitingOf(me);
        // For a new type both values are false, so the form gets null. An edit needs the record
        // and its amounts together, as editedType works from the two.
        return <TypeForm edited={record && known ? editedType(record, known, waits) : null} waits={waits} />;
      }}
    </FormGate>
  );
}

type Props = { edited: EditedType | null; waits: boolean };

function TypeForm({ edited, waits }: Props) {
  const t = useT("syndics.unitTypes");
  const words = useT("mobile.setup.typeForm");
  const thisYear = useThisYear();
  const maySet = useMaySetAmount();
  // A new type always asks for its amount, an existing one only if the user may set it. The issue
  // check and the field both use this flag, so a hidden field can't raise an issue.
  const asksAmount = !edited || maySet;
  const edit = useDraft(typeDraftOf(edited), { edits: !!edited, groups: [["name", "nameAr"]] });
  const { draft } = edit;

  // The refusals tie an error code to the field it concerns, so a taken Arabic name points at
  // nameAr and not at the first name. The entry in names links the draft's amount to
  // default_amount.
  const form = useForm(edit, {
    issues: {
      name: !draft.name.trim() && t("form.nameRequired"),
      amount: asksAmount && typeAmountWrong(edited, draft.amount) && t("form.amountWrong"),
    },
    names: { amount: "default_amount" },
    refusals: {
      UNIT_TYPE_NAME_TAKEN: { field: "name" },
      UNIT_TYPE_NAME_AR_TAKEN: { field: "nameAr" },
      AMOUNT_YEAR_ALREADY_STARTED: { field: "amount" },
    },
    // Takes the draft from this render, and passes maySet on so that typeBody knows whether the
    // amount may go along.
    body: () => typeBody(draft, edited, maySet),
    send: (body, idempotencyKey) =>
      edited
        ? api.patch("/unit-types/{unit_type_id}/", {
            path: { unit_type_id: edited.type.id },
            body,
            idempotencyKey,
            needs: "display_name",
          })
        : api.post("/unit-types/", { body, idempotencyKey, needs: "display_name" }),
    refresh: refreshSetup,
    // The name comes from the server's answer and not from the draft, which is why both requests
    // list display_name under needs.
    notice: ({ display_name: name }) => words(edited ? "saved" : "created", { name }),
  });

  const year = String(edited?.year ?? thisYear);
  // Three wordings: a new type, an edit before the residence has started, and an edit after it. In
  // the last case an edited year of 2027 gives 2026 as the current year.
  const amountHelp = () => {
    if (!edited) return t("form.amountHelp");
    if (waits) return t("form.amountHelpWaiting", { year });
    return t("form.amountHelpStarted", { current: String(edited.year - 1), year });
  };
  return (
    <FormPage
      title={t(edited ? "renameForm.title" : "create.title")}
      form={form}
      submit={edited ? words("save") : t("create.submit")}
      hint={edited ? t("renameForm.description") : t("create.description", { year })}
      testID="type-form"
    >
      <NameFields form={form} />
      {asksAmount && (
        <FieldGroup>
          <AmountField
            label={t("form.amount", { year })}
            supporting={amountHelp()}
            {...form.field("amount")}
          />
        </FieldGroup>
      )}
    </FormPage>
  );
}

/** The name in the app's own language comes first. */
function NameFields({ form }: { form: FormOf<TypeDraft> }) {
  // The keys keep each input tied to its own field when the order changes. Each field also has a
  // fixed writing direction, whatever language the app is in.
  const t = useT("syndics.unitTypes.form");
  const names = [
    <TextField
      key="fr"
      label={t("nameFr")}
      placeholder={t("nameFrPlaceholder")}
      {...form.field("name")}
      direction="ltr"
      maxLength={100}
    />,
    <TextField
      key="ar"
      label={t("nameAr")}
      supporting={t("nameArHelp")}
      placeholder={t("nameArPlaceholder")}
      {...form.field("nameAr")}
      direction="rtl"
      maxLength={100}
    />,
  ];
  // toReversed returns a copy and leaves the array as it was.
  return <FieldGroup>{useLanguage() === "ar" ? names.toReversed() : names}</FieldGroup>;
}
