/*
 * Handles the writes on documents: filing, describing, adding versions, showing to owners,
 * removing and restoring. Removal only marks a document, and filedIn makes the other changes
 * refuse one that is marked. Where a document belongs is checked with checkPlace before anything
 * is stored. Version and visibility changes also add their own wording to the history through
 * remember.
 */
import type { DocumentCategory } from "@/features/documents/data/documents";
import { type Call, on } from "../server/calls";
import {
  choice,
  type FieldsOf,
  flag,
  oneOf,
  pastDay,
  read,
  readChanges,
  required,
  sentAs,
  storedFile,
  text,
} from "../server/fields";
import { remember } from "../server/history";
import { forbidden, Refusal } from "../server/refusal";
import { maySee, visibleBuildings, visibleUnits } from "../server/sight";
import {
  addVersion,
  type Description,
  type FiledDocument,
  fileDocument,
  removeDocument,
} from "../world/documents";
import { today } from "../world/world";
import { documentIn, documentRecord } from "./documents";

const CATEGORIES = [
  "RULES",
  "MINUTES",
  "CONTRACT",
  "INSURANCE",
  "INVOICE",
  "PLAN",
  "LETTER",
  "OTHER",
] satisfies DocumentCategory[];

/**
 * One table for filing and for changing. Building and unit can be picked only among those the
 * caller sees, and both are optional: a document with neither concerns everybody.
 */
const descriptionOf = (call: Call) =>
  ({
    title: required(text(200)),
    category: required(choice(CATEGORIES)),
    description: text(2000),
    date: sentAs("document_date", pastDay(today(call.world))),
    building: oneOf(visibleBuildings(call)),
    unit: oneOf(visibleUnits(call)),
  }) satisfies FieldsOf<Description>;

/** What concerns everybody is for those who cover all buildings. */
function checkPlace(call: Call, { building, unit }: Pick<Description, "building" | "unit">): void {
  // The unit decides when there is one; the building counts only without it. With neither, maySee
  // is asked about a null building, which is the case of a document for the whole residence.
  if (maySee(call, unit ?? { building })) return;
  throw new Refusal(
    403,
    "PERMISSION_DENIED",
    { fr: "Choisissez un de vos immeubles.", ar: "اختاروا إحدى عماراتكم." },
    { extra: { reason: "ALL_BUILDINGS_REQUIRED" } },
  );
}

/**
 * A support account leaves no name: the actor is null for it.
 */
const actorOf = ({ session: { account } }: Call) => (account.isSupport ? null : account.name);

/** A document in the trash stays as it is until somebody brings it back. */
function filedIn(call: Call<"{document_id}">): FiledDocument {
  const document = documentIn(call);
  if (!document.removed) return document;
  throw new Refusal(409, "DOCUMENT_REMOVED", {
    fr: "Ce document est dans la corbeille.",
    ar: "هذه الوثيقة في السلة.",
  });
}

on("POST", "/documents/", "documents.create", (call) => {
  const { world, body } = call;
  const sent = read(body, {
    ...descriptionOf(call),
    file: required(storedFile(call)),
    shown: sentAs("visible_to_owners", flag),
  });
  // The choices in descriptionOf don't cover leaving both building and unit out, so the place is
  // checked once more before filing.
  checkPlace(call, sent);
  const document = fileDocument(world, { ...sent, by: actorOf(call) });
  return documentRecord(document);
});

on("PATCH", "/documents/{document_id}/", "documents.change", (call) => {
  const document = filedIn(call);
  // Merged into a copy first, so a refusal by checkPlace leaves the stored document unchanged. The
  // check sees the final place: if only the title was sent, the building and unit already stored
  // are what it tests.
  const changed = { ...document, ...readChanges(call.body, descriptionOf(call)) };
  checkPlace(call, changed);
  Object.assign(document, changed);
  return documentRecord(document);
});

on("POST", "/documents/{document_id}/versions/", "documents.change", (call) => {
  const { world, body } = call;
  const document = filedIn(call);
  const sent = read(body, { file: required(storedFile(call)), note: text(500) });
  // The number comes from addVersion, so the version has to be added before the history label and
  // the answer can mention it.
  const { number } = addVersion(world, document, { ...sent, by: actorOf(call) });
  remember(call, {
    label: { fr: `Version ${number} ajoutée`, ar: `أُضيفت النسخة ${number}` },
    summary: sent.note,
  });
  return { version_number: number };
});

on("POST", "/documents/{document_id}/visibility/", "documents.change", (call) => {
  // What owners see is for the residence to decide.
  if (call.session.account.isSupport) throw forbidden();
  // Unlike the other changes, this one turns support accounts away first, before the document is
  // even looked up.
  const document = filedIn(call);
  document.shown = call.body.flag("visible_to_owners");
  const label = document.shown
    ? { fr: "Montré aux copropriétaires", ar: "أُظهرت للملاك" }
    : { fr: "Caché aux copropriétaires", ar: "أُخفيت عن الملاك" };
  remember(call, { label });
  return { visible_to_owners: document.shown };
});

on("POST", "/documents/{document_id}/remove/", "documents.delete", (call) => {
  // Going through filedIn refuses a second removal, which keeps the first reason and name from
  // being overwritten.
  const document = filedIn(call);
  const { reason } = read(call.body, { reason: text(500) });
  removeDocument(call.world, document, { reason, by: actorOf(call) });
});

on("POST", "/documents/{document_id}/restore/", "documents.delete", (call) => {
  // Uses documentIn, since filedIn would refuse exactly the documents that need restoring. On a
  // document that isn't removed this changes nothing.
  const document = documentIn(call);
  document.removed = null;
});
