/*
 * Declares what the document endpoints take and return, by merging entries into the Bodies and
 * Answers maps of the api module. It holds types only and adds nothing at run time.
 */
import type { PagedList } from "@/core/api";
import type { ArchiveRow } from "./archive";
import type { DocumentBody, DocumentChanges } from "./documentDraft";
import type { DocumentCategoryRule, ResidenceDocument } from "./documents";

/**
 * The imports above make this a module, so the block extends the existing declarations instead of
 * replacing them. Keys are the method, a space and the path template.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "POST /documents/": DocumentBody;
    "PATCH /documents/{document_id}/": DocumentChanges;
    "POST /documents/{document_id}/versions/": { file: string; note?: string };
    "POST /documents/{document_id}/visibility/": { visible_to_owners: boolean };
    "POST /documents/{document_id}/remove/": { reason?: string };
  }
  // The list also carries counts by category, and Partial means a category may have none.
  interface Answers {
    "GET /documents/": PagedList<ArchiveRow, { by_category: Partial<Record<string, number>> }>;
    "POST /documents/": ResidenceDocument;
    "GET /documents/categories/": { results: DocumentCategoryRule[] };
    "GET /documents/{document_id}/": ResidenceDocument;
    "PATCH /documents/{document_id}/": ResidenceDocument;
    "POST /documents/{document_id}/versions/": { version_number: number };
    "POST /documents/{document_id}/visibility/": { visible_to_owners: boolean };
  }
}
