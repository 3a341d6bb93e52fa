/*
 * Serves the payees: lists of them, what each was paid, and adding, changing, switching off and
 * deleting them. The list, the choices and the export share askedPayees, so the same filter and
 * search apply to all three. Adding and changing both go through readPayee, which checks the body
 * and returns a merged payee without storing it; the handler then stores the result. Expenses,
 * refunds, contracts and other records point at the payee object itself and are matched with ===,
 * so a payee has to be changed in place and not replaced.
 */
import type { PayeeBody } from "@/features/expenses/data/payeeDraft";
import type { PaidExpense, Payee as PayeeRecord } from "@/features/expenses/data/payees";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import {
  choice,
  type FieldsOf,
  flag,
  phone,
  read,
  required,
  sentAs,
  text,
  textOrNull,
} from "../server/fields";
import { byName, found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { check, Refusal } from "../server/refusal";
import { folded } from "../server/search";
import { contractsOf } from "../world/contracts";
import { yearOf } from "../world/days";
import { equipmentOf } from "../world/equipment";
import { type Expense, expensesOf } from "../world/expenses";
import { decimal, sum } from "../world/money";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { newPayee, type Payee, payeesOf } from "../world/payees";
import { nameIn } from "../world/words";
import { workersOf } from "../world/workers";
import { newId, type World } from "../world/world";
import { expensesIn } from "./expenses";

/**
 * Looks among all payees, switched-off ones included, so those can still be opened, changed and
 * switched on again.
 */
const payeeIn = ({ world, path }: Call<"{payee_id}">) => itemIn(payeesOf(world), path.payee_id);

function askedPayees({ world, query }: Call): Payee[] {
  return found(query, payeesOf(world), {
    filters: { is_active: ({ isActive }) => isActive },
    orders: byName,
    search: ({ name, contactName, phone }) => [name, contactName, phone],
  });
}

on("GET", "/payees/", "payees.see", (call) =>
  paged(call.query, askedPayees(call), ({ id, name, contactName, phone }) => ({
    id,
    name,
    contact_name: contactName,
    phone,
  })),
);

on("GET", "/payees/choices/", "self", (call) => paged(call.query, askedPayees(call), named));

on("GET", "/payees/export/", "payees.see", (call) =>
  exportList(call, {
    title: { fr: "Fournisseurs", ar: "الموردون" },
    rows: askedPayees(call),
    columns: [
      { fr: "Nom", ar: "الاسم", of: ({ name }) => name },
      { fr: "Contact", ar: "جهة الاتصال", of: ({ contactName }) => contactName },
      { fr: "Téléphone", ar: "الهاتف", of: ({ phone }) => phone },
    ],
  }),
);

/**
 * Takes every expense of the world, cancelled ones too, and not just those in sight of the caller.
 * Deletion relies on this: an expense the caller cannot see still holds the payee.
 */
const paidTo = (world: World, payee: Payee) => expensesOf(world).filter((expense) => expense.payee === payee);

/**
 * Cancelled expenses and those of other years count as 0. With 500 paid and 200 cancelled in 2024,
 * and 300 paid in 2023, the result for 2024 is 500. Refunds from the payee are not taken off.
 */
const spentIn = (expenses: readonly Expense[], year: number) =>
  decimal(
    sum(expenses, ({ status, paidOn, amount }) =>
      status !== "CANCELLED" && yearOf(paidOn) === year ? amount : 0,
    ),
  );

on("GET", "/payees/spending/", "expenses.see", (call) => {
  const { world, query } = call;
  // The ids arrive as one text separated by commas. They only filter the payees, so an unknown id
  // is dropped, a repeated one gives a single entry, and the answer follows the order of the
  // payees, not of the ids.
  const ids = query.text("ids").split(",");
  const year = query.count("year", 0);
  return {
    payees: payeesOf(world)
      .filter(({ id }) => ids.includes(id))
      .map((payee) => ({
        payee_id: payee.id,
        spent: spentIn(
          expensesIn(call).filter((expense) => expense.payee === payee),
          year,
        ),
      })),
  };
});

/** An expense as the record of whoever was paid tells it. */
export const paidExpense = ({ language }: Pick<Call, "language">, expense: Expense): PaidExpense => ({
  id: expense.id,
  category: { name: nameIn(language, expense.category) },
  method: expense.method,
  date: expense.paidOn,
  amount: decimal(expense.amount),
  status: expense.status,
});

on("GET", "/payees/{payee_id}/payments/", "expenses.see", (call) => {
  const payee = payeeIn(call);
  const expenses = expensesIn(call).filter((expense) => expense.payee === payee);
  // Whatever a supplier is paid is an expense.
  call.query.ignore("type");
  // Cancelled expenses are not left out here, so a year that has nothing else still appears, with
  // nothing spent. The Set keeps the order in which the years first turn up.
  const years = [...new Set(expenses.map(({ paidOn }) => yearOf(paidOn)))];
  return {
    ...paged(call.query, expenses.toReversed(), (expense) => ({
      ...paidExpense(call, expense),
      invoice_reference: expense.invoice,
    })),
    summary: { by_year: years.map((year) => ({ year, spent: spentIn(expenses, year) })) },
  };
});

/** The same words in another order are likely the same supplier. */
const wordsOf = ({ name }: Payee) => folded(name).split(/\s+/).sort().join(" ");

/**
 * The duplicates are worked out anew for each answer by comparing sorted words: "Atlas Beton" and
 * "Beton Atlas" match, while "Atlas Beton Nord" matches neither, because every word counts. They
 * are a hint only; readPayee does not refuse such a name.
 */
const record = (world: World, payee: Payee): PayeeRecord => ({
  id: payee.id,
  kind: payee.kind,
  name: payee.name,
  contact_name: payee.contactName,
  phone: payee.phone,
  phone_secondary: payee.secondPhone,
  email: payee.email,
  address: payee.address,
  city: payee.city,
  ice: payee.ice,
  rc: payee.rc,
  tax_id: payee.taxId,
  bank_name: payee.bankName,
  rib: payee.rib,
  note: payee.note,
  is_active: payee.isActive,
  is_employer: payee.isEmployer,
  possible_duplicates: payeesOf(world)
    .filter((other) => other !== payee && wordsOf(other) === wordsOf(payee))
    .map(named),
});

on("GET", "/payees/{payee_id}/", "payees.see", (call) => record(call.world, payeeIn(call)));

/**
 * The keys are the names a Payee uses, and sentAs gives the name in the body where the two differ,
 * so what is read can be spread straight over a payee. The satisfies clause ties the list to the
 * fields of Payee; id, kind and isActive stay out because they are set elsewhere.
 */
const FACTS = {
  name: required(text(150)),
  contactName: sentAs("contact_name", text(150)),
  phone,
  secondPhone: sentAs("phone_secondary", phone),
  email: textOrNull(254),
  address: text(300),
  city: text(80),
  ice: textOrNull(15),
  rc: textOrNull(30),
  taxId: sentAs("tax_id", textOrNull(20)),
  bankName: sentAs("bank_name", text(100)),
  rib: textOrNull(24),
  note: text(2000),
  isEmployer: sentAs("is_employer", flag),
} satisfies FieldsOf<Omit<Payee, "id" | "kind" | "isActive">>;

/** A supplier may be added by the name alone. */
function readPayee({ world, body }: Call<string, keyof PayeeBody>, payee: Payee): Payee {
  const sent = read(body, { ...FACTS, kind: choice(["COMPANY", "PERSON"]) });
  // Comparing ids lets a payee keep its own ICE when it is changed. A null ICE clashes with
  // nothing, so any number of payees may go without one.
  const isTaken = payeesOf(world).some(({ id, ice }) => id !== payee.id && ice !== null && ice === sent.ice);
  check({
    ice: isTaken && { fr: "Un autre fournisseur a cet ICE.", ar: "مورد آخر يحمل رقم ICE هذا." },
    email: sent.email !== null &&
      !/^\S+@\S+\.\S+$/.test(sent.email) && {
        fr: "Cette adresse e-mail n’est pas valable.",
        ar: "هذا البريد الإلكتروني غير صالح.",
      },
  });
  // What was sent wins over the old payee, with two exceptions. A kind that was not given falls
  // back to the old one, and isEmployer can only be turned on: if the payee has true and the body
  // says false, it stays true.
  return {
    ...payee,
    ...sent,
    kind: sent.kind ?? payee.kind,
    isEmployer: payee.isEmployer || sent.isEmployer,
  };
}

on("POST", "/payees/", "payees.create", (call) => {
  // The nameless new payee is only a base for readPayee to fill. It joins the list after the
  // checks, so a refused body adds nothing.
  const payee = readPayee(call, newPayee(newId(call.world, "payee"), ""));
  payeesOf(call.world).push(payee);
  return record(call.world, payee);
});

on("PATCH", "/payees/{payee_id}/", "payees.change", (call) => {
  const payee = payeeIn(call);
  // Copies onto the existing object, so that expenses, workers and contracts pointing at it see
  // the new facts. readPayee has finished its checks by then, so a refusal leaves the payee as it
  // was.
  Object.assign(payee, readPayee(call, payee));
  return record(call.world, payee);
});

on("POST", "/payees/{payee_id}/switch-off/", "payees.change", (call) => {
  const payee = payeeIn(call);
  payee.isActive = false;
});

on("POST", "/payees/{payee_id}/switch-on/", "payees.change", (call) => {
  const payee = payeeIn(call);
  payee.isActive = true;
});

on("DELETE", "/payees/{payee_id}/", "payees.delete", (call) => {
  const { world } = call;
  const payee = payeeIn(call);
  // A payee counts as used as soon as one record points at it, be it as the company of a worker or
  // the performer of a single visit. Cancelled expenses and refunds count as well, since they
  // still show their payee.
  const isUsed =
    paidTo(world, payee).length > 0 ||
    workersOf(world).some(({ company }) => company === payee) ||
    payeeRefundsOf(world).some((refund) => refund.payee === payee) ||
    contractsOf(world).some((contract) => contract.payee === payee) ||
    equipmentOf(world).some(
      ({ maintainer, visits }) => maintainer === payee || visits.some(({ performer }) => performer === payee),
    );
  if (isUsed) {
    throw new Refusal(409, "PAYEE_IN_USE", {
      fr: "Ce fournisseur a déjà servi : désactivez-le.",
      ar: "سبق استعمال هذا المورد: قم بتعطيله.",
    });
  }
  const all = payeesOf(world);
  // Cuts the payee out of the world's own array. indexOf finds it because payeeIn took it from the
  // same list; a result of -1 would make splice remove the last payee instead.
  all.splice(all.indexOf(payee), 1);
});
