import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { useT } from "@/core/messages";

export type SettingValue = boolean | number | string;

/** One choice of the residence. The server says what it is called and which values it takes. */
export interface Setting {
  key: string;
  label: string;
  help: string;
  group: string;
  /** "BOOLEAN", "INTEGER" or another code. */
  type: string;
  value: SettingValue;
  default: SettingValue;
  is_default: boolean;
  choices: readonly SettingValue[] | null;
  min: number | null;
  max: number | null;
  updated_at: IsoInstant | null;
  updated_by: { label: string } | null;
}

export const useSettings = () =>
  useQuery({ queryKey: keys.residence.settings(), queryFn: () => api.get("/settings/") });

export const useSetting = (key: string) =>
  useQuery({
    queryKey: keys.residence.settings(key),
    queryFn: () => api.get("/settings/{key}/", { path: { key } }),
    enabled: !!key,
  });

/** Groups in the order in which each is first met. */
export function groupSettings(settings: readonly Setting[]): { group: string; rows: Setting[] }[] {
  const groups = new Map<string, Setting[]>();
  for (const setting of settings) groups.set(setting.group, [...(groups.get(setting.group) ?? []), setting]);
  return [...groups].map(([group, rows]) => ({ group, rows }));
}

/** What a text means for a setting; null if the setting doesn't take it. */
export function settingValue(
  { type, choices, min, max }: Pick<Setting, "type" | "choices" | "min" | "max">,
  text: string,
): SettingValue | null {
  switch (type.toUpperCase()) {
    case "BOOLEAN":
      return text === "true" ? true : text === "false" ? false : null;
    case "INTEGER": {
      if (!/^-?\d+$/.test(text.trim())) return null;
      const value = Number(text);
      return value < (min ?? -Infinity) || value > (max ?? Infinity) ? null : value;
    }
    default:
      return choices ? (choices.find((choice) => String(choice) === text) ?? null) : text;
  }
}

/** What a number counts: the server says it with the end of the setting's name. */
const unitOf = (key: string) => (["days", "percent"] as const).find((unit) => key.endsWith(`_${unit}`));

/** How a value reads. */
export function useValueWords(): (setting: Pick<Setting, "key" | "type">, value: SettingValue) => string {
  const t = useT("syndics.settings.preferences");
  const office = useT("mobile.office");
  return ({ key, type }, value) => {
    if (type.toUpperCase() === "BOOLEAN") return t(value === true ? "on" : "off");
    const unit = unitOf(key);
    if (unit && typeof value === "number") return office(`values.${unit}`, { n: value });
    if (value === "fr") return office("french");
    return value === "ar" ? office("arabic") : String(value);
  };
}
