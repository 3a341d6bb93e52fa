/*
 * Reads the board's mandates and the people who may be given one. The arguments that shape an
 * answer are also passed to its query key, so another side or search is cached apart from the
 * last.
 */
import { useQuery } from "@tanstack/react-query";
import { api, type Named, PAGE_SIZE } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";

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

export const useBoardMembers = (current: boolean) =>
  usePages(keys.board.members(current), (page) =>
    api.get("/board/members/", { query: { ...page, include: "summary", current } }),
  );

export const useMandate = (id: string) =>
  useQuery({
    queryKey: keys.board.member(id),
    // The path is filled with an empty id until one is known; enabled keeps that request from
    // being sent.
    queryFn: () => api.get("/board/members/{member_id}/", { path: { member_id: id } }),
    enabled: !!id,
  });

/** One page of those who may hold a seat; whoever is not on it is found by searching. */
export function useBoardCandidates(side: "OWNER" | "STAFF", search: string, enabled: boolean) {
  const path = side === "OWNER" ? "/board/candidates/owners/" : "/board/candidates/staff/";
  return useQuery({
    queryKey: keys.board.candidates(side, search),
    // An empty search is passed as undefined, so it is no filter on the empty text.
    queryFn: () => api.get(path, { query: { page_size: PAGE_SIZE, search: search || undefined } }),
    enabled,
  });
}
