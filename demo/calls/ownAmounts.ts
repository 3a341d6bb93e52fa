/*
 * Shows and changes the yearly amounts set for a single unit in place of the amount of its type.
 * Decisions are gathered in unit.ownAmounts, each with the year it starts from; dueFor and
 * ownAmountFor work out from the unit what holds in a given year. Both POST handlers call
 * refuseStarted before they change anything.
 */
import { on } from "../server/calls";
import { read, text } from "../server/fields";
import { remember } from "../server/history";
import { itemIn } from "../server/lists";
import { check, REQUIRED } from "../server/refusal";
import { visibleUnit } from "../server/sight";
import { decide, thisYear } from "../world/buildings";
import { decimalOrNull } from "../world/money";
import { dueFor, ownAmountFor, type Unit } from "../world/unit";
import { DECISION, refuseStarted, yearlyAmount } from "./unitTypeWrites";

/**
 * The amount is the one due, wherever it comes from. The source is TYPE exactly when the unit has
 * no amount of its own for that year.
 */
const yearOf = (unit: Unit, year: number) => ({
  amount: decimalOrNull(dueFor(unit, year)),
  source: ownAmountFor(unit, year) === null ? "TYPE" : "OWN",
});

on("GET", "/units/{unit_id}/amounts/", "units.see", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const year = thisYear(call.world);
  // The changes are listed from the last entry to the first. Reversing is done on the mapped copy,
  // so unit.ownAmounts keeps its order.
  return {
    this_year: yearOf(unit, year),
    next_year: yearOf(unit, year + 1),
    changes: unit.ownAmounts
      .map(({ id, fromYear, amount, note, withdrawn, madeOn }) => ({
        id,
        from_year: fromYear,
        amount: decimalOrNull(amount),
        status: withdrawn ? "WITHDRAWN" : "ACTIVE",
        withdrawn_at: withdrawn ? `${madeOn}T10:00:00.000Z` : null,
        note,
      }))
      .reverse(),
  };
});

on("POST", "/units/{unit_id}/amounts/", "amounts.change", (call) => {
  const { world, path, body } = call;
  const unit = visibleUnit(call, path.unit_id);
  // A null amount alone doesn't tell an explicit null from a field left out, which is why the raw
  // value is looked at too: the first is accepted, the second refused as required.
  const { amount, from_year, note } = read(body, { ...DECISION, amount: yearlyAmount });
  // Nothing at all says that the unit goes back to the amount of its type.
  check({ amount: body.raw("amount") !== null && amount === null && REQUIRED });
  refuseStarted(world, from_year);
  remember(call, {
    label: { fr: `Montant du lot dès ${from_year}`, ar: `مبلغ الوحدة ابتداء من ${from_year}` },
  });
  decide(world, unit.ownAmounts, { fromYear: from_year, amount, note });
});

on("POST", "/units/{unit_id}/amounts/{change_id}/withdraw/", "amounts.change", (call) => {
  const { world, path, body } = call;
  const unit = visibleUnit(call, path.unit_id);
  const change = itemIn(unit.ownAmounts, path.change_id);
  refuseStarted(world, change.fromYear);
  read(body, { reason: text(300) });
  // The entry is marked and not removed, so it still appears among the changes as WITHDRAWN.
  change.withdrawn = true;
});
