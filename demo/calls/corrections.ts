/*
 * Previews and records corrections to a unit's account. Both handlers run the same amount and line
 * checks; the preview then only adds up the new balance, while the post handler writes a
 * CORRECTION line to the unit's ledger. The signed amount is added to the balance, so a positive
 * one lowers what the unit owes.
 */
import type { Call } from "../server/calls";
import { on } from "../server/calls";
import { read, required, text } from "../server/fields";
import { itemIn } from "../server/lists";
import { check } from "../server/refusal";
import { visibleUnit } from "../server/sight";
import { post } from "../world/ledger";
import { centimesOf, decimal } from "../world/money";
import { newId, today } from "../world/world";

const WRONG = { fr: "Ce montant n’est pas valable.", ar: "هذا المبلغ غير صالح." };

/** What the account would move by: above zero when the unit owes less. */
function moves(text: string): number {
  // An unreadable amount and a zero are refused alike, since a correction must move the balance.
  // After the check the fallback to 0 only satisfies the type.
  const amount = centimesOf(text);
  check({ amount: !amount && WRONG });
  return amount ?? 0;
}

/** Payments are cancelled, not corrected. */
function correctedLine(call: Call<"{unit_id}">, id: string): void {
  // Returns nothing: it only makes sure that the line named belongs to this unit's ledger and is
  // of a kind that can be corrected. An empty id passes, as a correction needn't point to a line.
  const { lines } = visibleUnit(call, call.path.unit_id).ledger;
  if (id) {
    itemIn(
      lines.filter(({ kind }) => ["STARTING_VALUE", "YEAR", "FEE"].includes(kind)),
      id,
    );
  }
}

on("GET", "/units/{unit_id}/account/corrections/preview/", "charges.correct", (call) => {
  const { balance } = visibleUnit(call, call.path.unit_id).ledger;
  correctedLine(call, call.query.text("corrects_line_id"));
  // Nothing is written. A balance of -50000 centimes with a correction of 20000 shows -30000
  // after.
  return {
    balance_before: decimal(balance),
    balance_after: decimal(balance + moves(call.query.text("amount"))),
  };
});

on("POST", "/units/{unit_id}/account/corrections/", "charges.correct", (call) => {
  const { world, path, body } = call;
  const unit = visibleUnit(call, path.unit_id);
  const { reason } = read(body, { reason: required(text(500)) });
  const amount = moves(body.text("amount"));
  correctedLine(call, body.text("corrects_line_id"));
  // The correction has no other record behind it, so its own id serves as the source of its ledger
  // line. It is made after all checks, just before posting.
  const id = newId(world, "correction");
  post(unit.ledger, {
    id,
    kind: "CORRECTION",
    year: null,
    date: today(world),
    amount,
    reason,
    source: id,
  });
});
