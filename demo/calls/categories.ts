/*
 * Lists, adds, renames, switches on or off and deletes expense categories, in a list kept on the
 * world that the handlers change in place. Creating and renaming both pass through readNames,
 * which reads and checks the names before anything is written. Expenses and payee refunds hold a
 * reference to their category object, and that reference decides both the count shown and whether
 * a category can be deleted.
 */
import type { ExpenseCategory } from "@/features/expenses/data/categories";
import type { NamesBody } from "@/features/expenses/data/names";
import { type Call, on } from "../server/calls";
import { read, required, text } from "../server/fields";
import { byName, found, itemIn, paged } from "../server/lists";
import { check, Refusal } from "../server/refusal";
import { folded } from "../server/search";
import { inSight } from "../server/sight";
import { type Category, categoriesOf } from "../world/categories";
import { expensesOf } from "../world/expenses";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { nameIn } from "../world/words";
import { newId } from "../world/world";

const categoryIn = ({ world, path }: Call<"{category_id}">) => itemIn(categoriesOf(world), path.category_id);

/**
 * Compares by reference, not by id, so it fits anything that holds a category: expenses and payee
 * refunds alike.
 */
const isOf = (wanted: Category) => (record: { category: Category }) => record.category === wanted;

/**
 * expense_count covers only the expenses this caller may see, and leaves payee refunds out. It can
 * therefore be 0 for a category that the delete handler still refuses to remove.
 */
const record = (call: Call, category: Category): ExpenseCategory => ({
  id: category.id,
  name: nameIn(call.language, category),
  name_fr: category.name,
  name_ar: category.nameAr,
  is_active: category.isActive,
  expense_count: inSight(call, expensesOf(call.world)).filter(isOf(category)).length,
  from_starting_list: category.isGiven,
});

on("GET", "/expense-categories/", "self", (call) => {
  // Both filter names read the same flag, so a request can ask for one state or for several.
  const categories = found(call.query, categoriesOf(call.world), {
    filters: { is_active: ({ isActive }) => isActive, is_active__in: ({ isActive }) => isActive },
    orders: byName,
  });
  return paged(call.query, categories, (category) => record(call, category));
});

/** The names in both languages of whatever the residence names itself. */
export function readNames(
  { body }: Call<string, keyof NamesBody>,
  most: number,
  others: readonly { name: string }[],
) {
  const { name_fr: name, name_ar: nameAr } = read(body, {
    name_fr: required(text(most)),
    name_ar: text(most),
  });
  // Names are folded before they are compared, so two spellings that fold alike count as the same
  // name. Only the French name has to be unique; the Arabic one is optional and isn't compared.
  check({
    name_fr: others.some((other) => folded(other.name) === folded(name)) && {
      fr: "Ce nom est déjà pris.",
      ar: "هذا الاسم مستعمل.",
    },
  });
  return { name, nameAr };
}

on("POST", "/expense-categories/", "expenses.record", (call) => {
  const all = categoriesOf(call.world);
  // Names are read before the push: a refusal leaves the list untouched, and the new category
  // isn't compared with itself.
  const names = readNames(call, 100, all);
  const category = { id: newId(call.world, "category"), ...names, isActive: true, isGiven: false };
  all.push(category);
  return record(call, category);
});

on("PATCH", "/expense-categories/{category_id}/", "expenses.record", (call) => {
  const category = categoryIn(call);
  // The category being renamed is left out, otherwise sending its own French name again would be
  // refused as taken.
  const others = categoriesOf(call.world).filter((other) => other !== category);
  // The object is changed, not replaced, so records that point to it show the new name and still
  // match in isOf.
  return record(call, Object.assign(category, readNames(call, 100, others)));
});

on("POST", "/expense-categories/{category_id}/switch-off/", "expenses.record", (call) => {
  categoryIn(call).isActive = false;
});

on("POST", "/expense-categories/{category_id}/switch-on/", "expenses.record", (call) => {
  categoryIn(call).isActive = true;
});

on("DELETE", "/expense-categories/{category_id}/", "expenses.record", (call) => {
  const { world } = call;
  const category = categoryIn(call);
  // Looks at the whole world, not just at what the caller sees, and at refunds as well: removing a
  // category in use would leave those records pointing at one that is no longer listed.
  if ([...expensesOf(world), ...payeeRefundsOf(world)].some(isOf(category))) {
    throw new Refusal(409, "CATEGORY_IN_USE", {
      fr: "Cette catégorie a déjà servi : désactivez-la.",
      ar: "سبق استعمال هذا الصنف: قم بتعطيله.",
    });
  }
  const all = categoriesOf(world);
  all.splice(all.indexOf(category), 1);
});
