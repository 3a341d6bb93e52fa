/*
 * Shows and replaces the rule for reminders: the days between two of them and the smallest debt
 * that calls for one. Both routes answer through `policy`, which sets the current values beside
 * the defaults in the same shape.
 */
import type { ReminderPolicy } from "@/features/reminders/data/rule";
import { on } from "../server/calls";
import { read, required, text, wholeNumber } from "../server/fields";
import { nameOnly } from "../server/named";
import { check } from "../server/refusal";
import { RULE_DEFAULTS, reminderRule } from "../world/arrears";
import { centimesOf, decimal } from "../world/money";
import { now, type World } from "../world/world";

const values = ({ intervalDays, minimumDebt }: typeof RULE_DEFAULTS) => ({
  interval_days: intervalDays,
  minimum_debt: decimal(minimumDebt),
});

function policy(world: World): ReminderPolicy {
  // `changed` is split off because it is answered apart, as the time and the name of the last
  // change.
  const { changed, ...rule } = reminderRule(world);
  return {
    ...values(rule),
    defaults: values(RULE_DEFAULTS),
    updated_at: changed?.at ?? null,
    updated_by: nameOnly(changed?.by),
  };
}

on("GET", "/reminder-policy/", "reminders.see", ({ world }) => policy(world));

on("PUT", "/reminder-policy/", { code: "reminders.correct", allBuildings: true }, (call) => {
  const { world, session } = call;
  const sent = read(call.body, {
    interval_days: required(wholeNumber(7, 180)),
    minimum_debt: required(text(20)),
  });
  const minimum = centimesOf(sent.minimum_debt);
  // The bounds are in centimes and both are allowed: 10,000,000 is the 100,000 DH named in the
  // message.
  const isWrong = minimum === null || minimum < 0 || minimum > 10_000_000;
  check({
    minimum_debt: isWrong && { fr: "Un montant de 0 à 100 000 DH.", ar: "مبلغ من 0 إلى 100 000 درهم." },
  });
  // Written into the object that `reminderRule` hands out, which `policy` then reads again for the
  // answer. A change made by support carries no name.
  Object.assign(reminderRule(world), {
    intervalDays: sent.interval_days,
    minimumDebt: minimum,
    changed: { at: now(world), by: session.account.isSupport ? null : session.account.name },
  });
  return policy(world);
});
