/*
 * Loads the residence's profile and the user's own record together, then edits the profile as a
 * draft and sends only what differs. The difference is worked out anew on each render: it switches
 * the save button, marks the form as dirty and is itself the PATCH body. The user's record decides
 * which fields can be edited and where a successful save leads.
 */
import type { ComponentProps } from "react";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { setupHref, useGoBack, useGoOn } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { PhoneField } from "@/shell/kits/form/fields";
import { CODE, EMAIL } from "@/shell/kits/form/inputs";
import { given, together } from "@/shell/kits/read";
import { type MeRecord, useMe } from "@/shell/me";
import { refreshResidence } from "@/shell/refresh";
import { FieldGroup, MenuPicker, TextField } from "@/ui";
import {
  draftOf,
  MANAGER_KINDS,
  managerKindOf,
  type ProfileDraft,
  type ProfileField,
  profileChanges,
  type ResidenceProfile,
  useResidence,
} from "../data/profile";
import { setupCompleteOf } from "../data/setup";
import { missingDetails } from "../data/steps";

/** Edits what the residence prints of itself. */
export function EditResidenceScreen() {
  const t = useT("syndics.residenceDetails");
  return (
    <FormGate title={t("title")} read={together(useResidence(), given(useMe()))} notFound={t("title")}>
      {([profile, me]) => <ProfileForm profile={profile} me={me} />}
    </FormGate>
  );
}

/**
 * Without "as const" both values would widen to string, which is too loose for props that take a
 * few fixed words.
 */
const NUMBER = { keyboardType: "number-pad", direction: "ltr" } as const;

/**
 * Mounted by the gate with both records in hand, so the draft can start from a complete profile
 * and no field has to deal with loading.
 */
function ProfileForm({ profile, me }: { profile: ResidenceProfile; me: MeRecord }) {
  const t = useT("syndics.residenceDetails");
  const nameMissing = useT("mobile.residence")("nameMissing");
  const goBack = useGoBack();
  // Used only when setupCompleteOf gives exactly false and the draft lacks no detail. Anything
  // else, undefined included, goes back instead.
  const goOn = useGoOn();
  const inSupport = me.is_support_session;
  // A support session never counts as an admin here, even when the record it runs under says so.
  const isAdmin = me.is_syndic_admin && !inSupport;
  const edit = useDraft(draftOf(profile), {
    edits: true,
    // Not the bank and its account: whoever corrects a bank's name must not bring an old account back.
    groups: [
      ["name", "name_ar"],
      ["address", "address_ar", "city", "city_ar"],
      ["manager_kind", "manager_name", "manager_name_ar", "manager_ice", "manager_rc"],
    ],
  });
  // The manager picker calls change itself, because its NONE choice isn't stored under that key:
  // onChange translates it on the way in, and managerKindOf turns the stored value into a choice
  // again for display.
  const { draft, now, change } = edit;
  // The profile only seeds the draft; the comparison is with now, as the draft hook returns it.
  const changes = profileChanges(now, draft);
  const isChanged = Object.keys(changes).length > 0;
  // What makes a name count as present is decided by missingDetails, not here. The issue below
  // needs both halves: a residence named now whose draft has lost the name gets the message, while
  // one that has no name now gets none.
  const isNamed = (details: ProfileDraft) => !missingDetails(details).includes("name");
  const form = useForm(edit, {
    // Screens and questions call the residence by it. One that has none yet can get it later.
    issues: { name: isNamed(now) && !isNamed(draft) && nameMissing },
    body: () => changes,
    send: (body, idempotencyKey) => api.patch("/residence/", { body, idempotencyKey }),
    refresh: refreshResidence,
    notice: () => t("done"),
    // While the residence is being set up, its last missing detail leads on to the next step.
    next: () =>
      setupCompleteOf(me) === false && !missingDetails(draft).length ? goOn(setupHref("more")) : goBack(),
  });
  // Builds a text field bound to the form by its name. The caller's options are spread last, so
  // they win over what form.field gives. The length is taken out beforehand to have a default:
  // city passes 80 and gets 80, manager_name passes nothing and gets 200.
  const field = (
    name: ProfileField,
    label: string,
    { maxLength = 200, ...input }: Partial<ComponentProps<typeof TextField>> = {},
  ) => <TextField label={label} {...form.field(name)} maxLength={maxLength} {...input} />;
  // Shared by both names. Whoever isn't an admin sees them locked, with a footer that explains it.
  const name = { maxLength: 150, editable: isAdmin };
  // The bank fields lock for a support session only, so a user who isn't an admin can still edit
  // them here.
  const bank = { editable: !inSupport };
  // The form's own dirty value is overridden by isChanged, so the page and its save button judge
  // by the same comparison.
  return (
    <FormPage
      title={t("title")}
      form={{ ...form, dirty: isChanged }}
      submit={t("save")}
      disabled={!isChanged}
      testID="residence-edit"
    >
      <FieldGroup footer={isAdmin ? undefined : t("identity.nameHelp")}>
        {field("name", t("identity.name"), name)}
        {field("name_ar", t("identity.nameAr"), { ...name, direction: "rtl" })}
      </FieldGroup>
      <FieldGroup>
        {field("city", t("identity.city"), { maxLength: 80 })}
        {field("city_ar", t("identity.cityAr"), { maxLength: 80, direction: "rtl" })}
      </FieldGroup>
      <FieldGroup>
        {field("address", t("address.address"), { maxLength: 500, multiline: true })}
        {field("address_ar", t("address.addressAr"), { maxLength: 500, multiline: true, direction: "rtl" })}
        <PhoneField label={t("address.phone")} {...form.field("phone")} />
        <PhoneField label={t("address.phoneSecondary")} {...form.field("phone_secondary")} />
        {field("email", t("address.email"), { ...EMAIL, maxLength: 254 })}
      </FieldGroup>
      <FieldGroup footer={t(inSupport ? "supportBank" : "bank.description")}>
        {field("bank_name", t("bank.bankName"), bank)}
        {field("account_holder", t("bank.holder"), bank)}
        {field("rib", t("bank.rib"), { ...NUMBER, ...bank, maxLength: 40, supporting: t("bank.ribHelp") })}
        {field("swift_bic", t("bank.swift"), {
          ...CODE,
          ...bank,
          maxLength: 15,
          supporting: t("bank.swiftHelp"),
        })}
      </FieldGroup>
      <FieldGroup footer={t("manager.description")}>
        <MenuPicker
          label={t("manager.title")}
          {...form.field("manager_kind")}
          value={managerKindOf(draft.manager_kind)}
          options={MANAGER_KINDS.map((kind) => ({ key: kind, label: t(`manager.${kind}`) }))}
          onChange={(kind) => change({ manager_kind: kind === "NONE" ? "" : kind })}
        />
        {field("manager_name", t("manager.name"))}
        {field("manager_name_ar", t("manager.nameAr"), { direction: "rtl" })}
        {field("manager_ice", t("manager.ice"), {
          ...NUMBER,
          maxLength: 20,
          supporting: t("manager.iceHelp"),
        })}
        {field("manager_rc", t("manager.rc"), { maxLength: 30, direction: "ltr" })}
      </FieldGroup>
    </FormPage>
  );
}
