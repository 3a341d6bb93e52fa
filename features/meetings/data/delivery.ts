import { useEffect, useState } from "react";
import { createStore } from "zustand";
import type { IsoDay } from "@/core/format";
import { onReset } from "@/core/session/resets";
import { same } from "@/shell/kits/form/draft";
import type { Choice } from "@/shell/kits/list/choice";
import { type AssemblyLine, type GivenHow, readLines } from "./lines";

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

/** What a line holds once it was noted with others: without a note it keeps its own. */
const notedAs = (
  line: Pick<AssemblyLine, "given_note">,
  { how, on, note }: DeliveryDraft,
): DeliveryDraft => ({
  how,
  on,
  note: note.trim() || line.given_note,
});

/** What this phone has sent, by line: also without an answer, and in a sheet that was closed, that is no colleague's. */
const own = new Map<string, readonly DeliveryDraft[]>();
onReset(() => own.clear());

export const tellSent = (id: string, sent: DeliveryDraft) => own.set(id, [...(own.get(id) ?? []), sent]);

/**
 * Several lines, noted together. What a colleague has noted of some since they were chosen is proof, and stays: `left` are
 * the others.
 */
export function useLeftToNote(assembly: string, chosen: readonly AssemblyLine[], draft: DeliveryDraft) {
  const [noted, setNoted] = useState<readonly AssemblyLine[]>([]);
  const left = chosen.filter(({ id }) => !noted.some((line) => line.id === id));
  return {
    left,
    noted,
    restsOn: async () => {
      const ids = left.map(({ id }) => id);
      const now = await readLines(assembly, ids, { given: "true" });
      const since = now.filter((line) => {
        const before = left.find(({ id }) => id === line.id);
        if (!line.given_how || !before) return false;
        const seen = deliveryOf(before, "");
        const sent = own.get(line.id) ?? [];
        // What was sent before the user saw the line like that is past: if it is there again, a colleague has noted it.
        const after = sent.slice(sent.findIndex((each) => same(each, seen)) + 1);
        return ![seen, notedAs(before, draft), ...after].some((each) => same(each, deliveryOf(line, "")));
      });
      setNoted([...noted, ...since]);
      // Whoever ticks them again has seen what they hold.
      if (since.length) tellNoted(since.map(({ id }) => id));
      // They go out now, each with the note that it holds.
      else
        for (const line of left)
          tellSent(line.id, notedAs(now.find(({ id }) => id === line.id) ?? { given_note: "" }, draft));
      return !since.length;
    },
  };
}

export type DeliveryBody = { given_how: GivenHow; given_on: IsoDay; given_note?: string };

/** A note that was emptied is sent empty, or the server would keep it; several lines keep those they have. */
export const deliveryBody = ({ how, on, note }: DeliveryDraft, noteBefore: string): DeliveryBody => ({
  given_how: how,
  given_on: on,
  given_note: note.trim() || noteBefore ? note.trim() : undefined,
});

export const CLEARED_DELIVERY = { given_how: null, given_on: null, given_note: "" };
