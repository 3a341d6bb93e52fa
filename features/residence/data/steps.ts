import type { Href } from "expo-router";
import { placeHref, SETTINGS } from "@/shell/addresses";

/** The way from a new residence to its first charged year. */
export const STEP_ORDER = ["details", "buildings", "unit_types", "units", "owners", "start"] as const;
type StepKey = (typeof STEP_ORDER)[number];

/** One step as the server sees it; it alone says when one is done. */
export interface SetupStep {
  key: StepKey;
  /** Code of the screen where it is done. */
  screen: string;
  done: boolean;
  /** What was entered so far; for owners, the units that still have none. */
  count: number | null;
  /** The residence's details that are still blank. */
  missing: string[];
}

/** What receipts and papers print of the residence. */
const REQUIRED_DETAILS = ["name", "city", "address", "phone"] as const;
export type RequiredDetail = (typeof REQUIRED_DETAILS)[number];

type Details = Record<"name" | "name_ar" | "city" | "city_ar" | "address" | "address_ar", string> & {
  phone?: string | null;
};

/** The details that are given in neither language. */
export function missingDetails(residence: Details): RequiredDetail[] {
  const { name, name_ar, city, city_ar, address, address_ar, phone } = residence;
  const given = { name: name + name_ar, city: city + city_ar, address: address + address_ar, phone };
  return REQUIRED_DETAILS.filter((code) => !given[code]?.trim());
}

/** Where a step is done. In simple mode the units have no tab of their own. */
export function stepPlace(screen: string, simple: boolean): Href | null {
  switch (screen) {
    case "residence_details":
      return SETTINGS;
    case "buildings":
      return placeHref("more", "buildings");
    case "unit_types":
      return placeHref("more", "buildings", { segment: "types" });
    case "units":
    case "owners":
      return simple ? placeHref("more", "units") : "/units";
    default:
      return null;
  }
}
