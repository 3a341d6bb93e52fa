/*
 * Shows one owner form in three variants, chosen by the address parameters: a change to a saved
 * owner, a new owner sent to the server, or a draft that is only handed to another form. Whatever
 * has to be read first passes through FormGate, so each variant mounts with its data and builds
 * its draft from it. They share the issues from useOwnerRules, the warning from useHeld and the
 * fields of OwnerFields, and differ in what they send and where they go afterwards.
 */
import type { ApiError } from "@/core/api";
import { api } from "@/core/api";
import { inList, useT } from "@/core/messages";
import type { UnitReference } from "@/features/units/data/units";
import { ownerHref, personFrom, useGivenTab, useGoBack, useGoOn, useParams } from "@/shell/addresses";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { type PersonSeed, tellPicked } from "@/shell/kits/form/picks";
import { together } from "@/shell/kits/read";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { refreshSetup } from "@/shell/refresh";
import { FieldGroup, Row, Section, SectionHeader } from "@/ui";
import { useHolders } from "../data/holders";
import {
  createOwnerBody,
  emptyOwner,
  type OwnerDraft,
  ownerDraftOf,
  ownerIssues,
  ownerMatches,
  patchOwnerBody,
} from "../data/ownerDraft";
import { type OwnerRecord, useOwner } from "../data/owners";
import { usePersonSeed } from "../data/peopleReads";
import { useCreateOwner } from "../data/saveOwner";
import { ExistingPersonField, SeededNote } from "../parts/ExistingPerson";
import { OwnerFields } from "../parts/OwnerFields";

/** An owner: a new one, one to be changed, one more of a unit, or one of a unit that is still being typed. */
export function OwnerFormScreen() {
  // `from` gathers the three from_ parameters, which personFrom turns into the person that the
  // form starts from.
  const { id, mode, unit, ...from } = useParams(
    "id",
    "mode",
    "unit",
    "from_owner",
    "from_staff",
    "from_worker",
  );
  const t = useT("mobile.setup.owner");
  const owner = useOwner(id);
  const seed = usePersonSeed(personFrom(from));
  // Only the "unit" mode asks for a unit. Otherwise the id is empty and `together` below gets
  // false in place of this read, so the form does not depend on it.
  const owned = useNamedUnit(mode === "unit" ? unit : "");
  // An id decides before the mode does. The key on EditOwner mounts it anew for another id, so
  // that one owner's draft is not carried over to the next.
  if (id)
    return (
      <FormGate title={t("titleEdit")} read={owner}>
        {(record) => <EditOwner key={id} owner={record} />}
      </FormGate>
    );
  // The results arrive in the order in which the reads are passed to `together`: first the person,
  // then the unit.
  return (
    <FormGate title={t("titleNew")} read={together(seed, mode === "unit" && owned)}>
      {([person, known]) =>
        mode === "draft" ? <DraftOwner seed={person} /> : <NewOwner unit={known} seed={person} />
      }
    </FormGate>
  );
}

function EditOwner({ owner }: { owner: OwnerRecord }) {
  const t = useT("mobile.setup.owner");
  const edit = useDraft(ownerDraftOf(owner), {
    edits: true,
    groups: [["kind", "contactPerson", "idCardNumber", "ice", "rcNumber"]],
  });
  const { draft } = edit;
  const form = useForm(edit, {
    ...useOwnerRules(draft),
    unchanged: t("nothing"),
    // The patch is worked out from the loaded record and the draft together. Spreading false adds
    // nothing, so confirm_duplicate is in the body only after the user has confirmed.
    body: (confirmed) => ({
      ...patchOwnerBody(owner, draft),
      ...(confirmed && { confirm_duplicate: true }),
    }),
    send: (body, idempotencyKey) =>
      api.patch("/owners/{owner_id}/", { path: { owner_id: owner.id }, body, idempotencyKey }),
    refresh: refreshSetup,
    notice: () => t("savedEdit", { name: draft.name.trim() }),
  });
  // This owner's id goes along because the record itself holds the phone and the identity card
  // that are being looked for.
  const held = useHeld(draft, form.sending || form.saved, owner.id);
  return (
    <FormPage title={t("titleEdit")} form={form} submit={t("saveEdit")} hint={held} testID="owner-form">
      <OwnerFields form={form} />
    </FormPage>
  );
}

/** Somebody whom the residence knows under another role, when the form starts from them. */
type Seeded = { seed: PersonSeed | null };

