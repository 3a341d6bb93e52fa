/*
 * Describes the choices a residence can make, with their words, limits and starting values, and
 * keeps for each world the values in force and who last changed them. A key that arrives as text
 * goes through isSetting before it is used on the tables, and takes then holds the value against
 * the entry for that key. Both only answer yes or no: storing the value and noting the change are
 * left to the caller.
 */
import type { Setting, SettingValue } from "@/features/residence/data/settings";
import type { IsoInstant } from "./days";
import type { Words } from "./words";
import { part } from "./world";

/** The choices of the residence that its books and papers go by. */
export interface Settings {
  "printing.bank_account": boolean;
  "printing.language": "fr" | "ar";
  "suppliers.contract_warning_days": number;
  "budget.alert_percent": number;
  "display.simple_mode": boolean;
}
export type SettingKey = keyof Settings;

interface About extends Pick<Setting, "group" | "type" | "choices" | "min" | "max"> {
  label: Words;
  help: Words;
}

/**
 * Spread first in an entry, so that what follows can replace a part of it, as the language does
 * with its choices.
 */
const ANY = { choices: null, min: null, max: null };

/**
 * Each key of Settings needs an entry here and a value in DEFAULT_SETTINGS, or the code doesn't
 * compile.
 */
export const ABOUT_SETTINGS: Record<SettingKey, About> = {
  "printing.bank_account": {
    ...ANY,
    group: "PRINTING",
    type: "BOOLEAN",
    label: { fr: "Compte bancaire sur les papiers", ar: "الحساب البنكي على الأوراق" },
    help: {
      fr: "Le RIB s’imprime en haut des papiers, pour payer par virement.",
      ar: "يُطبع رقم الحساب في أعلى الأوراق للأداء بالتحويل.",
    },
  },
  "printing.language": {
    ...ANY,
    group: "PRINTING",
    type: "TEXT",
    choices: ["fr", "ar"],
    label: { fr: "Langue de la résidence", ar: "لغة الإقامة" },
    help: {
      fr: "Celle de l’application pour les membres qui n’ont pas choisi la leur.",
      ar: "لغة التطبيق للأعضاء الذين لم يختاروا لغتهم.",
    },
  },
  "suppliers.contract_warning_days": {
    group: "SUPPLIERS",
    type: "INTEGER",
    choices: null,
    min: 1,
    max: 180,
    label: { fr: "Rappel avant la fin d’un contrat", ar: "التذكير قبل نهاية العقد" },
    help: {
      fr: "Le nombre de jours avant la date limite de préavis.",
      ar: "عدد الأيام قبل آخر أجل للإشعار.",
    },
  },
  "budget.alert_percent": {
    group: "BUDGET",
    type: "INTEGER",
    choices: null,
    min: 50,
    max: 100,
    label: { fr: "Alerte du budget", ar: "تنبيه الميزانية" },
    help: {
      fr: "La part dépensée, en pour cent, à partir de laquelle un poste est presque épuisé.",
      ar: "النسبة المئوية المصروفة التي يُعتبر البند عندها على وشك النفاد.",
    },
  },
  "display.simple_mode": {
    ...ANY,
    group: "DISPLAY",
    type: "BOOLEAN",
    label: { fr: "Mode simple", ar: "الوضع البسيط" },
    help: { fr: "Un menu court pour les petites résidences.", ar: "قائمة قصيرة للإقامات الصغيرة." },
  },
};

export const DEFAULT_SETTINGS: Settings = {
  "printing.bank_account": true,
  "printing.language": "fr",
  "suppliers.contract_warning_days": 30,
  "budget.alert_percent": 80,
  "display.simple_mode": false,
};

/**
 * Looks at own keys only, so an inherited name such as "toString" is refused.
 */
export const isSetting = (key: string): key is SettingKey => Object.hasOwn(DEFAULT_SETTINGS, key);

/**
 * The defaults are copied into a new object, so a change in one residence doesn't reach them or
 * another residence. Simple mode alone comes from the recipe, and is off where the recipe says
 * nothing.
 */
export const settingsOf = part(
  "settings",
  ({ recipe }): Settings => ({ ...DEFAULT_SETTINGS, "display.simple_mode": recipe.simpleMode ?? false }),
);

/** Who changed each setting last. */
export const settingChangesOf = part(
  "setting changes",
  () => new Map<SettingKey, { at: IsoInstant; by: string }>(),
);

/** Whether a setting takes a value. */
export function takes({ type, choices, min, max }: About, value: unknown): value is SettingValue {
  // No conversion takes place: the text "true" is refused.
  if (type === "BOOLEAN") return typeof value === "boolean";
  // Both limits are included. For the budget alert 50 and 100 pass, while 49, 80.5 and the text
  // "80" don't. Number() changes nothing after the integer test; it is there because that test
  // doesn't narrow the type.
  if (type === "INTEGER")
    return (
      Number.isInteger(value) && Number(value) >= (min ?? -Infinity) && Number(value) <= (max ?? Infinity)
    );
  // Without a list of choices any text will do, even an empty one.
  return typeof value === "string" && (!choices || choices.includes(value));
}
