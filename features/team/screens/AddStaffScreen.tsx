/*
 * Adds a member to the team and then shows the password for their first sign-in. The form can
 * start from somebody already known as an owner, staff member or worker, named in the address. Its
 * draft holds contact details and access together, and a matching role can narrow the buildings.
 * Once the server has created the member, the answer is kept as a secret and its page replaces the
 * form.
 */
import { api } from "@/core/api";
import { useLanguage, useT } from "@/core/messages";
import { usePersonSeed } from "@/features/owners/data/peopleReads";
import { ExistingPersonField, SeededNote } from "@/features/owners/parts/ExistingPerson";
import { personFrom, useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import type { PersonSeed } from "@/shell/kits/form/picks";
import { optional, PartlyLoaded, together } from "@/shell/kits/read";
import { useSecret } from "@/shell/kits/record/secret";
import { type MeRecord, useMe } from "@/shell/me";
import { refreshTeam } from "@/shell/refresh";
import { FieldGroup, SummaryBlock } from "@/ui";
import { createBody, emptyMember, staffIssues } from "../data/member";
import { mayChooseAll, useCatalogue } from "../data/rights";
import { roleOf, useRoleChoices } from "../data/roles";
import type { CreatedMember } from "../data/staff";
import { AccessFields } from "../parts/AccessFields";
import { ContactFields } from "../parts/ContactFields";
import { CreatedStaff } from "../parts/CreatedStaff";
import { useAccessEffect } from "../parts/useAccessEffect";

/** Somebody new in the team, with their rights; then the password for their first sign-in. */
export function AddStaffScreen() {
  // At the start each of these names a person to copy from; personFrom turns them into the one
  // seed to read.
  const from = useParams("from_owner", "from_staff", "from_worker");
  const t = useT("syndics.team.create");
  // The catalogue is optional, so the form opens without it and the gate's third value is left
  // unused. The form asks for the catalogue itself and puts NoCatalogue where the rights would
  // stand.
  const read = together(useMe(), usePersonSeed(personFrom(from)), optional(useCatalogue()));
  const secret = useSecret<CreatedMember>();
  // Checked before the gate, so the form cannot come back over the password while the reads are
  // repeated.
  if (secret.value) return <CreatedStaff member={secret.value} secret={secret} />;
  return (
    <FormGate title={t("title")} read={read}>
      {([me, seed]) => <StaffForm reader={me} seed={seed} onCreated={secret.show} />}
    </FormGate>
  );
}

type Props = { reader: MeRecord; seed: PersonSeed | null; onCreated: (member: CreatedMember) => void };

function StaffForm({ reader, seed, onCreated }: Props) {
  const t = useT("syndics.team");
  // The seed is spread last, so its fields win over the empty ones. A null seed spreads to nothing
  // and leaves the member empty.
  const edit = useDraft({ ...emptyMember(useLanguage(), mayChooseAll(reader)), ...seed });
  const { data: catalogue } = useCatalogue();
  const { everything, codes } = edit.draft;
  // Until the role choices are read the list is empty, so there is no role to match and no limit
  // on the buildings.
  const role = roleOf(useRoleChoices() ?? [], everything, codes);
  // Everything overrules a role, so the limit holds only while it is off.
  const chosenOnly = !everything && role?.buildings === "CHOSEN";
  // Rights that amount to such a role reach no further than its buildings, however they were ticked.
  const draft = chosenOnly ? { ...edit.draft, all: false } : edit.draft;
  // The form edits the raw draft, while the checks, the body and the summary use the narrowed one.
  // With `all` true in the draft and codes that match a CHOSEN role, all of them see `all` as
  // false, so the buildings have to be picked and are what is sent.
  const form = useForm(edit, {
    issues: staffIssues(draft, t),
    names: { codes: "permissions", chosen: "building_ids", all: "all_buildings" },
    // The narrowed draft, not edit.draft: sending the raw one could give all buildings where the
    // screen shows chosen ones.
    body: () => createBody(draft),
    // The answer must carry temporary_password, as the next page exists to show it. Handing it up
    // inside send makes the switch happen only after the server has created the member.
    send: async (body, idempotencyKey) =>
      onCreated(await api.post("/team/", { body, idempotencyKey, needs: "temporary_password" })),
    refresh: refreshTeam,
    // The screen stays for the password.
    next: () => undefined,
  });
  // A new member has no buildings of their own yet, so names are looked up among those the reader
  // can see.
  const effect = useAccessEffect(draft);
  // Used while everything is off; an admin reads about ticking rights, others that only an admin
  // gives everything.
  const hint = reader.is_syndic_admin ? t("create.rights.ticked.hint") : t("create.rights.onlyAdmin");
  return (
    <FormPage
      title={t("create.title")}
      form={form}
      submit={t("create.submit")}
      hint={effect}
      testID="staff-form"
    >
      {seed && <SeededNote name={seed.name} />}
      <FieldGroup>
        <ExistingPersonField adding="staff" onPick={form.change} />
      </FieldGroup>
      <ContactFields form={form} isNew />
      {catalogue ? (
        <AccessFields
          access={draft}
          // What such a role switched off stays off once other rights are ticked.
          onChange={(fields) => form.change({ all: draft.all, ...fields })}
          sections={catalogue.sections}
          chosenOnly={chosenOnly}
          words={{
            label: t("create.rights.description"),
            everything: t("create.rights.everything.title"),
            hint: everything ? t("create.rights.everything.hint") : hint,
          }}
          buildingError={form.field("chosen").error}
        />
      ) : (
        <NoCatalogue />
      )}
      <SummaryBlock tone="info" lines={[t("password.label"), t("create.aside.body")]} small />
    </FormPage>
  );
}

/** Without the list of rights a member can still be added; their rights follow. */
function NoCatalogue() {
  // Takes the error and the retry from the same hook as the form, so no props are needed. The
  // contact fields above stay usable meanwhile.
  const t = useT("mobile.office");
  const { error, refetch } = useCatalogue();
  return (
    <>
      <SummaryBlock tone="destructive" lines={[t("loadFailed")]} />
      <PartlyLoaded error={error} onRetry={() => void refetch()} />
    </>
  );
}
