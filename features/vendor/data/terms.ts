import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";

/** A document of the vendor that binds the residence. */
export interface LegalDocument {
  document_id: string;
  kind: "TERMS" | "PRIVACY";
  title: string;
  version: string;
  effective_date: IsoDay | null;
  in_force: boolean;
  body: string;
  acceptance_required: boolean;
  accepted: boolean;
  accepted_at: IsoInstant | null;
  accepted_by: string | null;
}

/** A company that works on the residence's data for the vendor. */
export interface SubProcessor {
  name: string;
  purpose: string;
  country: string;
  data_categories: string;
  added_on: IsoDay;
}

export const useLegalDocuments = () =>
  useQuery({ queryKey: keys.subscription.legal(), queryFn: () => api.get("/legal/current/") });

export const useSubProcessors = () =>
  useQuery({
    queryKey: keys.subscription.subProcessors(),
    queryFn: () => api.get("/legal/sub-processors/"),
  });

/** The terms that wait to be accepted, else the first there are. */
export function termsOf(documents: readonly LegalDocument[]): LegalDocument | undefined {
  const terms = documents.filter(({ kind }) => kind === "TERMS");
  return terms.find(({ acceptance_required, accepted }) => acceptance_required && !accepted) ?? terms[0];
}

export const privacyOf = (documents: readonly LegalDocument[]): LegalDocument | undefined =>
  documents.find(({ kind }) => kind === "PRIVACY");
