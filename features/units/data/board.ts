/*
 * Reads the residence's board: the mandates page by page, the positions as one list, and a single
 * mandate by its id.
 */
import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/paged";
import type { Named } from "./units";

/** Somebody's mandate on the residence's board. */
export interface BoardMember extends Named {
  avatar_key: string | null;
  position: Named;
  started_on: IsoDay;
  ended_on: IsoDay | null;
  is_current: boolean;
  owner: Named | null;
  staff: Named | null;
  note: string;
}

export interface BoardPosition extends Named {
  name_fr: string;
  name_ar: string;
  is_active: boolean;
  current_members: number;
}

/**
 * `current` is part of the key as well as the query, so the two lists are cached apart.
 */
export const useBoardMembers = (current: boolean) =>
  usePages(["board", "members", current], (page) =>
    api.get("/board/members/", { query: { ...page, include: "summary", current } }),
  );

/**
 * With `all` the filter is undefined instead of false, since false would ask for the inactive
 * positions alone.
 */
export const useBoardPositions = (all: boolean) =>
  useQuery({
    queryKey: ["board", "positions", all],
    queryFn: () =>
      api.get("/board/positions/", {
        query: { page_size: 100, ordering: "sort_order", is_active: all ? undefined : true },
      }),
  });

export const useBoardMember = (id: string | undefined) =>
  useQuery({
    queryKey: ["board", "member", id],
    // The empty id only satisfies the type: `enabled` holds the read back until there is a real
    // one.
    queryFn: () => api.get("/board/members/{member_id}/", { path: { member_id: id ?? "" } }),
    enabled: !!id,
  });
