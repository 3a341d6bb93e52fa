/*
 * Lists, shows, opens and closes collections, and gives the account of what each one took in and
 * spent. Handlers find their collection among those visible to the caller, then turn it into a
 * response whose totals are computed afresh from units and gifts. Amounts are added and multiplied
 * as numbers and become decimals only on the way out.
 */
import type { CollectionRecord } from "@/features/money/data/collections";
import { type Call, on } from "../server/calls";
import { amount, oneOf, read, required, sentAs, text } from "../server/fields";
import { found, itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { inSight, visibleBuildings, visibleCollections, visibleUnits } from "../server/sight";
import { collectionAccount, giftsTo } from "../world/collectionAccounts";
import { type Collection, collectionsOf } from "../world/collections";
import { decimal, decimalOrNull, sum } from "../world/money";
import { newId, now } from "../world/world";

export const collectionIn = (call: Call, id: string) => itemIn(visibleCollections(call), id);

/**
 * The figures depend on who asks: units and gifts are both narrowed to the caller's sight, so two
 * people can get different totals for one collection.
 */
function record(call: Call, collection: Collection): CollectionRecord {
  const { building, suggestedAmount } = collection;
  // The units expected to give: active ones, in the collection's building if it has one, otherwise
  // in every building the caller sees. Their number multiplies the suggested amount, so 20000
  // centimes over 12 units makes a total of 240000. No suggested amount means a null total, not
  // zero.
  const asked = visibleUnits(call).filter(
    (unit) => unit.isActive && (!building || unit.building === building),
  );
  const gifts = inSight(call, giftsTo(call.world, collection));
  return {
    id: collection.id,
    name: collection.name,
    building: nameOnly(building?.name),
    suggested_amount: decimalOrNull(suggestedAmount),
    suggested_total: suggestedAmount === null ? null : decimal(suggestedAmount * asked.length),
    note: collection.note,
    is_open: collection.isOpen,
    contribution_count: gifts.length,
    collected: decimal(sum(gifts, ({ amount }) => amount)),
    created_at: collection.createdAt,
  };
}

/**
 * Unlike record, this isn't narrowed to the caller's sight: it takes the figures for the whole
 * collection, which fits the allBuildings condition on both routes that use it.
 */
function account({ world }: Call, collection: Collection) {
  const { collected, spent, left } = collectionAccount(world, collection);
  return { collected: decimal(collected), spent: decimal(spent), left: decimal(left) };
}

on("GET", "/collections/", "contributions.see", (call) => {
  // toReversed makes a copy, so the order of the underlying list stays as it is.
  const all = visibleCollections(call).toReversed();
  const rows = found(call.query, all, {
    filters: { is_open: ({ isOpen }) => isOpen },
    orders: { created_at: ({ createdAt }) => createdAt },
  });
  // Counted before the is_open filter, so the summary keeps both numbers whichever state is being
  // listed. With 5 collections and 2 open, closed is 3.
  const opened = all.filter(({ isOpen }) => isOpen).length;
  return {
    ...paged(call.query, rows, (collection) => record(call, collection)),
    summary: { by_status: { open: opened, closed: all.length - opened } },
  };
});

const ACCOUNTS = { code: "contributions.see", allBuildings: true } as const;

on("GET", "/collections/accounts/", ACCOUNTS, (call) => {
  // Takes several ids parted by commas, as in "a,b". An id that matches no visible collection is
  // simply left out of the answer, whereas the single-account route looks it up through itemIn.
  const ids = call.query.text("ids").split(",");
  return {
    accounts: visibleCollections(call)
      .filter(({ id }) => ids.includes(id))
      .map((collection) => ({ collection: { id: collection.id }, ...account(call, collection) })),
  };
});

on("GET", "/collections/{collection_id}/", "contributions.see", (call) =>
  record(call, collectionIn(call, call.path.collection_id)),
);

on("GET", "/collections/{collection_id}/account/", ACCOUNTS, (call) =>
  account(call, collectionIn(call, call.path.collection_id)),
);

on("POST", "/collections/", "contributions.record", (call) => {
  const { world, body } = call;
  // Only the name is required. The keys are the collection's own field names, with sentAs giving
  // the name used in the request, so the result can be spread straight into the new object.
  const given = read(body, {
    name: required(text(150)),
    building: sentAs("building_id", oneOf(visibleBuildings(call))),
    suggestedAmount: sentAs("suggested_amount", amount),
    note: text(1000),
  });
  const collection: Collection = {
    ...given,
    id: newId(world, "collection"),
    isOpen: true,
    createdAt: now(world),
  };
  collectionsOf(world).push(collection);
  return record(call, collection);
});

on("POST", "/collections/{collection_id}/close/", "contributions.correct", (call) => {
  const collection = collectionIn(call, call.path.collection_id);
  // Only the flag changes; gifts already received stay. While it is false, posting a contribution
  // to this collection is refused.
  collection.isOpen = false;
});

on("POST", "/collections/{collection_id}/reopen/", "contributions.correct", (call) => {
  const collection = collectionIn(call, call.path.collection_id);
  collection.isOpen = true;
});
