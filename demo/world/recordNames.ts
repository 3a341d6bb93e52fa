/*
 * Turns a record text from the log, a kind and an id with a space between them, into the words
 * that people know it by. The residence, settings, payments and expenses have rules of their own
 * and are tried first. Other kinds are looked up through a table of lists, and what isn't found
 * there ends as the number in its id.
 */
import type { Language } from "@/core/format";
import { assembliesOf } from "./assemblies";
import { buildingsOf, unitTypesOf } from "./buildings";
import { collectionsOf } from "./collections";
import { contractsOf } from "./contracts";
import { documentsOf } from "./documents";
import { equipmentOf } from "./equipment";
import { expensesOf, paidName } from "./expenses";
import { moneyBook } from "./moneyIn";
import { payeesOf } from "./payees";
import { repairsOf } from "./repairs";
import { residenceOf } from "./residence";
import { ABOUT_SETTINGS, isSetting } from "./settings";
import { staffOf } from "./staff";
import { ownersOf, unitsOf } from "./units";
import { workersOf } from "./workers";
import type { World } from "./world";

interface Called {
  id: string;
  name?: string;
  title?: string;
  reference?: string;
}

/**
 * The keys are the kinds as the log writes them. A kind that is missing here gives no list, so its
 * records show only their number.
 */
const BOOKS: Record<string, (world: World) => readonly Called[]> = {
  assemblies: assembliesOf,
  buildings: buildingsOf,
  collections: collectionsOf,
  contracts: contractsOf,
  documents: documentsOf,
  equipment: equipmentOf,
  owners: ownersOf,
  payees: payeesOf,
  repairs: repairsOf,
  team: staffOf,
  "unit-types": unitTypesOf,
  units: unitsOf,
  workers: workersOf,
};

/** How people call what the log names "units unit-3"; its number for what has no name. */
export function nameOfRecord(world: World, record: string, language: Language): string {
  const [kind = "", id = ""] = record.split(" ");
  if (kind === "residence") {
    const { name, name_ar } = residenceOf(world).details;
    return (language === "ar" && name_ar) || name;
  }
  // The check on the key comes first because a key without an entry would have no label to read.
  if (kind === "settings" && isSetting(id)) return ABOUT_SETTINGS[id].label[language];
  const payment = kind === "payments" && moneyBook(world).byId.get(id);
  if (payment) return payment.unit.reference;
  const expense = kind === "expenses" && expensesOf(world).find((each) => each.id === id);
  if (expense) return paidName(expense) || expense.category.name;
  const item = BOOKS[kind]?.(world).find((each) => each.id === id);
  // Cuts all before the first digit: "unit-3" becomes "n° 3". An id without digits leaves an empty
  // text, which is then the result.
  const number = id.replace(/^\D+/, "");
  // There is only one of some, such as the subscription.
  return item?.name ?? item?.title ?? item?.reference ?? (number && `n° ${number}`);
}
