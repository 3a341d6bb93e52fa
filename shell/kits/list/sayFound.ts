import { useEffect, useEffectEvent } from "react";
import { say } from "@/core/device/speech";
import { useT } from "@/core/messages";
import type { ListSection } from "@/ui";
import type { PagedRead } from "./paged";

/** Rows of another kind may come a moment later, and somebody may type on. */
const PAUSE_MS = 500;

type Options = {
  /** What the list was searched for. */
  searched: string | undefined;
  /** The rows in sight answer that. */
  isAnswered: boolean;
  sections: readonly ListSection<unknown>[];
  list: Partial<Pick<PagedRead<unknown>, "rows" | "count" | "hasMore">>;
  /** Stands in place of the rows when there are none. */
  none: string | undefined;
};

/** Whoever types a search and doesn't see the rows change hears what it found, once. */
export function useFoundSaid({ searched, isAnswered, sections, list, none }: Options): void {
  const t = useT("mobile.states");
  const tell = useEffectEvent(() => {
    const { rows = [], count = 0, hasMore } = list;
    const shown = sections.reduce((sum, { data }) => sum + data.length, 0);
    const found = hasMore ? shown + Math.max(0, count - rows.length) : shown;
    say(found || !none ? t("found", { count: found }) : none);
  });
  useEffect(() => {
    if (!searched || !isAnswered) return;
    const timer = setTimeout(tell, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [searched, isAnswered]);
}
