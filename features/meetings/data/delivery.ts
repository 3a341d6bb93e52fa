import { useEffect } from "react";
import { createStore } from "zustand";
import type { IsoDay } from "@/core/format";
import type { Choice } from "@/shell/kits/list/choice";
import type { AssemblyLine, GivenHow } from "./lines";

const noted = createStore<{ ids: readonly string[] }>(() => ({ ids: [] }));

/** Said by the sheet that noted a delivery. */
export const tellNoted = (ids: readonly string[]) => noted.setState({ ids });

/** Lines leave the choice once their delivery is noted; with the last one the choosing ends. */
export function useLetGo({ state, stop }: Choice<AssemblyLine>) {
  useEffect(
    () =>
      noted.subscribe(({ ids }) => {
        const given = new Set(ids);
        const { chosen } = state.getState();
        const left = [...chosen].filter(([id]) => !given.has(id));
        if (left.length) state.setState({ chosen: new Map(left) });
        else stop();
      }),
    [state, stop],
  );
}

export type DeliveryDraft = { how: GivenHow; on: IsoDay; note: string };

/** What is known of a line's delivery; of a new one, that it is made today. */
export const deliveryOf = (line: AssemblyLine | null, today: IsoDay): DeliveryDraft => ({
  how: line?.given_how ?? "BY_HAND",
  on: line?.given_on ?? today,
  note: line?.given_note ?? "",
});

export type DeliveryBody = { given_how: GivenHow; given_on: IsoDay; given_note?: string };

/** A note that was emptied is sent empty, or the server would keep it; several lines keep those they have. */
export const deliveryBody = ({ how, on, note }: DeliveryDraft, noteBefore: string): DeliveryBody => ({
  given_how: how,
  given_on: on,
  given_note: note.trim() || noteBefore ? note.trim() : undefined,
});

export const CLEARED_DELIVERY = { given_how: null, given_on: null, given_note: "" };
