/*
 * Reads the residence's board positions through a cached query and types what a position holds and
 * what a write to one carries.
 */
import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";

export interface BoardPosition extends Named {
  name_fr: string;
  name_ar: string;
  is_active: boolean;
  current_members: number;
}

export type PositionBody = Pick<BoardPosition, "name_fr" | "name_ar">;

export const useBoardPositions = (all: boolean) =>
  useQuery({
    queryKey: keys.board.positions(all),
    // One request for 100 positions; no later page is fetched.
    queryFn: () =>
      api.get("/board/positions/", {
        query: { page_size: 100, ordering: "sort_order", is_active: all ? undefined : true },
      }),
  });
