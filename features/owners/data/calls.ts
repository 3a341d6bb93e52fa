/*
 * Merges the body and answer types of the owners' endpoints into the shared API types, so it adds
 * types alone and no code that runs. A key is the HTTP method, a space and the path with its
 * placeholders unfilled, spelled as the callers pass it: the lookup in `useHoldersOf` posts to
 * "/owners/lookup/", which is "POST /owners/lookup/" here.
 */
import type { PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import type { OwnerAccessGrant, OwnerAccessPreview } from "./access";
import type { OwnerEmailChange, OwnerNameChange } from "./ownerChanges";
import type { NewOwnerBody, OwnerChanges, OwnerLookupBody } from "./ownerDraft";
import type { OwnerLookupRow, OwnerRecord, OwnerRow } from "./owners";
import type { PersonMatch, PersonRoles } from "./people";

declare module "@/core/api/answers" {
  // The language of the slips goes by two names: `slip_language` for a single owner, `language`
  // for the run for everybody.
  interface Bodies {
    "POST /owners/": NewOwnerBody;
    "PATCH /owners/{owner_id}/": OwnerChanges;
    "POST /owners/lookup/": OwnerLookupBody;
    "POST /owners/{owner_id}/access/": { slip_language: Language };
    "POST /owners/{owner_id}/access/temporary-password/": { slip_language: Language };
    "POST /owners/{owner_id}/access/switch-on/": { slip_language: Language };
    "POST /owners/{owner_id}/access/switch-off/": { reason: string };
    "POST /owner-access-batches/": { language: Language };
    "POST /owner-email-changes/{change_id}/reject/": { reason: string };
    "POST /owner-name-changes/{change_id}/reject/": { reason: string };
  }
  // The three calls that `grantAccess` chooses between share one answer type, so it can promise an
  // `OwnerAccessGrant` whichever action is picked.
  interface Answers {
    "GET /owners/": PagedList<OwnerRow>;
    "GET /owners/{owner_id}/": OwnerRecord;
    "POST /owners/": OwnerRecord;
    "PATCH /owners/{owner_id}/": OwnerRecord;
    "POST /owners/lookup/": { results: OwnerLookupRow[] };
    "POST /owners/{owner_id}/access/": OwnerAccessGrant;
    "POST /owners/{owner_id}/access/temporary-password/": OwnerAccessGrant;
    "POST /owners/{owner_id}/access/switch-on/": OwnerAccessGrant;
    "GET /owner-access-batches/preview/": OwnerAccessPreview;
    "POST /owner-access-batches/": { job_id: string };
    "GET /owner-email-changes/figures/": { pending_count: number };
    "GET /owner-email-changes/": PagedList<OwnerEmailChange>;
    "GET /owner-name-changes/": PagedList<OwnerNameChange>;
    "GET /people/": { people: PersonMatch[] };
    "GET /people/roles/": PersonRoles;
  }
}
