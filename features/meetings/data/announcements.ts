import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant, Language } from "@/core/format";
import type { StoredFile } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";

type By = { name: string } | null;

/** A notice of the residence's board for its owners, in French, in Arabic or in both. */
export type Announcement = {
  id: string;
  state: "DRAFT" | "PUBLISHED" | "WITHDRAWN";
  /** Owners see it in their app now. */
  is_current: boolean;
  is_important: boolean;
  title_fr: string;
  body_fr: string;
  title_ar: string;
  body_ar: string;
  languages: Language[];
  /** Its last day; null for no end. */
  show_until: IsoDay | null;
  published_at: IsoInstant | null;
  /** Each of them is null for the vendor's support. */
  published_by: By;
  created_by: By;
  withdrawn_by: By;
  withdrawn_at: IsoInstant | null;
  withdrawn_reason: string | null;
  seen_count: number;
  owner_account_count: number;
  print_count: number;
  /** The first is the publication, each later one a correction. */
  revision_count: number;
};

export type AnnouncementRevision = { id: string; number: number; created_at: IsoInstant; made_by: By };

/** The paper of one language of one revision. A correction makes it old. */
export type AnnouncementPrint = {
  id: string;
  language: Language;
  revision_number: number;
  created_at: IsoInstant;
  printed_by: By;
  file: StoredFile;
};

export type AnnouncementListSummary = {
  current: number;
  by_state?: Partial<Record<Announcement["state"], number | string>>;
  owner_account_count: number;
};

/** A published one is shown until its end; only the server knows whether that has come. */
export type ShownState = "DRAFT" | "CURRENT" | "ENDED" | "WITHDRAWN";

export function stateOf({ state, is_current }: Pick<Announcement, "state" | "is_current">): ShownState {
  if (state === "DRAFT" || state === "WITHDRAWN") return state;
  return is_current ? "CURRENT" : "ENDED";
}

export const isPublished = (announcement: Announcement): boolean =>
  ["CURRENT", "ENDED"].includes(stateOf(announcement));

type Titles = Pick<Announcement, "title_fr" | "title_ar">;

/** In the language asked for, else in the other one; empty when there is none. */
export const titleOf = ({ title_fr, title_ar }: Titles, language: Language): string =>
  language === "ar" ? title_ar || title_fr : title_fr || title_ar;

/** The languages that have a title, French first. */
export const writtenLanguages = ({ title_fr, title_ar }: Titles): Language[] => [
  ...(title_fr.trim() ? (["fr"] as const) : []),
  ...(title_ar.trim() ? (["ar"] as const) : []),
];

export const ANNOUNCEMENT_VIEWS = ["current", "draft", "ended", "all"] as const;
export type AnnouncementView = (typeof ANNOUNCEMENT_VIEWS)[number];

const FILTERS = {
  current: { is_current: "true" },
  draft: { state: "DRAFT" },
  ended: { state: "PUBLISHED", is_current: "false" },
  all: {},
} as const;

const announcementsQuery = (view: AnnouncementView) => FILTERS[view];

/** How many each view holds, as far as the server has counted. */
export function viewCounts(
  summary: AnnouncementListSummary | undefined,
): Partial<Record<AnnouncementView, number>> {
  if (!summary) return {};
  const { current, by_state: states } = summary;
  if (!states) return { current };
  const counted = (state: Announcement["state"]) => Number(states[state] ?? 0);
  return {
    current,
    draft: counted("DRAFT"),
    ended: counted("PUBLISHED") - current,
    all: counted("DRAFT") + counted("PUBLISHED") + counted("WITHDRAWN"),
  };
}

export const useAnnouncements = (view: AnnouncementView, search: string) =>
  usePages(
    keys.announcements.list(view, search),
    (page) =>
      api.get("/announcements/", {
        query: { ...page, include: "summary", ...announcementsQuery(view), search: search || undefined },
      }),
    { keepSummary: true },
  );

export const useAnnouncement = (id: string) =>
  useQuery({
    queryKey: keys.announcement.of(id),
    queryFn: () => api.get("/announcements/{announcement_id}/", { path: { announcement_id: id } }),
    enabled: !!id,
  });

export const useAnnouncementPrints = (id: string, enabled = true) =>
  useQuery({
    queryKey: keys.announcement.prints(id),
    queryFn: () =>
      api.get("/announcements/{announcement_id}/prints/", {
        path: { announcement_id: id },
        query: { page_size: 50 },
      }),
    enabled: !!id && enabled,
  });

export const useRevisions = (id: string, enabled: boolean) =>
  useQuery({
    queryKey: keys.announcement.revisions(id),
    queryFn: () =>
      api.get("/announcements/{announcement_id}/revisions/", {
        path: { announcement_id: id },
        query: { page_size: 50 },
      }),
    enabled: !!id && enabled,
  });

/** The paper that shows what is published now. */
export const currentPrint = (
  prints: readonly AnnouncementPrint[],
  language: Language,
  revision: number,
): AnnouncementPrint | undefined =>
  prints.find((print) => print.language === language && print.revision_number === revision);
