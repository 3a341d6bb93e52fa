/*
 * Records cash taken to the bank, and lists, exports, shows and cancels those deposits. A deposit
 * groups payments and contributions, and its amount is worked out from those items. Every read and
 * the cancellation start from depositsIn, which drops a deposit if even one item is outside the
 * caller's sight. Creating one checks that each item is still in the till before takeToBank is
 * called.
 */
import type { DepositListItem } from "@/features/money/data/deposits";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { pastDay, read, readReason, required, sentAs, someOf, text } from "../server/fields";
import { cancellable, found, itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { check, Refusal } from "../server/refusal";
import { maySee, visibleMoney } from "../server/sight";
import { thisYear } from "../world/buildings";
import { cancelDeposit, depositAmount, depositsOf, isInTill, takeToBank } from "../world/deposits";
import { decimal, sum } from "../world/money";
import type { Deposit } from "../world/moneyIn";
import { today } from "../world/world";
import { cashItem } from "./till";

/** Whoever works in some buildings only sees the deposits that hold nothing of the others. */
const depositsIn = (call: Call) =>
  depositsOf(call.world).filter(({ items }) => items.every(({ unit }) => maySee(call, unit)));

/**
 * The status comes from cancelReason alone: null means recorded, and any text, even an empty one,
 * means cancelled.
 */
const listItem = (deposit: Deposit): DepositListItem => ({
  id: deposit.id,
  deposited_on: deposit.depositedOn,
  amount: decimal(depositAmount(deposit)),
  item_count: deposit.items.length,
  bank_reference: deposit.bankReference || null,
  status: deposit.cancelReason === null ? "RECORDED" : "CANCELLED",
});

/**
 * Each item is shown as of the day of the deposit, by handing depositedOn to cashItem.
 */
const record = (deposit: Deposit) => ({
  ...listItem(deposit),
  recorded_by: nameOnly(deposit.recordedBy),
  cancellation_reason: deposit.cancelReason,
  note: deposit.note || null,
  items: deposit.items.map((money) => cashItem(money, deposit.depositedOn)),
});

/**
 * Shared by the list and the export so that both come in the same order. toReversed copies before
 * reversing.
 */
const inOrder = (call: Call) =>
  found(call.query, depositsIn(call).toReversed(), {
    orders: { deposited_on: ({ depositedOn }) => depositedOn },
  });

on("GET", "/cash-deposits/", "payments.see", (call) => {
  const year = thisYear(call.world);
  // The yearly summary covers uncancelled deposits of the current year only, matched on the first
  // characters of the date. It is computed apart from the rows, so paging and sorting don't change
  // it.
  const ofYear = depositsIn(call).filter(
    ({ depositedOn, cancelReason }) => cancelReason === null && depositedOn.startsWith(String(year)),
  );
  const summary = { year, year_total: decimal(sum(ofYear, depositAmount)), year_count: ofYear.length };
  return { ...paged(call.query, inOrder(call), listItem), summary };
});

on("GET", "/cash-deposits/export/", "payments.see", (call) =>
  exportList(call, {
    title: { fr: "Dépôts en banque", ar: "الإيداعات في البنك" },
    rows: inOrder(call).map(listItem),
    columns: [
      { fr: "Déposé le", ar: "يوم الإيداع", of: ({ deposited_on }) => deposited_on },
      { fr: "Bordereau", ar: "ورقة الإيداع", of: ({ bank_reference }) => bank_reference },
      { fr: "Encaissements", ar: "المبالغ", of: ({ item_count }) => String(item_count) },
      { fr: "Montant", ar: "المبلغ", of: ({ amount }) => Number(amount) },
      {
        fr: "Statut",
        ar: "الحالة",
        // Only cancelled deposits get a word in this column; recorded ones stay blank.
        of: ({ status }, language) => (status === "CANCELLED" ? { fr: "Annulé", ar: "ملغى" }[language] : ""),
      },
    ],
  }),
);

on("GET", "/cash-deposits/{deposit_id}/", "payments.see", (call) =>
  record(itemIn(depositsIn(call), call.path.deposit_id)),
);

on("POST", "/cash-deposits/", "payments.record", (call) => {
  const { world, body, session } = call;
  const money = visibleMoney(call);
  // The two lists of ids are taken out so that the rest, given, holds just the deposit's own
  // fields. Each list is matched against its own kind of money: a contribution's id isn't among
  // the choices for payment_ids, nor the reverse.
  const {
    payment_ids: payments,
    contribution_ids: contributions,
    ...given
  } = read(body, {
    depositedOn: sentAs("deposited_on", required(pastDay(today(world)))),
    bankReference: sentAs("bank_reference", text(40)),
    note: text(500),
    payment_ids: someOf(money.filter(({ collection }) => !collection)),
    contribution_ids: someOf(money.filter(({ collection }) => collection)),
  });
  // From here on both kinds are treated alike; a deposit may mix them.
  const items = [...payments, ...contributions];
  // At least one item is needed, whichever list it came from. Cash can't reach the bank before it
  // was received: an item received on 5 March rules out a deposit dated 4 March, while the same
  // day is accepted.
  check({
    payment_ids: !items.length && {
      fr: "Choisissez les espèces à déposer.",
      ar: "اختر النقود المراد إيداعها.",
    },
    deposited_on: items.some(({ receivedOn }) => receivedOn > given.depositedOn) && {
      fr: "Ce jour est avant la remise d’une partie de ces espèces.",
      ar: "هذا اليوم قبل تسلّم جزء من هذه النقود.",
    },
  });
  // One item that isn't in the till refuses the whole deposit. Without this the same cash could be
  // counted in two deposits.
  if (!items.every(isInTill)) {
    throw new Refusal(409, "CASH_ALREADY_DEPOSITED", {
      fr: "Une partie de ces espèces est déjà déposée.",
      ar: "جزء من هذه النقود أُودع من قبل.",
    });
  }
  // The name is stored as it is at that moment, taken from the session and not from the request.
  return record(takeToBank(world, { ...given, recordedBy: session.account.name, items }));
});

on("POST", "/cash-deposits/{deposit_id}/cancel/", "payments.correct", (call) => {
  const deposit = cancellable(depositsIn(call), call.path.deposit_id);
  cancelDeposit(deposit, readReason(call));
});
