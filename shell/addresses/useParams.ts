import { useLocalSearchParams } from "expo-router";
import type { DecimalString, IsoDay } from "@/core/format";

/**
 * What a screen was handed in its address, as text: empty when it is missing. Anybody can write an address, so a
 * parameter may also come twice: the first one counts.
 */
export function useParams<Name extends string>(...names: readonly Name[]): Readonly<Record<Name, string>> {
  const given: Record<string, unknown> = useLocalSearchParams();
  const read = (name: Name) => {
    const value = [given[name]].flat()[0];
    return [name, typeof value === "string" ? value : ""];
  };
  return Object.fromEntries(names.map(read));
}

/** An amount from an address, if it is one. */
export const amountParam = (text: string): DecimalString | undefined =>
  /^-?\d+(\.\d+)?$/.test(text) ? text : undefined;

/** A day from an address, if it is one. */
export const dayParam = (text: string): IsoDay | undefined =>
  /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(Date.parse(text)) ? text : undefined;