function NewOwner({ unit, seed }: Seeded & { unit: UnitReference | undefined }) {
  const tab = useGivenTab("more");
  const t = useT("mobile.setup.owner");
  const goOn = useGoOn();
  // The form and the screen that led to it.
  const goBack = useGoBack(2);
  // When `created` is set, the page shows the "notAddedYet" line with the name from `created`, not
  // with the one in the draft.
  const { save, created } = useCreateOwner(unit?.id);
  // The seed is spread last, so what it knows replaces the empty values. A null seed spreads to
  // nothing and leaves a blank form.
  const edit = useDraft({ ...emptyOwner(), ...seed });
  const { draft } = edit;
  const form = useForm(edit, {
    ...useOwnerRules(draft),
    body: (confirmed) => createOwnerBody(draft, confirmed),
    send: (body, key) => save(draft, body, key),
    refresh: refreshSetup,
    // The unit decides both the words and the way out. With one, the notice says that the owner
    // was added to it and goBack runs; without one, the id that the save returns opens the new
    // owner's record.
    notice: () => t(unit ? "addedToUnit" : "saved", { name: draft.name.trim() }),
    next: ({ id }) => (unit ? goBack() : goOn(ownerHref(tab, id))),
  });
  // While sending and after saving, the server may already have this very owner under the typed
  // phone, so the hook is told about both states.
  const held = useHeld(draft, form.sending || form.saved);
  return (
    <FormPage
      title={t("titleNew")}
      form={form}
      inner={!!unit}
      submit={t("save")}
      partly={created && t("notAddedYet", { name: created.name.trim() })}
      hint={held}
      testID="owner-form"
    >
      {unit && <SectionHeader title={unit.reference} />}
      <Known form={form} seed={seed} />
      <OwnerFields form={form} />
    </FormPage>
  );
}

/** Nothing is sent: the owner goes into the list of a unit that is being created, and is saved with it. */
function DraftOwner({ seed }: Seeded) {
  const t = useT("mobile.setup.owner");
  const goBack = useGoBack(2);
  const edit = useDraft({ ...emptyOwner(), ...seed });
  const { draft } = edit;
  // Only the issues are taken from the shared rules. `overrule` answers a refusal by the server,
  // and this variant sends nothing there.
  const form = useForm(edit, {
    issues: useOwnerRules(draft).issues,
    // There is no duplicate to confirm at this point, so the body is always built as unconfirmed.
    body: () => createOwnerBody(draft, false),
    // The owner has no id yet: ownerId is null and newOwner carries the whole body. The key is
    // made from the clock, and its "new-" prefix keeps it apart from the "owner-" keys that
    // OwnerPickerScreen makes from ids.
    send: async (newOwner) =>
      tellPicked("owner", { key: `new-${Date.now()}`, ownerId: null, newOwner, name: draft.name.trim() }),
    // Nothing on the server has changed, so there is nothing to read again.
    refresh: async () => undefined,
    next: goBack,
  });
  const held = useHeld(draft, form.saved);
  return (
    <FormPage
      title={t("titleNew")}
      form={form}
      inner
      local
      submit={t("addToList")}
      hint={held}
      testID="owner-form"
    >
      <Known form={form} seed={seed} />
      <OwnerFields form={form} />
      <Section>
        <Row title={t("draftNote")} />
      </Section>
    </FormPage>
  );
}

/** Takes over what is known of somebody already. */
function Known({ form: { change }, seed }: Seeded & { form: FormOf<OwnerDraft> }) {
  // The note belongs to a seed that came with the address. Somebody picked in the field goes into
  // the draft through `change` instead, after the form is mounted, and does not bring the note up.
  return (
    <>
      {seed && <SeededNote name={seed.name} />}
      <FieldGroup>
        <ExistingPersonField adding="owner" onPick={change} />
      </FieldGroup>
    </>
  );
}

/** What holds for an owner however they are saved. */
function useOwnerRules(draft: OwnerDraft) {
  const t = useT("mobile.setup.owner");
  const words = useT("mobile.form");
  // The draft says `abroad` where the owner's record says `lives_abroad`; this ties the two names
  // together.
  return {
    names: { abroad: "lives_abroad" } as const,
    issues: ownerIssues(draft, t, words),
    // Only a possible duplicate may be overruled; for other errors null offers no such choice.
    // Each match takes one line: one with units A1 and A2 shows the name, a dash and both
    // references, one without units just the name. Going ahead anyway corresponds to the
    // `confirmed` flag that the bodies above take.
    overrule: ({ code, extra }: ApiError) =>
      code === "POSSIBLE_DUPLICATE_OWNER"
        ? {
            lines: [
              t("duplicate"),
              ...ownerMatches(extra).map(({ name, units }) =>
                units?.length ? `${name} — ${inList(...units)}` : name,
              ),
            ],
            anyway: t("anyway"),
          }
        : null,
  };
}

/** A warning while typing: somebody has this phone or this identity card already. */
function useHeld(draft: OwnerDraft, sent: boolean, id?: string) {
  const t = useT("mobile.setup.owner");
  const holders = useHolders(draft, id, sent);
  // The callers pass the result on as the page's hint, apart from the issues. Without holders it
  // is undefined, so there is no hint at all.
  if (!holders.length) return undefined;
  return { tone: "warning" as const, lines: [t("held"), ...holders.map(({ name }) => name)] };
}
