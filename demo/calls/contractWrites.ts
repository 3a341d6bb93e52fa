import type { ContractBody } from "@/features/upkeep/data/contractDraft";
import type { AmountPeriod } from "@/features/upkeep/data/contracts";
import { type Call, on } from "../server/calls";
import {
  amount,
  choice,
  day,
  flag,
  oneOf,
  place,
  read,
  required,
  storedFile,
  text,
  wholeNumber,
} from "../server/fields";
import { NEW, remember } from "../server/history";
import { Body } from "../server/input";
import { itemIn } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { datesOf } from "../world/contractDates";
import { type Contract, contractsOf, newContract, type Terms } from "../world/contracts";
import { addDays } from "../world/days";
import { decimalOrNull } from "../world/money";
import { payeesOf } from "../world/payees";
import { newId, now, today, type World } from "../world/world";
import { contractIn, contractRecord } from "./contracts";

const TOO_EARLY = { fr: "La fin vient après le début.", ar: "النهاية بعد البداية." };
const OUT_OF_TERM = { fr: "Cette date est hors du contrat.", ar: "هذا التاريخ خارج مدة العقد." };
const MOST_FILES = 10;
const TOO_MANY = { fr: `${MOST_FILES} pièces au plus.`, ar: `${MOST_FILES} وثائق على الأكثر.` };

const PERIODS = ["MONTHLY", "QUARTERLY", "YEARLY", "ONE_OFF"] satisfies AmountPeriod[];

function readTerms(call: Call, body: Body<keyof ContractBody>): Terms {
  const { world } = call;
  const sent = read(body, {
    payee_id: required(oneOf(payeesOf(world))),
    title: required(text(150)),
    reference: text(60),
    building_id: place(call),
    starts_on: required(day),
    ends_on: day,
    auto_renews: flag,
    renewal_term_months: wholeNumber(1, 60),
    notice_days: wholeNumber(0, 365),
    expected_amount: amount,
    amount_period: choice(PERIODS),
    note: text(2000),
  });
  const { starts_on: startsOn, ends_on: endsOn, auto_renews: autoRenews } = sent;
  check({
    ends_on: endsOn ? endsOn <= startsOn && TOO_EARLY : autoRenews && REQUIRED,
    renewal_term_months: autoRenews && !sent.renewal_term_months && REQUIRED,
    amount_period: sent.expected_amount !== null && !sent.amount_period && REQUIRED,
  });
  return {
    payee: sent.payee_id,
    title: sent.title,
    reference: sent.reference,
    building: sent.building_id,
    startsOn,
    endsOn,
    autoRenews,
    termMonths: sent.renewal_term_months,
    noticeDays: sent.notice_days,
    amount: sent.expected_amount,
    period: sent.amount_period,
    note: sent.note,
  };
}

/** The terms as a form would send them. */
const bodyOf = (contract: Terms): ContractBody => ({
  payee_id: contract.payee.id,
  title: contract.title,
  reference: contract.reference,
  building_id: contract.building?.id ?? null,
  starts_on: contract.startsOn,
  ends_on: contract.endsOn,
  auto_renews: contract.autoRenews,
  renewal_term_months: contract.termMonths,
  notice_days: contract.noticeDays,
  expected_amount: decimalOrNull(contract.amount),
  amount_period: contract.period,
  note: contract.note,
});

function add(world: World, terms: Terms): Contract {
  const contract = newContract(newId(world, "contract"), terms);
  contractsOf(world).push(contract);
  return contract;
}

on("POST", "/contracts/", "payees.create", (call) => {
  const contract = add(call.world, readTerms(call, call.body));
  return contractRecord(call, contract);
});

on("PATCH", "/contracts/{contract_id}/", "payees.change", (call) => {
  const { body } = call;
  const contract = contractIn(call);
  Object.assign(
    contract,
    readTerms(call, new Body<keyof ContractBody>({ ...bodyOf(contract), ...body.raw })),
  );
  if (body.has("ended_early_on") && !body.text("ended_early_on")) {
    Object.assign(contract, { endedEarlyOn: null, endReason: "" });
  }
});

on("DELETE", "/contracts/{contract_id}/", "payees.delete", (call) => {
  const contract = contractIn(call);
  if (contract.next) throw alreadyRenewed();
  const all = contractsOf(call.world);
  all.splice(all.indexOf(contract), 1);
  for (const each of all) if (each.next === contract) each.next = null;
});

const alreadyRenewed = () =>
  new Refusal(409, "CONTRACT_RENEWED", { fr: "Ce contrat est déjà renouvelé.", ar: "سبق تجديد هذا العقد." });

on("POST", "/contracts/{contract_id}/renew/", "payees.create", (call) => {
  const { world } = call;
  const contract = contractIn(call);
  if (contract.next) throw alreadyRenewed();
  const sent = read(call.body, {
    ends_on: day,
    expected_amount: amount,
    amount_period: choice(PERIODS),
  });
  const { termEnd } = datesOf(world, contract);
  const startsOn = termEnd ? addDays(termEnd, 1) : today(world);
  check({
    ends_on: sent.ends_on !== null && sent.ends_on <= startsOn && TOO_EARLY,
    amount_period: sent.expected_amount !== null && !sent.amount_period && REQUIRED,
  });
  remember(call, { id: NEW });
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
  check({
    ended_on: (endedOn < contract.startsOn || (termEnd !== null && endedOn > termEnd)) && OUT_OF_TERM,
  });
  Object.assign(contract, { endedEarlyOn: endedOn, endReason: reason });
});

on("POST", "/contracts/{contract_id}/files/", "payees.change", (call) => {
  const contract = contractIn(call);
  const { file_id: file } = read(call.body, { file_id: required(storedFile(call)) });
  check({ file_id: contract.files.length >= MOST_FILES && TOO_MANY });
  contract.files.push({ file, addedAt: now(call.world) });
});

on("DELETE", "/contracts/{contract_id}/files/{file_id}/", "payees.change", (call) => {
  const { files } = contractIn(call);
  const kept = itemIn(
    files.map(({ file }) => file),
    call.path.file_id,
  );
  files.splice(
    files.findIndex(({ file }) => file === kept),
    1,
  );
});
