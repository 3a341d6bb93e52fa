/*
 * Lists the legal documents and the sub-processors in the caller's language, and records that a
 * document was accepted. The acceptance is kept on the document in the world, not on an account,
 * so one person's acceptance shows for all who read it there, with the name and the time.
 */
import type { LegalDocument } from "@/features/vendor/data/terms";
import { type Call, on } from "../server/calls";
import { oneOf, read, required } from "../server/fields";
import { remember } from "../server/history";
import { forbidden } from "../server/refusal";
import { type Legal, legalOf, SUB_PROCESSORS } from "../world/legal";
import { now, today } from "../world/world";

/**
 * Takes the call first and gives back the function for map. A document is in force from its very
 * first day: one from 2025-06-01 counts on 2025-06-01.
 */
const record =
  ({ world, language }: Call) =>
  ({ id, kind, title, version, from, body, mustAccept, accepted }: Legal): LegalDocument => ({
    document_id: id,
    kind,
    title: title[language],
    version,
    effective_date: from,
    in_force: from <= today(world),
    body: body[language],
    acceptance_required: mustAccept,
    accepted: accepted !== null,
    accepted_at: accepted?.at ?? null,
    accepted_by: accepted?.by ?? null,
  });

on("GET", "/legal/current/", "self", (call) => ({ results: legalOf(call.world).map(record(call)) }));

on("GET", "/legal/sub-processors/", "self", ({ language }) => ({
  results: SUB_PROCESSORS.map(({ name, purpose, country, data, since }) => ({
    name,
    purpose: purpose[language],
    country: country[language],
    data_categories: data[language],
    added_on: since,
  })),
}));

on("POST", "/legal/accept/", "subscription.change", (call) => {
  const { world, session, body } = call;
  // A support session can read the documents but not accept one for the residence.
  if (session.account.isSupport) throw forbidden();
  const { document_id: document } = read(body, { document_id: required(oneOf(legalOf(world))) });
  // Who accepted it first, and when, is what counts.
  if (document.accepted) return;
  // A repeated request has already returned, so neither the acceptance nor its history entry is
  // written twice.
  document.accepted = { at: now(world), by: session.account.name };
  remember(call, { summary: `${document.title[call.language]} (${document.version})` });
});
