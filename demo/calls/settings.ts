import type { Setting, SettingValue } from "@/features/residence/data/settings";
import { type Call, on } from "../server/calls";
import { remember } from "../server/history";
import { check, notFound } from "../server/refusal";
import type { Told } from "../world/history";
import {
  ABOUT_SETTINGS,
  DEFAULT_SETTINGS,
  isSetting,
  type SettingKey,
  settingChangesOf,
  settingsOf,
  takes,
} from "../world/settings";
import { now } from "../world/world";

function settingIn({ path }: Call<"{key}">): SettingKey {
  if (!isSetting(path.key)) throw notFound();
  return path.key;
}

function setting({ world, language }: Call, key: SettingKey): Setting {
  const { label, help, ...about } = ABOUT_SETTINGS[key];
  const change = settingChangesOf(world).get(key);
  const value = settingsOf(world)[key];
  return {
    ...about,
    key,
    label: label[language],
    help: help[language],
    value,
    default: DEFAULT_SETTINGS[key],
    is_default: value === DEFAULT_SETTINGS[key],
    updated_at: change?.at ?? null,
    updated_by: change ? { label: change.by } : null,
  };
}

on("GET", "/settings/", "self", (call) => ({
  results: Object.keys(ABOUT_SETTINGS)
    .filter(isSetting)
    .map((key) => setting(call, key)),
}));

on("GET", "/settings/{key}/", "self", (call) => setting(call, settingIn(call)));

const words = (value: SettingValue): Told => {
  if (typeof value !== "boolean") return String(value);
  return value ? { fr: "Oui", ar: "نعم" } : { fr: "Non", ar: "لا" };
};

function change(call: Call, key: SettingKey, value: SettingValue) {
  const { world, session } = call;
  const { label } = ABOUT_SETTINGS[key];
  const before = settingsOf(world)[key];
  Object.assign(settingsOf(world), { [key]: value });
  settingChangesOf(world).set(key, { at: now(world), by: session.account.name });
  remember(call, `settings ${key}`, { fr: "Réglage modifié", ar: "عُدّل الإعداد" }, "", [
    { label, before: words(before), after: words(value) },
  ]);
}

on("PATCH", "/settings/{key}/", "residence.change", (call) => {
  const key = settingIn(call);
  const { value } = call.body.raw;
  const isTaken = takes(ABOUT_SETTINGS[key], value);
  check({
    value: !isTaken && { fr: "Cette valeur n’est pas acceptée.", ar: "هذه القيمة غير مقبولة." },
  });
  if (isTaken) change(call, key, value);
});

on("POST", "/settings/{key}/reset/", "residence.change", (call) => {
  const key = settingIn(call);
  change(call, key, DEFAULT_SETTINGS[key]);
});
