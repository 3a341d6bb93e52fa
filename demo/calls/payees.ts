import type { PayeeRow } from "@/features/expenses/data/payeePicks";
import { type Call, on } from "../server/calls";
import { read, required, text } from "../server/fields";
import { byName, found, paged } from "../server/lists";
import { categoriesOf } from "../world/categories";
import { newPayee, type Payee, payeesOf } from "../world/payees";
import { newId } from "../world/world";

function askedPayees({ world, query }: Call): Payee[] {
  const active = query.flag("is_active");
  const payees = payeesOf(world).filter(({ isActive }) => active === undefined || isActive === active);
  return found(query, payees, {
    orders: byName,
    search: ({ name, contactName }) => `${name} ${contactName}`,
  });
}

const payeeRow = ({ id, name, contactName, phone }: Payee): PayeeRow => ({
  id,
  name,
  contact_name: contactName,
  phone,
});

on("GET", "/payees/", "payees.see", (call) => paged(call.query, askedPayees(call), payeeRow));

on("GET", "/payees/choices/", "self", (call) =>
  paged(call.query, askedPayees(call), ({ id, name }) => ({ id, name })),
);

on("POST", "/payees/", "payees.create", ({ world, body }) => {
  const { name } = read(body, { name: required(text(150)) });
  const payee = newPayee(newId(world, "payee"), name);
  payeesOf(world).push(payee);
  return payeeRow(payee);
});

on("GET", "/expense-categories/", "self", ({ world, query }) =>
  paged(query, found(query, categoriesOf(world), { orders: byName }), ({ id, name }) => ({ id, name })),
);
