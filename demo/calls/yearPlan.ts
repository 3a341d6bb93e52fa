/*
 * Reads and replaces the spending plan attached to an assembly, a map from category to centimes
 * for one year. Once the assembly has been held, the plan is shown as locked and a new one is
 * refused. Callers with the right to the whole books also see what each planned category cost the
 * year before.
 */
import { isGranted, WHOLE_BOOKS } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { on } from "../server/calls";
import { oneOf, read, required, text, wholeNumber } from "../server/fields";
import { check, Refusal } from "../server/refusal";
import { isHeld } from "../world/assemblies";
import { type Category, categoriesOf } from "../world/categories";
import { spendingByCategory } from "../world/categorySpending";
import { type Centimes, centimesOf, decimal, sum } from "../world/money";
import { yearOfPot } from "../world/pot";
import { nameIn } from "../world/words";
import type { World } from "../world/world";
import { assemblyOf } from "./assemblyReads";

/** The same as the budget of that year. */
function spentIn(world: World, year: number): Map<Category, Centimes> {
  const { from, asOf } = yearOfPot(world, year);
  return new Map(spendingByCategory(world, from, asOf).map(({ category, net }) => [category, net]));
}

on("GET", "/assemblies/{assembly_id}/year-plan/", "assemblies.see", (call) => {
  const { world, session, language } = call;
  const assembly = assemblyOf(call);
  const { plan } = assembly;
  const seesSpending = isGranted(rightsOf(session.account), WHOLE_BOOKS);
  // A plan for 2028 is set beside the spending of 2027. Null means there is no plan or the caller
  // may not see spending; a visible category that cost nothing shows 0 instead.
  const spent = plan && seesSpending ? spentIn(world, plan.year - 1) : null;
  return {
    year: plan?.year ?? null,
    locked: isHeld(world, assembly),
    spent_visible: seesSpending,
    total: decimal(sum(plan?.amounts.values() ?? [], (amount) => amount)),
    lines: [...(plan?.amounts ?? [])].map(([category, amount]) => ({
      category: { id: category.id, name: nameIn(language, category) },
      amount: decimal(amount),
      spent_last_year: spent && decimal(spent.get(category) ?? 0),
    })),
  };
});

const NOT_SPENDING = { fr: "Un montant prévu est zéro ou plus.", ar: "المبلغ المتوقع صفر أو أكثر." };

/** The whole plan: a category that it doesn't name leaves it. */
on("PUT", "/assemblies/{assembly_id}/year-plan/", "assemblies.change", (call) => {
  const { world, body } = call;
  const assembly = assemblyOf(call);
  if (isHeld(world, assembly)) {
    throw new Refusal(409, "PLAN_LOCKED", {
      fr: "L’assemblée a eu lieu : son plan ne change plus.",
      ar: "انعقد الجمع: خطته لم تعد تتغير.",
    });
  }
  const { year } = read(body, { year: required(wholeNumber(2000, 2100)) });
  // An amount that can't be read becomes -1 and falls under the same refusal as a negative one,
  // while 0 is allowed.
  const amounts = body.items("lines").map((line) => {
    const sent = read(line, {
      category_id: required(oneOf(categoriesOf(world))),
      amount: required(text(20)),
    });
    return [sent.category_id, centimesOf(sent.amount) ?? -1] as const;
  });
  check({ lines: amounts.some(([, amount]) => amount < 0) && NOT_SPENDING });
  // Replaces the old plan whole, and only after every line has passed. If a category is named
  // twice, the Map keeps its last amount.
  assembly.plan = { year, amounts: new Map(amounts) };
});
