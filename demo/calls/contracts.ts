/*
 * Serves the reading side of contracts: the list with its summary, the export and the single
 * record. Dates and status aren't read from the contract but derived by datesOf on each request.
 * The list and the export share one path: askedContracts narrows and sorts, then inView applies
 * the status filter. contractIn and contractRecord are also what the write handlers use to find a
 * contract and to answer.
 */
import type { Contract as ContractRecord } from "@/features/upkeep/data/contracts";
import { fileRecord } from "../papers/files";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { inSight } from "../server/sight";
import { datesOf } from "../world/contractDates";
import { type Contract, contractsOf } from "../world/contracts";
import { type Centimes, decimal, decimalOrNull, dirhams, sum } from "../world/money";
import { today } from "../world/world";

const contractsIn = (call: Call): Contract[] => inSight(call, contractsOf(call.world));

export const contractIn = (call: Call<"{contract_id}">) => itemIn(contractsIn(call), call.path.contract_id);

const listed = (call: Call, contract: Contract) => {
  const { termEnd, lastDay, status } = datesOf(call.world, contract);
  return {
    id: contract.id,
    title: contract.title,
    payee: named(contract.payee),
    status,
    ended_early_on: contract.endedEarlyOn,
    last_day_to_act: lastDay,
    current_term_end: termEnd,
  };
};

/**
 * How many times a year each period is paid. ONE_OFF is 0, so a single payment never counts
 * towards a yearly cost.
 */
const A_YEAR = { MONTHLY: 12, QUARTERLY: 4, YEARLY: 1, ONE_OFF: 0 };

/**
 * A quarterly 150000 centimes gives 600000 a year. A missing amount or period gives 0, which
 * contractRecord shows as null rather than as a zero cost.
 */
const yearlyCost = ({ amount, period }: Contract): Centimes =>
  amount && period ? amount * A_YEAR[period] : 0;

/** The contracts that renewed one another, the first one first. */
function chainOf(call: Call, contract: Contract): Contract[] {
  // Links only point forward, so finding the start means searching for the contract whose next is
  // this one, and repeating from there. From the first, the loop follows next to the end. For A,
  // B, C, asking about B goes back to A and returns all three. Both walks end only because the
  // links never form a loop.
  const before = contractsOf(call.world).find(({ next }) => next === contract);
  if (before) return chainOf(call, before);
  const chain = [contract];
  for (let next = contract.next; next; next = next.next) chain.push(next);
  return chain;
}

/**
 * Extends the list row with the terms, the files and the whole renewal chain. The chain is built
 * from all contracts and narrowed to the caller's sight afterwards, so a hidden link in the middle
 * doesn't cut off those beyond it.
 */
export const contractRecord = (call: Call, contract: Contract): ContractRecord => ({
  ...listed(call, contract),
  reference: contract.reference,
  starts_on: contract.startsOn,
  ends_on: contract.endsOn,
  auto_renews: contract.autoRenews,
  renewal_term_months: contract.termMonths,
  notice_days: contract.noticeDays,
  warning_from: datesOf(call.world, contract).warningFrom,
  end_reason: contract.endReason,
  next_contract_id: contract.next?.id ?? null,
  chain: inSight(call, chainOf(call, contract)).map(({ id, title, startsOn, endsOn, endedEarlyOn }) => ({
    id,
    title,
    starts_on: startsOn,
    ends_on: endsOn,
    ended_early_on: endedEarlyOn,
  })),
  expected_amount: decimalOrNull(contract.amount),
  amount_period: contract.period,
  yearly_cost: yearlyCost(contract) ? decimal(yearlyCost(contract)) : null,
  building: contract.building && named(contract.building),
  note: contract.note,
  files: contract.files.map(({ file, addedAt }) => ({ ...fileRecord(file), added_at: addedAt })),
});

/** Those that the filters leave, whatever the view: what needs somebody soonest comes first. */
function askedContracts(call: Call) {
  const { query, world } = call;
  // Each contract is paired with its computed dates here, so that sorting, counting and the status
  // filter all work from the same values.
  const rows = found(query, contractsIn(call), {
    filters: {
      auto_renews: ({ autoRenews }) => autoRenews,
      building_id: ({ building }) => building?.id,
      payee_id: ({ payee }) => payee.id,
    },
    search: ({ title, payee, reference }) => [title, payee.name, reference],
  }).map((contract) => ({ contract, ...datesOf(world, contract) }));
  // Builds a text key: the rank of the status, then the last day to act. "0 2025-03-01" comes
  // before "0 9999", which comes before "1 2025-01-01". A contract with no last day therefore goes
  // to the end of its status.
  const urgency = ({ status, lastDay }: (typeof rows)[number]) =>
    `${["ENDING_SOON", "ACTIVE", "UPCOMING", "ENDED"].indexOf(status)} ${lastDay ?? "9999"}`;
  return rows.sort((one, other) => (urgency(one) < urgency(other) ? -1 : 1));
}

/**
 * Kept apart from the other filters so that the list handler can count every status before one of
 * them is picked.
 */
const inView = ({ query }: Call, rows: ReturnType<typeof askedContracts>) =>
  found(query, rows, { filters: { status: ({ status }) => status } });

on("GET", "/contracts/", "payees.see", (call) => {
  const rows = askedContracts(call);
  // Counts run on the rows before the status filter, so choosing one status doesn't bring the
  // other counts to zero. They do follow the remaining filters and the search.
  const count = (wanted: string) => rows.filter(({ status }) => status === wanted).length;
  const running = rows.filter(({ status }) => status === "ACTIVE" || status === "ENDING_SOON");
  // Keeps last days that are today or later; missing and past ones drop out. Sorted as text below,
  // the first is the nearest, or null if none is left.
  const lastDays = running.flatMap(({ lastDay }) =>
    lastDay && lastDay >= today(call.world) ? [lastDay] : [],
  );
  return {
    ...paged(call.query, inView(call, rows), ({ contract }) => listed(call, contract)),
    summary: {
      active: count("ACTIVE"),
      ending_soon: count("ENDING_SOON"),
      upcoming: count("UPCOMING"),
      ended: count("ENDED"),
      yearly_cost: decimal(sum(running, ({ contract }) => yearlyCost(contract))),
      next_last_day_to_act: lastDays.sort()[0] ?? null,
    },
  };
});

on("GET", "/contracts/export/", "payees.see", (call) => {
  // The export keeps the list's filters and order but isn't paged. Its end column prefers the day
  // a contract was ended early to the end of its term.
  const rows = inView(call, askedContracts(call));
  return exportList(call, {
    title: { fr: "Contrats", ar: "العقود" },
    rows,
    columns: [
      { fr: "Contrat", ar: "العقد", of: ({ contract }) => contract.title },
      { fr: "Fournisseur", ar: "المورد", of: ({ contract }) => contract.payee.name },
      { fr: "Début", ar: "البداية", of: ({ contract }) => contract.startsOn },
      { fr: "Fin", ar: "النهاية", of: ({ contract, termEnd }) => contract.endedEarlyOn ?? termEnd },
      { fr: "Coût annuel", ar: "الكلفة السنوية", of: ({ contract }) => dirhams(yearlyCost(contract)) },
    ],
  });
});

on("GET", "/contracts/{contract_id}/", "payees.see", (call) => contractRecord(call, contractIn(call)));
