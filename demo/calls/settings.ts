/*
 * Lists the residence's settings, reads one, changes it or puts it back to its default. Current
 * values and the trace of who changed them live in two separate stores of the world, and change
 * writes both together, while setting joins them with the fixed descriptions for an answer.
 */
import type { Setting, SettingValue } from "@/features/residence/data/settings";
import { type Call, on } from "../server/calls";
import { check, notFound } from "../server/refusal";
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

/**
 * Narrows the path's key to a known setting, so the lookups by key that follow have an entry to
 * find.
 */
function settingIn({ path }: Call<"{key}">): SettingKey {
  if (!isSetting(path.key)) throw notFound();
  return path.key;
}

function setting({ world, language }: Call, key: SettingKey): Setting {
  const { label, help, ...about } = ABOUT_SETTINGS[key];
  const change = settingChangesOf(world).get(key);
  const value = settingsOf(world)[key];
  // is_default compares values, not history: after a reset it is true, yet updated_at and
  // updated_by are filled, since a reset is recorded like any change.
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

function change(call: Call, key: SettingKey, value: SettingValue) {
  const { world, session } = call;
  Object.assign(settingsOf(world), { [key]: value });
  settingChangesOf(world).set(key, { at: now(world), by: session.account.name });
}

on("PATCH", "/settings/{key}/", "residence.change", (call) => {
  const key = settingIn(call);
  const value = call.body.raw("value");
  // True here means that the setting accepts the value.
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
