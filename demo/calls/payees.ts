import type { PagedList } from "@/core/api";
import type { PayeeRow, WorkerRow } from "@/features/expenses/data/payeePicks";
import type { PickedCategory } from "@/shell/kits/picks";
import { type Call, on } from "../server/calls";
import { found, paged, sortKey } from "../server/lists";
import { REQUIRED, tooLong, wrongFields } from "../server/refusal";
import { categoriesOf, type Payee, payeesOf } from "../world/expenses";
import { workersOf } from "../world/workers";
import { newId } from "../world/world";

const MOST_LETTERS = 150;

const byName = { orders: { name: ({ name }: { name: string }) => sortKey(name) } };

function askedPayees({ world, query }: Call): Payee[] {
  const active = query.flag("is_active");
  const payees = payeesOf(world).filter(({ isActive }) => active === undefined || isActive === active);
  return found(query, payees, { ...byName, search: ({ name, contactName }) => `${name} ${contactName}` });
}

const payeeRow = ({ id, name, contactName, phone }: Payee): PayeeRow => ({
  id,
  name,
  contact_name: contactName,
  phone,
});

on("GET", "/payees/", "payees.see", (call) => paged(call.query, askedPayees(call), payeeRow));

on("GET", "/payees/choices/", "self", (call) =>
  paged(call.query, askedPayees(call), ({ id, name }): PayeeRow => ({ id, name })),
);

on("POST", "/payees/", "payees.create", ({ world, body }): PayeeRow => {
  const name = body.text("name");
  if (!name || name.length > MOST_LETTERS)
    throw wrongFields({ name: name ? tooLong(MOST_LETTERS) : REQUIRED });
  const payee: Payee = {
    id: newId(world, "payee"),
    name,
    trade: "",
    contactName: "",
    phone: null,
    isActive: true,
  };
  payeesOf(world).push(payee);
  return payeeRow(payee);
});

on("GET", "/workers/", "payees.see", ({ world, query }) => {
  const current = query.flag("current");
  const workers = workersOf(world).filter(({ endedOn }) => current === undefined || !endedOn === current);
  const rows = found(query, workers, { ...byName, search: ({ name, job }) => `${name} ${job}` });
  return paged(query, rows, ({ id, name, job }): WorkerRow => ({ id, name, job: { name: job } }));
});

on(
  "GET",
  "/expense-categories/",
  "self",
  ({ world, query }): PagedList<PickedCategory> =>
    paged(query, found(query, categoriesOf(world), byName), ({ id, name }) => ({ id, name })),
);
