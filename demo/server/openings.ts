/*
 * Turns what was sent about a unit's beginning into the opening that the unit keeps: a code, a
 * value in centimes and the rows of its history. readOpening picks the case, and readRows builds
 * the rows when a history is told. Nothing is stored here, and faults go to check under the names
 * of the sent fields.
 */
import type { OpeningBody, OpeningCreation } from "@/features/units/data/opening";
import { thisYear } from "../world/buildings";
import { isDay } from "../world/days";
import { centimesOf, sum } from "../world/money";
import { residenceOf } from "../world/residence";
import type { OpeningRow, Unit } from "../world/unit";
import { newId, today } from "../world/world";
import type { Call } from "./calls";
import type { Body } from "./input";
import { check, type FieldTests, forbidden, REQUIRED } from "./refusal";

const AMOUNT = { fr: "Saisissez un montant plus grand que zéro.", ar: "أدخل مبلغًا أكبر من صفر." };
const YEAR = { fr: "Cette année n’est pas possible ici.", ar: "هذه السنة غير ممكنة هنا." };
const DAY = { fr: "Cette date n’est pas possible ici.", ar: "هذا التاريخ غير ممكن هنا." };
const ROWS = { fr: "Ajoutez au moins une ligne.", ar: "أضف سطرًا واحدًا على الأقل." };

const CREATIONS: readonly OpeningCreation[] = ["NEW", "EXISTED", "HISTORY"];

/** How the account of a unit begins, as the form of a unit tells it. */
export function readOpening(call: Call<string, keyof OpeningBody>): Unit["opening"] {
  const { body, session } = call;
  // A missing or unknown code counts as NEW, which returns before the permission is looked at.
  const creation = CREATIONS.find((code) => code === body.text("creation")) ?? "NEW";
  if (creation === "NEW") return { creation, value: null, rows: [] };
  if (!session.account.permissions.includes("charges.record")) throw forbidden();
  if (creation === "EXISTED") {
    const value = centimesOf(body.text("starting_value"));
    check({ starting_value: value === null && REQUIRED });
    return { creation, value, rows: [] };
  }
  const rows = readRows(call, body.items("opening_history"));
  // Payments add and charges take away, so a unit that owes has a negative value: a charge of
  // 120000 and a payment of 50000 give -70000.
  return { creation, rows, value: sum(rows, ({ kind, amount }) => (kind === "PAYMENT" ? amount : -amount)) };
}

function readRows({ world }: Call, sent: readonly Body[]): OpeningRow[] {
  const isRunning = residenceOf(world).chargedUntil !== null;
  // Until the residence starts, its first year is still to be charged.
  const latest = thisYear(world) - (isRunning ? 0 : 1);
  const faults: FieldTests = { opening_history: !sent.length && ROWS };
  // The index is the place in the sent list, since Body.items wraps even entries that are no
  // records. Faults of all rows are gathered before check sees them.
  const rows = sent.map((row, index): OpeningRow => {
    const kind = row.text("kind") === "PAYMENT" ? "PAYMENT" : "CHARGE";
    const [year, date] = [Number(row.text("year")), row.text("date")];
    // Where centimesOf gives null the amount becomes 0, and so gets the same fault as a zero.
    const amount = centimesOf(row.text("amount")) ?? 0;
    const name = `opening_history[${index}]`;
    if (amount <= 0) faults[`${name}.amount`] = AMOUNT;
    if (kind === "CHARGE" && (year < 1990 || year > latest)) faults[`${name}.year`] = YEAR;
    // The order matters: comparing with today means something only for a real day. A payment made
    // today is accepted.
    if (kind === "PAYMENT" && (!isDay(date) || date > today(world))) faults[`${name}.date`] = DAY;
    return {
      id: newId(world, "opening"),
      kind,
      year: kind === "CHARGE" ? year : null,
      date: kind === "PAYMENT" ? date : null,
      amount,
      note: row.text("note"),
    };
  });
  check(faults);
  return rows;
}
