/*
 * Handles contributions, which are money received for a collection: listing, exporting,
 * previewing, recording, cancelling and cashing. They live among all other money received and are
 * told apart by having a collection. Before recording, the preview and the post handler both look
 * for similar entries with lookAlikes. The preview merely shows them, while the post handler
 * refuses until the caller confirms.
 */
import type { ContributionRecord } from "@/features/money/data/contributions";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { found, itemIn, paged } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { visibleMoney, visibleUnit } from "../server/sight";
import { centimesOf, decimal, dirhams, sum } from "../world/money";
import { lookAlikes, type MoneyIn, receiptNumber, receive } from "../world/moneyIn";
import { today } from "../world/world";
import { collectionIn } from "./collections";
import { cancelMoney, cashMoney, readHandover } from "./handover";
import { match } from "./payments";

/**
 * Every lookup here starts from this list, so the id of money without a collection can't be
 * cancelled or cashed through these routes.
 */
const contributionsOf = (call: Call) => visibleMoney(call).filter(({ collection }) => collection);

const contributionIn = (call: Call<"{contribution_id}">) =>
  itemIn(contributionsOf(call), call.path.contribution_id);

/**
 * paid_by is passed on as recorded, with the first owner's name beside it as main_contact_name,
 * which is empty for a unit without owners. The export merges the two into one column.
 */
const record = (gift: MoneyIn): ContributionRecord => ({
  id: gift.id,
  unit: { reference: gift.unit.reference },
  paid_by: gift.paidBy,
  main_contact_name: gift.unit.owners[0]?.name ?? "",
  method: gift.method,
  reference: gift.reference,
  receipt: gift.receipt && { id: gift.receipt.id, number: receiptNumber(gift.receipt) },
  received_on: gift.receivedOn,
  amount: decimal(gift.amount),
  status: gift.status,
});

on("GET", "/contributions/", "contributions.see", (call) => {
  const collection = call.query.text("collection_id");
  // Without a collection_id all contributions pass. filter returns a new array, so reversing it in
  // place doesn't disturb the source.
  const newestFirst = contributionsOf(call)
    .filter((gift) => !collection || gift.collection?.id === collection)
    .reverse();
  const rows = found(call.query, newestFirst, { orders: { received_on: ({ receivedOn }) => receivedOn } });
  return paged(call.query, rows, record);
});

on("GET", "/contributions/export/", "contributions.see", (call) =>
  exportList(call, {
    title: { fr: "Contributions", ar: "المساهمات" },
    rows: contributionsOf(call),
    columns: [
      { fr: "Collecte", ar: "الجمع", of: ({ collection }) => collection?.name },
      { fr: "Lot", ar: "الوحدة", of: ({ unit }) => unit.reference },
      { fr: "Apporté par", ar: "أُحضر من طرف", of: ({ paidBy, unit }) => paidBy || unit.owners[0]?.name },
      { fr: "Reçu le", ar: "يوم التوصل", of: ({ receivedOn }) => receivedOn },
      { fr: "Reçu", ar: "الوصل", of: ({ receipt }) => receipt && receiptNumber(receipt) },
      { fr: "Montant", ar: "المبلغ", of: ({ amount }) => dirhams(amount) },
    ],
  }),
);

on("GET", "/contributions/preview/", "contributions.record", (call) => {
  const { query, world } = call;
  query.ignore("method");
  const collection = collectionIn(call, query.text("collection_id"));
  const unit = visibleUnit(call, query.text("unit_id"));
  const amount = centimesOf(query.text("amount"));
  // No date means today, so the search for similar entries has a day to work with.
  const receivedOn = query.text("received_on") || today(world);
  // What this unit already gave to this collection. Cancelled gifts are left out, so two gifts of
  // 10000 centimes with one cancelled give a count of 1 and a total of 10000.
  const given = contributionsOf(call).filter(
    (gift) => gift.collection === collection && gift.unit === unit && gift.status !== "CANCELLED",
  );
  // The last day received comes from sorting the dates and taking the final one, or null when
  // nothing was given. Similar entries are searched only once there is an amount other than zero,
  // so a half-filled form gets an empty list.
  return {
    unit_given: {
      count: given.length,
      total: decimal(sum(given, (gift) => gift.amount)),
      last_received_on:
        given
          .map((gift) => gift.receivedOn)
          .sort()
          .at(-1) ?? null,
    },
    similar: amount ? lookAlikes(world, { unit, amount, receivedOn, collection }).map(match) : [],
  };
});

on("POST", "/contributions/", "contributions.record", (call) => {
  const collectionId = call.body.text("collection_id");
  // Checked before the lookup, so leaving the collection out is reported on that field as a
  // required value rather than as a collection that can't be found.
  check({ collection_id: !collectionId && REQUIRED });
  const collection = collectionIn(call, collectionId);
  // Closing a collection stops new gifts only; cancelling and cashing below don't look at isOpen.
  if (!collection.isOpen) {
    throw new Refusal(409, "COLLECTION_CLOSED", {
      fr: "Cette collecte est clôturée.",
      ar: "هذا الجمع مغلق.",
    });
  }
  const handover = readHandover(call, collection);
  const alike = lookAlikes(call.world, handover);
  // The first attempt is refused with the matching entries attached, so the caller can compare.
  // Sending the same request with confirm_duplicate set lets it through. Nothing has been stored
  // by then, so the refused attempt leaves no trace.
  if (!call.body.flag("confirm_duplicate") && alike.length) {
    throw new Refusal(
      409,
      "POSSIBLE_DUPLICATE_CONTRIBUTION",
      { fr: "Une contribution comme celle-ci existe déjà.", ar: "توجد مساهمة مثل هذه من قبل." },
      { extra: { matches: alike.map(match) } },
    );
  }
  return record(receive(call.world, handover));
});

on("POST", "/contributions/{contribution_id}/cancel/", "contributions.correct", (call) => {
  cancelMoney(call, contributionIn(call));
});

on("POST", "/contributions/{contribution_id}/mark-cashed/", "contributions.record", (call) => {
  cashMoney(call, contributionIn(call));
});
