import { useQuery } from "@tanstack/react-query";
import { api, type Named, type NameOnly } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant } from "@/core/format";
import type { StoredFile } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";

const REPAIR_STATUS = ["OPEN", "IN_PROGRESS", "DONE", "CANCELLED"] as const;
export type RepairStatus = (typeof REPAIR_STATUS)[number];

/** Who repaired it: a supplier, somebody known by name alone, or a supplier's technician. */
export type Repairer = { payee: Named | null; name: string | null };

export type RepairListItem = {
  id: string;
  title: string;
  /** Nothing for the whole residence. */
  building: Named | null;
  /** The precise place. */
  location: string | null;
  repairer: Repairer | null;
  status: RepairStatus;
  is_urgent: boolean;
  reported_on: IsoDay;
  repaired_on: IsoDay | null;
};

export type RepairTotals = { count_by_status: Partial<Record<RepairStatus, number>> };

export type RepairNote = {
  id: string;
  body: string;
  /** "STATUS" for a note that the server wrote when the state changed. */
  kind: string;
  author: NameOnly | null;
  in_support_session: boolean;
  created_at: IsoInstant;
};

export type RepairAttachment = {
  id: string;
  file: StoredFile;
  added_at: IsoInstant;
  added_by: NameOnly | null;
};

export type LinkedExpense = {
  expense: {
    id: string;
    amount: DecimalString;
    paid_on: IsoDay;
    status: "RECORDED" | "CANCELLED";
    payee: NameOnly | null;
    worker: NameOnly | null;
  };
};

/** A reported problem, followed until it is repaired or cancelled. */
export type Repair = RepairListItem & {
  /** By which people name it. */
  number: number;
  description: string | null;
  equipment: Named | null;
  created_by: NameOnly | null;
  /** Reported by the vendor's support. */
  in_support_session: boolean;
  cancelled_at: IsoInstant | null;
  cancellation_reason: string | null;
  notes: RepairNote[];
  attachments: RepairAttachment[];
  /** Whether the account may see what it cost. */
  cost_visible: boolean;
  /** Worked out by the server from the linked expenses. */
  cost: DecimalString | null;
  expenses?: LinkedExpense[] | null;
};

/** How many photos and papers a repair may have. */
export const REPAIR_FILES_MAX = 10;

/** A supplier is named first; the free name stands for whoever is in no book. */
export const repairerName = (repairer: Repairer | null): string | null =>
  repairer?.payee?.name || repairer?.name || null;

export type RepairMove = "start" | "complete" | "cancel" | "reopen";

const MOVES: Readonly<Record<string, readonly RepairMove[]>> = {
  OPEN: ["start", "complete", "cancel"],
  IN_PROGRESS: ["complete", "cancel"],
  DONE: ["reopen"],
  CANCELLED: ["reopen"],
} satisfies Record<RepairStatus, readonly RepairMove[]>;

/** What can become of it next, the likeliest first. */
export const movesOf = (status: string): readonly RepairMove[] => MOVES[status] ?? [];

export const canAddFiles = (status: RepairStatus): boolean => status !== "CANCELLED";

export const isOpen = ({ status }: Pick<RepairListItem, "status">): boolean =>
  status === "OPEN" || status === "IN_PROGRESS";

export const useRepair = (id: string) =>
  useQuery({
    queryKey: keys.repair.of(id),
    queryFn: () => api.get("/repairs/{repair_id}/", { path: { repair_id: id } }),
    enabled: !!id,
  });

/** The expenses that count for no repair yet, of one building or of all. */
export const useUnlinkedExpenses = (building: string) =>
  usePages(keys.expenses.unlinked(building), (page) =>
    api.get("/expenses/", {
      query: { ...page, linked_to_repair: "false", status: "RECORDED", building: building || undefined },
    }),
  );
