import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { MeRecord } from "@/shell/me";
import type { StaffMember } from "./staff";

/** Permission codes or building ids, each once and in the order of their text, so that equal sets are equal texts. */
export type Codes = readonly string[];

export const setOf = (codes: Iterable<string>): Codes => [...new Set(codes)].sort();

export interface RightSwitch {
  code: string;
  label: string;
  /** Its kind within the section; "see" opens the section, all others do something in it. */
  switch: string;
  /** The rights that this one can't do without. */
  requires: readonly string[];
}

export interface RightsSection {
  code: string;
  label: string;
  switches: readonly RightSwitch[];
}

/** Where a role works: everywhere, in buildings chosen for each member, or wherever the member works already. */
export type RoleBuildings = "ALL" | "CHOSEN" | "ANY";

/** A role that comes with Nelvo. */
export interface ReadyRole {
  key: string;
  name_fr: string;
  name_ar: string;
  codes: string[];
  /** It makes a syndic administrator. */
  can_do_everything: boolean;
  buildings: RoleBuildings;
}

export interface PermissionCatalogue {
  sections: RightsSection[];
  roles: ReadyRole[];
}

/** What somebody may do, and where, as a form edits it. */
export interface StaffAccess {
  /** They are a syndic administrator, or become one. */
  everything: boolean;
  codes: Codes;
  /** All buildings; the chosen ones are remembered beneath. */
  all: boolean;
  chosen: Codes;
}

/** Who reads the screen. Nothing is known of them until the account was read. */
export type Reader =
  | Pick<MeRecord, "id" | "is_syndic_admin" | "permissions" | "all_buildings" | "is_support_session">
  | undefined;

type MayGive = (code: string) => boolean;

export const useCatalogue = () =>
  useQuery({
    queryKey: keys.team.catalogue(),
    queryFn: () => api.get("/team/permission-catalogue/"),
    staleTime: 10 * 60_000,
  });

/** The codes in an address: "payments.see,units.see". */
export const codesOf = (text = ""): string[] => text.split(",").filter(Boolean);

export const accessOf = (staff: StaffMember): StaffAccess => ({
  everything: staff.is_syndic_admin,
  codes: setOf(staff.permissions),
  all: staff.is_syndic_admin || staff.all_buildings,
  chosen: setOf(staff.buildings.map(({ id }) => id)),
});

const switchOf = (sections: readonly RightsSection[], code: string): RightSwitch | undefined =>
  sections.flatMap(({ switches }) => switches).find((right) => right.code === code);

/**
 * Switches one right. On brings what it requires; off takes along what requires it, but for the rights that the member
 * keeps. Both go one step: the server's lists name everything that a right needs.
 */
export function toggleCode(
  sections: readonly RightsSection[],
  codes: Codes,
  code: string,
  on: boolean,
  kept: Codes = [],
): Codes {
  if (on) return setOf([...codes, code, ...(switchOf(sections, code)?.requires ?? [])]);
  const dependent = sections
    .flatMap(({ switches }) => switches)
    .filter((right) => right.requires.includes(code) && !kept.includes(right.code))
    .map((right) => right.code);
  return setOf(codes.filter((each) => each !== code && !dependent.includes(each)));
}

/** Opens every section whose viewing right the editor may give. */
export function seeAll(
  sections: readonly RightsSection[],
  codes: Codes,
  mayGive: MayGive,
  kept: Codes = [],
): Codes {
  let seen = setOf(codes);
  for (const { switches } of sections) {
    const see = switches.find((right) => right.switch === "see");
    if (see && mayGive(see.code)) seen = toggleCode(sections, seen, see.code, true, kept);
  }
  return seen;
}

export function rightsCount(codes: Codes): { see: number; act: number } {
  const see = codes.filter((code) => code.endsWith(".see")).length;
  return { see, act: codes.length - see };
}

export const mayGiveCode = (reader: Reader, code: string): boolean =>
  !!reader && (reader.is_syndic_admin || reader.permissions.includes(code));

export const mayChooseAll = (reader: Reader): boolean =>
  !!reader && (reader.is_syndic_admin || reader.all_buildings);

/** Rights of a member that the editor does not hold: shown, never switched, left to the server. */
export const keptCodes = (reader: Reader, codes: Codes): Codes =>
  setOf(codes.filter((code) => !mayGiveCode(reader, code)));

/**
 * Whether the editor may turn a switch: nobody hands out what they don't hold, neither by itself nor as something that
 * another right requires. What is on can always be taken back.
 */
export const mayTurn = (
  sections: readonly RightsSection[],
  codes: Codes,
  mayGive: MayGive,
  code: string,
): boolean =>
  [code, ...(switchOf(sections, code)?.requires ?? [])].every(
    (each) => codes.includes(each) || mayGive(each),
  );

/** Why the reader can't act on a member; null when they can. */
export function actOn(reader: Reader, target: StaffMember | undefined): "support" | "self" | "admin" | null {
  if (reader?.is_support_session) return "support";
  if (!reader || !target || reader.id === target.id) return "self";
  return target.is_syndic_admin && !reader.is_syndic_admin ? "admin" : null;
}

export const lacksBuilding = ({ everything, all, chosen }: StaffAccess): boolean =>
  !everything && !all && !chosen.length;

export interface AccessBody {
  can_do_everything?: true;
  permissions?: Codes;
  all_buildings?: true;
  building_ids?: Codes;
}

/** An administrator is made one by a single word; ticked rights take it back. */
export function accessBody({ everything, codes, all, chosen }: StaffAccess, kept: Codes = []): AccessBody {
  if (everything) return { can_do_everything: true };
  const permissions = setOf(codes.filter((code) => !kept.includes(code)));
  return all ? { permissions, all_buildings: true } : { permissions, building_ids: setOf(chosen) };
}

/** What somebody may do, section by section, in the catalogue's words and order. */
export const rightsBySection = (sections: readonly RightsSection[], codes: Codes) =>
  sections
    .map(({ code, label, switches }) => ({
      code,
      label,
      rights: switches.filter((right) => codes.includes(right.code)).map((right) => right.label),
    }))
    .filter(({ rights }) => rights.length);
