/*
 * Starts four reports: unit balances, unpaid units, owner contacts and the statement of one unit.
 * Each request reads its filters, picks from what the caller may see, and hands startReport a
 * function that builds the title, heading and rows through say, which puts the words in a
 * language. The first two share standings, which gives each unit its balance on the day asked for.
 * A negative balance is a debt throughout, and is turned positive where it is printed as owed.
 */
import { broughtForward, statement } from "../papers/accounts";
import { type Call, on } from "../server/calls";
import { choice, day, flag, oneOf, pastDay, read } from "../server/fields";
import { unitsOfOwner } from "../server/owners";
import { NOT_BEGUN } from "../server/period";
import { check } from "../server/refusal";
import { startReport } from "../server/reports";
import { visibleBuildings, visibleUnit, visibleUnits } from "../server/sight";
import { unitTypesOf } from "../world/buildings";
import { balanceOn, inOrder, unpaidSince } from "../world/ledger";
import { centimesOf, dirhams, sum } from "../world/money";
import type { Unit } from "../world/unit";
import { COMMA } from "../world/words";
import { today } from "../world/world";

const UNIT = { fr: "Lot", ar: "الوحدة" };
const OWNER = { fr: "Propriétaire", ar: "المالك" };
const BALANCE = { fr: "Solde", ar: "الرصيد" };
const BEFORE = { fr: "Avant Nelvo", ar: "قبل نلفو" };
const DEBT = { fr: "Doit", ar: "عليه" };

const unitRow = (unit: Unit) => [unit.reference, unit.owners[0]?.name ?? ""];

type Standing = { unit: Unit; balance: number };

/**
 * Numeric comparing puts A2 before A10, which plain text order would not.
 */
const byName = new Intl.Collator("fr", { numeric: true });

/**
 * The lowest balance comes first under "-owed", so the largest debt leads: -900, then -200, then
 * 50. The keys are also the words that a caller may send as ordering.
 */
const ORDERS: Record<string, (one: Standing, other: Standing) => number> = {
  reference: (one, other) => byName.compare(one.unit.reference, other.unit.reference),
  "-owed": (one, other) => one.balance - other.balance,
  building: (one, other) => one.unit.place - other.unit.place,
};

/** Units with what stood in their account at the end of the day that is asked for. */
function standings(
  call: Call<string, "as_of" | "building_id" | "ordering">,
  orders: readonly (keyof typeof ORDERS)[],
) {
  const { world, body } = call;
  const asked = read(body, {
    as_of: pastDay(today(world)),
    building_id: oneOf(visibleBuildings(call)),
    ordering: choice(orders),
  });
  // Without a day the balances are those of today, and the day is returned so that the report
  // names the one really used.
  const asOf = asked.as_of ?? today(world);
  // Switched-off units are kept at this point; a report that does not want them must leave them
  // out itself.
  const rows = visibleUnits(call)
    .filter(({ building }) => !asked.building_id || building === asked.building_id)
    .map((unit) => ({ unit, balance: balanceOn(unit.ledger, asOf) }))
    .sort(ORDERS[asked.ordering ?? "reference"]);
  return { asOf, rows };
}

on("POST", "/reports/unit-balances/", "charges.see", (call) => {
  const { asOf, rows } = standings(call, ["reference", "-owed", "building"]);
  // The same body is read a second time, for the fields that only this report has.
  const asked = read(call.body, {
    unit_type_id: oneOf(unitTypesOf(call.world)),
    balance: choice(["ALL", "OWING", "ADVANCE", "ZERO"]),
    include_switched_off: flag,
  });
  // ALL and no choice at all both reach the last line, which then lets every balance through.
  const isWanted = (balance: number) => {
    if (asked.balance === "OWING") return balance < 0;
    if (asked.balance === "ADVANCE") return balance > 0;
    return asked.balance !== "ZERO" || balance === 0;
  };
  // A switched-off unit needs two things to appear: a balance other than 0, and the flag that asks
  // for such units.
  const shown = rows.filter(
    ({ unit, balance }) =>
      (!asked.unit_type_id || unit.type === asked.unit_type_id) &&
      (unit.isActive || (balance !== 0 && asked.include_switched_off)) &&
      isWanted(balance),
  );
  // The foot keeps debts and advances apart and does not net them: balances of -300 and 100 give
  // 300 owed and 100 in advance. Both are summed over the rows shown.
  return startReport(call, "UNIT_BALANCES", { asOf }, (say) => ({
    title: say({ fr: "Soldes des lots", ar: "أرصدة الوحدات" }),
    head: [UNIT, OWNER, BALANCE].map(say),
    rows: shown.map(({ unit, balance }) => [...unitRow(unit), dirhams(balance)]),
    foot: [
      [say({ fr: "Doivent", ar: "ما على الوحدات" }), dirhams(sum(shown, (row) => Math.max(0, -row.balance)))],
      [say({ fr: "D’avance", ar: "ما أُدي مسبقًا" }), dirhams(sum(shown, (row) => Math.max(0, row.balance)))],
    ],
  }));
});

