import type { DecimalString } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";

export type CollectionDraft = {
  name: string;
  /** A building's id, or the whole residence. */
  building: string;
  /** What each unit may give, as typed; may stay empty. */
  suggested: string;
  note: string;
};

export const EMPTY_COLLECTION: CollectionDraft = {
  name: "",
  building: WHOLE_RESIDENCE,
  suggested: "",
  note: "",
};

type CollectionIssue = "name" | "suggested";

export function collectionIssues({ name, suggested }: CollectionDraft): CollectionIssue[] {
  const issues: (CollectionIssue | false)[] = [
    !name.trim() && "name",
    suggested.trim() !== "" && !isPositive(amountOf(suggested)) && "suggested",
  ];
  return issues.filter((issue) => issue !== false);
}

export type CollectionBody = {
  name: string;
  building_id?: string;
  suggested_amount?: DecimalString;
  note?: string;
};

export function collectionBody({ name, building, suggested, note }: CollectionDraft): CollectionBody {
  return {
    name: name.trim(),
    building_id: building === WHOLE_RESIDENCE ? undefined : building,
    suggested_amount: amountOf(suggested) ?? undefined,
    note: note.trim() || undefined,
  };
}
