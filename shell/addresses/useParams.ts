import { useLocalSearchParams } from "expo-router";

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
