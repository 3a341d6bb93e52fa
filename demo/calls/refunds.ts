/*
 * Lists the refunds given to owners, previews and records a new one, stores its paper and cancels
 * it. The list, the paper and the cancelling all start from `refundsIn`, so they share one rule of
 * sight. A refund may not exceed what the unit has paid ahead: the preview reports that as a flag,
 * while recording refuses it. Amounts are compared in centimes and turned into decimal text for
 * the answer.
 */
import type { OwnerRefund as RefundRecord } from "@/features/money/data/refunds";
import { storeFile } from "../papers/files";
import { refundPaper } from "../papers/refunds";
import { type Call, on } from "../server/calls";
import { amount, choice, oneOf, pastDay, read, readReason, required, sentAs, text } from "../server/fields";
import { cancellable, found, itemIn, paged } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { inSight, visibleUnit, visibleUnits } from "../server/sight";
import { cancelOwnerRefund, type OwnerRefund, ownerRefundsOf, refundOwner } from "../world/givenBack";
import { centimesOf, decimal, sum } from "../world/money";
import type { Unit } from "../world/unit";
import { today } from "../world/world";

const refundsIn = (call: Call) => inSight(call, ownerRefundsOf(call.world));

const record = (refund: OwnerRefund): RefundRecord => ({
  id: refund.id,
  unit: { reference: refund.unit.reference },
  paid_to: refund.paidTo,
  refunded_on: refund.refundedOn,
  method: refund.method,
  reference: refund.reference,
  amount: decimal(refund.amount),
  reason: refund.reason,
  status: refund.cancelReason === null ? "RECORDED" : "CANCELLED",
});

/** What the unit has paid ahead of its charges. */
const advanceOf = ({ ledger }: Unit) => Math.max(0, ledger.balance);

on("GET", "/refunds/", "payments.see", (call) => {
  // `toReversed` works on a copy, so the last stored refund comes first here while the array it is
  // given keeps its order.
  const rows = found(call.query, refundsIn(call).toReversed(), {
    search: ({ unit, paidTo, reference }) => [unit.reference, paidTo, reference],
    orders: { refunded_on: ({ refundedOn }) => refundedOn },
  });
  // The summary is taken from the rows before paging and leaves out cancelled refunds. Its total
  // therefore covers the whole search, while the pages still show the cancelled ones.
  const standing = rows.filter(({ cancelReason }) => cancelReason === null);
  const summary = {
    total_amount: decimal(sum(standing, (refund) => refund.amount)),
    refund_count: standing.length,
  };
  return { ...paged(call.query, rows, record), summary };
});

on("GET", "/refunds/preview/", "payments.correct", (call) => {
  const unit = visibleUnit(call, call.query.text("unit_id"));
  // An amount that can't be read counts as 0, so the preview still answers, with the balance
  // unchanged.
  const asked = centimesOf(call.query.text("amount")) ?? 0;
  // The raw balance is shown even when it is negative, whereas the advance stops at 0. With a
  // balance of 50,000 centimes and 60,000 asked, the balance after is -10,000 and
  // `exceeds_advance` is true.
  const before = unit.ledger.balance;
  return {
    advance: decimal(advanceOf(unit)),
    balance_before: decimal(before),
    balance_after: decimal(before - asked),
    exceeds_advance: asked > advanceOf(unit),
  };
});

on("POST", "/refunds/", "payments.correct", (call) => {
  const { world, body } = call;
  const given = read(body, {
    unit: sentAs("unit_id", required(oneOf(visibleUnits(call)))),
    amount: required(amount),
    refundedOn: sentAs("refunded_on", required(pastDay(today(world)))),
    method: required(choice(["TRANSFER", "CHEQUE"])),
    reference: text(40),
    paidTo: sentAs("paid_to", required(text(200))),
    reason: required(text(500)),
  });
  // A cheque needs its reference, but a transfer may go without one. The rule joins two fields, so
  // it can't be part of either field's own reader.
  check({ reference: given.method === "CHEQUE" && !given.reference && REQUIRED });
  // Refunding exactly the advance passes. A unit in debt has an advance of 0, so any positive
  // amount is refused.
  if (given.amount > advanceOf(given.unit)) {
    throw new Refusal(409, "REFUND_EXCEEDS_ADVANCE", {
      fr: "Le lot n’a pas payé autant d’avance.",
      ar: "لم تؤد الوحدة هذا القدر مسبقًا.",
    });
  }
  return record(refundOwner(world, given));
});

on("POST", "/refunds/{refund_id}/paper/", "payments.see", (call) => {
  const refund = itemIn(refundsIn(call), call.path.refund_id);
  const { id } = storeFile(
    call.world,
    refundPaper(call.world, refund, call.body.language("language")),
    call.session.account.staffId,
  );
  return { id };
});

on("POST", "/refunds/{refund_id}/cancel/", "payments.correct", (call) => {
  // The refund is looked up before the reason is read, so a refusal about the refund comes ahead
  // of one about the reason.
  cancelOwnerRefund(cancellable(refundsIn(call), call.path.refund_id), readReason(call));
});
