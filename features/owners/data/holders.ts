import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { usePreview } from "@/shell/kits/form/preview";
import { lookupBody, type OwnerDraft } from "./ownerDraft";
import type { OwnerLookupRow } from "./owners";

const PAUSE_MS = 600;

/** The owners who have a phone or an identity card already; a search that failed says nothing. */
function useHoldersOf(text: string, sent: boolean): readonly OwnerLookupRow[] {
  const { data } = usePreview(lookupBody(text), {
    queryKey: keys.owners.holders(),
    read: (body, signal) =>
      api.post("/owners/lookup/", { body, query: { page_size: 5 }, signal, needs: "results" }),
    sent,
    delay: PAUSE_MS,
  });
  return data?.results ?? [];
}

/** Who else is known by the phone or the identity card being typed. `id` is the owner being edited. */
export function useHolders({ kind, phone, idCardNumber }: OwnerDraft, id: string | undefined, sent: boolean) {
  const byPhone = useHoldersOf(phone, sent);
  const byCard = useHoldersOf(kind === "PERSON" ? idCardNumber : "", sent);
  const known = new Map([...byPhone, ...byCard].map((holder) => [holder.id, holder]));
  return [...known.values()].filter((holder) => holder.id !== id);
}
