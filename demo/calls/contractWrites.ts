/*
 * Handles the writes on contracts: creating, changing, deleting, renewing, ending early, and
 * attaching or removing files. Each handler reads the request, checks that the values go together,
 * and only then touches the stored contract, so a refusal leaves it as it was. Renewals form a
 * chain through next, where an old contract points to the one that follows it. Deleting and
 * renewing both depend on that link.
 */
import type { AmountPeriod } from "@/features/upkeep/data/contracts";
import { type Call, on } from "../server/calls";
import {
  amount,
  choice,
  day,
  type FieldsOf,
  flag,
  oneOf,
  place,
  read,
  readChanges,
  required,
  sentAs,
  storedFile,
  text,
  wholeNumber,
} from "../server/fields";
import { NEW, remember } from "../server/history";
import { itemIn } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { datesOf } from "../world/contractDates";
import { type Contract, contractsOf, newContract, type Terms } from "../world/contracts";
import { addDays } from "../world/days";
import { payeesOf } from "../world/payees";
import { newId, now, today, type World } from "../world/world";
import { contractIn, contractRecord } from "./contracts";

const TOO_EARLY = { fr: "La fin vient après le début.", ar: "النهاية بعد البداية." };
const OUT_OF_TERM = { fr: "Cette date est hors du contrat.", ar: "هذا التاريخ خارج مدة العقد." };
const MOST_FILES = 10;
const TOO_MANY = { fr: `${MOST_FILES} pièces au plus.`, ar: `${MOST_FILES} وثائق على الأكثر.` };

const PERIODS = ["MONTHLY", "QUARTERLY", "YEARLY", "ONE_OFF"] satisfies AmountPeriod[];

/**
 * Keys are the contract's own field names and sentAs maps them to the request's. The same table
 * serves creation, through read, and changes, through readChanges, and its result can be assigned
 * to a contract as it is.
 */
const termsOf = (call: Call) =>
  ({
    payee: sentAs("payee_id", required(oneOf(payeesOf(call.world)))),
    title: required(text(150)),
    reference: text(60),
    building: sentAs("building_id", place(call)),
    startsOn: sentAs("starts_on", required(day)),
    endsOn: sentAs("ends_on", day),
    autoRenews: sentAs("auto_renews", flag),
    termMonths: sentAs("renewal_term_months", wholeNumber(1, 60)),
    noticeDays: sentAs("notice_days", wholeNumber(0, 365)),
    amount: sentAs("expected_amount", amount),
    period: sentAs("amount_period", choice(PERIODS)),
    note: text(2000),
  }) satisfies FieldsOf<Terms>;

/** Refuses terms that don't go together. */
function checkTerms({ startsOn, endsOn, autoRenews, termMonths, amount, period }: Terms): void {
  // An end must fall after the start, so a contract starting and ending on the same day is
  // refused. Without an end, renewing automatically is refused, since there is no term to renew.
  // An amount needs a period, even when the amount is 0, because only null counts as absent.
  check({
    ends_on: endsOn ? endsOn <= startsOn && TOO_EARLY : autoRenews && REQUIRED,
    renewal_term_months: autoRenews && !termMonths && REQUIRED,
    amount_period: amount !== null && !period && REQUIRED,
  });
}

function add(world: World, terms: Terms): Contract {
  const contract = newContract(newId(world, "contract"), terms);
  contractsOf(world).push(contract);
  return contract;
}

on("POST", "/contracts/", "payees.create", (call) => {
  const terms = read(call.body, termsOf(call));
  checkTerms(terms);
  return contractRecord(call, add(call.world, terms));
});

on("PATCH", "/contracts/{contract_id}/", "payees.change", (call) => {
  const { body } = call;
  const contract = contractIn(call);
  const changes = readChanges(body, termsOf(call));
  // Checks the contract as it would become, not just what was sent: a request holding only a new
  // end must still be compared with the stored start.
  checkTerms({ ...contract, ...changes });
  Object.assign(contract, changes);
  // Sending ended_early_on empty undoes an early end and clears its reason with it. A date sent
  // here changes nothing; early ends are set by the end-early route, which also asks for a reason.
  if (body.has("ended_early_on") && !body.text("ended_early_on")) {
    Object.assign(contract, { endedEarlyOn: null, endReason: "" });
  }
});

