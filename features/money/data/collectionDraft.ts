/*
 * Turns what was typed for a new collection into the body that is sent. The draft keeps plain
 * text, `collectionIssues` tells what is wrong with it, and `collectionBody` trims and converts it
 * without checking again.
 */
import type { DecimalString } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { Issues } from "@/shell/kits/form/draft";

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

/**
 * An empty suggestion is fine; "0" or "peu" is not.
 */
export const collectionIssues = (
  { name, suggested }: CollectionDraft,
  t: Words<"mobile.corrections.collection">,
): Issues<CollectionDraft> => ({
  name: !name.trim() && t("issue.name"),
  suggested: suggested.trim() !== "" && !isPositive(amountOf(suggested)) && t("issue.suggested"),
});

export type CollectionBody = {
  name: string;
  building_id?: string;
  suggested_amount?: DecimalString;
  note?: string;
};

/**
 * Call it once the issues are clear: a suggestion that gives no amount is left out here just like
 * an empty one. "150" becomes "150.00".
 */
export function collectionBody({ name, building, suggested, note }: CollectionDraft): CollectionBody {
  return {
    name: name.trim(),
    building_id: building === WHOLE_RESIDENCE ? undefined : building,
    suggested_amount: amountOf(suggested) ?? undefined,
    note: note.trim() || undefined,
  };
}