on("POST", "/reports/unpaid-units/", "charges.see", (call) => {
  // When no amount can be read the threshold is 0. Units with nothing owing still stay out,
  // because the balance must also be below 0.
  const least = centimesOf(call.body.text("minimum_owed")) ?? 0;
  const { asOf, rows } = standings(call, ["reference", "-owed"]);
  const owing = rows.filter(({ balance }) => balance < 0 && -balance >= least);
  return startReport(call, "UNPAID_UNITS", { asOf }, (say) => ({
    title: say({ fr: "Lots qui n’ont pas payé", ar: "الوحدات التي لم تؤد" }),
    head: [UNIT, OWNER, DEBT, { fr: "Depuis", ar: "منذ" }].map(say),
    rows: owing.map(({ unit, balance }) => {
      // Lines and balance must belong to the same day. With later lines left in, a payment made
      // after that day could change since when the unit counts as unpaid.
      const lines = inOrder(unit.ledger).filter(({ date }) => date <= asOf);
      const since = unpaidSince({ lines, balance });
      return [...unitRow(unit), dirhams(-balance), since === "BEFORE" ? say(BEFORE) : String(since ?? "")];
    }),
    foot: [[say({ fr: "Total", ar: "المجموع" }), dirhams(sum(owing, ({ balance }) => -balance))]],
  }));
});

on("POST", "/reports/owner-contacts/", "owners.see", (call) => {
  const asked = read(call.body, {
    building_id: oneOf(visibleBuildings(call)),
    kind: choice(["PERSON", "COMPANY"]),
    main_contacts_only: flag,
    lives_abroad: flag,
  });
  const units = visibleUnits(call).filter(
    ({ building }) => !asked.building_id || building === asked.building_id,
  );
  // The set lists an owner of several units once. For main contacts only the first owner of each
  // unit is taken.
  const owners = new Set(
    units.flatMap((unit) => (asked.main_contacts_only ? unit.owners.slice(0, 1) : unit.owners)),
  );
  // lives_abroad filters only when it was sent, since leaving it out and sending false mean
  // different things. An owner for whom it is not known counts as not living abroad.
  const shown = [...owners].filter(
    (owner) =>
      (!asked.kind || owner.kind === asked.kind) &&
      (!call.body.has("lives_abroad") || (owner.livesAbroad === true) === asked.lives_abroad),
  );
  return startReport(call, "OWNER_CONTACTS", {}, (say) => ({
    title: say({ fr: "Propriétaires et téléphones", ar: "الملاك وهواتفهم" }),
    head: [OWNER, { fr: "Téléphone", ar: "الهاتف" }, { fr: "Lots", ar: "الوحدات" }].map(say),
    rows: shown.map((owner) => [
      owner.name,
      owner.phone ?? "",
      unitsOfOwner(call, owner)
        .map(({ reference }) => reference)
        .join(say(COMMA)),
    ]),
  }));
});

on("POST", "/reports/unit-statements/", "charges.see", (call) => {
  const { world, body } = call;
  const unit = visibleUnit(call, body.text("unit_id"));
  const asked = read(body, { from: day, to: day });
  const [from, to] = [asked.from ?? "", asked.to ?? ""];
  // A start after today is reported ahead of a start after the end. Start and end may be the same
  // day, which gives a period of one day.
  check({
    from:
      from > today(world)
        ? NOT_BEGUN
        : from && to && from > to && { fr: "Le début est après la fin.", ar: "البداية بعد النهاية." },
  });
  // Both ends belong to the period. ISO dates compare as text in order of time.
  const lines = inOrder(unit.ledger).filter(({ date }) => date >= from && (!to || date <= to));
  // What was brought forward goes ahead of the lines as a row of its own, when there is any.
  const brought = broughtForward(unit, from);
  return startReport(
    call,
    "UNIT_STATEMENT",
    {
      unit: unit.reference,
      period: { from: from || undefined, to: to || undefined },
      // The paper is built by statement from the unit and the same two ends, not from the rows
      // below.
      paper: (language) => statement(world, unit, { language, from, to }),
    },
    (say) => ({
      title: say({ fr: `Relevé du lot ${unit.reference}`, ar: `كشف حساب الوحدة ${unit.reference}` }),
      head: [
        { fr: "Date", ar: "التاريخ" },
        { fr: "Montant", ar: "المبلغ" },
      ].map(say),
      rows: [...(brought ? [brought] : []), ...lines].map(({ date, amount }) => [date, dirhams(amount)]),
    }),
  );
});