on("DELETE", "/contracts/{contract_id}/", "payees.delete", (call) => {
  const contract = contractIn(call);
  // A renewed contract can't be removed, since that would break the chain between its neighbours.
  // Only the last of a chain can go.
  if (contract.next) throw alreadyRenewed();
  const all = contractsOf(call.world);
  all.splice(all.indexOf(contract), 1);
  // Clears the link of the contract that this one renewed. Left in place, it would keep the
  // deleted contract in the chain and block a new renewal.
  for (const each of all) if (each.next === contract) each.next = null;
});

const alreadyRenewed = () =>
  new Refusal(409, "CONTRACT_RENEWED", { fr: "Ce contrat est déjà renouvelé.", ar: "سبق تجديد هذا العقد." });

on("POST", "/contracts/{contract_id}/renew/", "payees.create", (call) => {
  const { world } = call;
  const contract = contractIn(call);
  // Each contract has a single next, so a second renewal would overwrite the link to the first.
  if (contract.next) throw alreadyRenewed();
  const sent = read(call.body, {
    ends_on: day,
    expected_amount: amount,
    amount_period: choice(PERIODS),
  });
  const { termEnd } = datesOf(world, contract);
  // The new term starts the day after the old one ends: a term ending 31 December gives 1 January.
  // Without a term end it starts today.
  const startsOn = termEnd ? addDays(termEnd, 1) : today(world);
  // The end may be left out, but if given it must come after the computed start. These checks use
  // the request's names because the values were read under them.
  check({
    ends_on: sent.ends_on !== null && sent.ends_on <= startsOn && TOO_EARLY,
    amount_period: sent.expected_amount !== null && !sent.amount_period && REQUIRED,
  });
  remember(call, { id: NEW });
  // Carries the old terms over, then replaces dates, amount and period. Amount and period come
  // from the request alone, so leaving them out doesn't keep the old price.
  contract.next = add(world, {
    ...contract,
    startsOn,
    endsOn: sent.ends_on,
    // Without an end there is nothing to go on from.
    autoRenews: contract.autoRenews && sent.ends_on !== null,
    amount: sent.expected_amount,
    period: sent.amount_period,
  });
  return contractRecord(call, contract.next);
});

on("POST", "/contracts/{contract_id}/end-early/", "payees.change", (call) => {
  const contract = contractIn(call);
  const { ended_on: endedOn, reason } = read(call.body, {
    ended_on: required(day),
    reason: required(text(500)),
  });
  const { termEnd } = datesOf(call.world, contract);
  // Both bounds are allowed: the first day and the last day of the term are accepted, the day
  // before or after is not. Without a term end only the start limits it.
  check({
    ended_on: (endedOn < contract.startsOn || (termEnd !== null && endedOn > termEnd)) && OUT_OF_TERM,
  });
  Object.assign(contract, { endedEarlyOn: endedOn, endReason: reason });
});

on("POST", "/contracts/{contract_id}/files/", "payees.change", (call) => {
  const contract = contractIn(call);
  const { file_id: file } = read(call.body, { file_id: required(storedFile(call)) });
  // Checked before the push, so with 9 files a tenth is accepted, and with 10 the next is refused.
  check({ file_id: contract.files.length >= MOST_FILES && TOO_MANY });
  contract.files.push({ file, addedAt: now(call.world) });
});

on("DELETE", "/contracts/{contract_id}/files/{file_id}/", "payees.change", (call) => {
  const { files } = contractIn(call);
  // The id belongs to the file, not to the entry that wraps it with its date, so the lookup runs
  // on the bare files. The entry is then found again by reference to get its position.
  const kept = itemIn(
    files.map(({ file }) => file),
    call.path.file_id,
  );
  files.splice(
    files.findIndex(({ file }) => file === kept),
    1,
  );
});
