import { useQuery } from "@tanstack/react-query";
import { ApiError, api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { Language } from "@/core/format";
import { useLanguage } from "@/core/messages";
import { useCan } from "@/shell/me";
import {
  type Codes,
  type ReadyRole,
  type RoleBuildings,
  type StaffAccess,
  setOf,
  useCatalogue,
} from "./rights";
import type { StaffMember } from "./staff";

/** A role that the residence keeps for itself. Members who received it keep their rights when it changes. */
export interface SavedRole {
  id: string;
  name: string;
  name_ar: string;
  codes: string[];
}

export interface RoleBody {
  name: string;
  name_ar: string;
  /** A role that only gets another name keeps its rights. */
  codes?: Codes;
}

export interface RoleChoice {
  value: string;
  name: string;
  nameFr: string;
  nameAr: string;
  codes: readonly string[];
  everything: boolean;
  buildings: RoleBuildings;
  saved: boolean;
}

export interface AppliedRole {
  everything: boolean;
  codes: Codes;
  buildings: RoleBuildings;
  /** How many of the role's rights were left out, because the editor may not give them. */
  notGiven: number;
}

const savedRoles = {
  queryKey: keys.team.roles(),
  queryFn: () => api.get("/team/roles/", { query: { page_size: 100 } }),
};

export const useSavedRoles = (enabled = true) => useQuery({ ...savedRoles, enabled });

/** One saved role, for the form that renames it. */
export const useSavedRole = (id: string) =>
  useQuery({
    ...savedRoles,
    enabled: !!id,
    select: ({ results }) => {
      const role = results.find((each) => each.id === id);
      if (!role) throw new ApiError({ status: 404, code: "NOT_FOUND" });
      return role;
    },
  });

const nameIn = (language: Language, nameFr: string, nameAr: string) =>
  (language === "ar" && nameAr) || nameFr;

export const savedRoleName = (language: Language, { name, name_ar }: SavedRole) =>
  nameIn(language, name, name_ar);

/** All roles to choose from: first those that come with Nelvo, then the residence's own. */
const roleChoices = (
  ready: readonly ReadyRole[],
  saved: readonly SavedRole[],
  language: Language,
): RoleChoice[] => [
  ...ready.map(({ key, name_fr, name_ar, codes, can_do_everything, buildings }) => ({
    value: `ready:${key}`,
    name: nameIn(language, name_fr, name_ar),
    nameFr: name_fr,
    nameAr: name_ar,
    codes,
    everything: can_do_everything,
    buildings,
    saved: false,
  })),
  ...saved.map((role) => ({
    value: `saved:${role.id}`,
    name: savedRoleName(language, role),
    nameFr: role.name,
    nameAr: role.name_ar,
    codes: role.codes,
    everything: false,
    buildings: "ANY" as const,
    saved: true,
  })),
];

/** Nothing until the catalogue is known; without the right to see the team, the ready roles alone. */
export function useRoleChoices(): RoleChoice[] | undefined {
  const language = useLanguage();
  const { data: catalogue } = useCatalogue();
  const { data: saved } = useSavedRoles(useCan()("team.see"));
  return catalogue && roleChoices(catalogue.roles, saved?.results ?? [], language);
}

const isSameSet = (role: readonly string[], codes: Codes) =>
  role.length === codes.length && role.every((code) => codes.includes(code));

/** The role that some rights amount to: the first that fits. */
export const roleOf = (
  choices: readonly RoleChoice[],
  everything: boolean,
  codes: Codes,
): RoleChoice | null =>
  choices.find((role) => role.everything === everything && (everything || isSameSet(role.codes, codes))) ??
  null;

/** What a member's rights are called; nothing while the roles are read. */
export function useRoleLabel(custom: string): (staff: StaffMember) => string | undefined {
  const choices = useRoleChoices();
  return ({ is_syndic_admin, permissions }) =>
    choices && (roleOf(choices, is_syndic_admin, setOf(permissions))?.name ?? custom);
}

/** Fills in the role's rights as far as the editor may give them. What the member keeps stays. */
export function applyRole(
  role: RoleChoice,
  mayGive: (code: string) => boolean,
  kept: Codes = [],
): AppliedRole {
  const given = role.codes.filter(mayGive);
  return {
    everything: role.everything,
    codes: setOf([...given, ...kept]),
    buildings: role.buildings,
    notGiven: role.codes.length - given.length,
  };
}

const allAfter = ({ buildings }: AppliedRole, all: boolean): boolean =>
  buildings === "ALL" || (buildings === "ANY" && all);

/**
 * The access once a role was chosen. The buildings chosen before stay beneath. Under a role that makes an administrator
 * all stays as it was: taken back, it leaves no more than there was. `mayHaveAll`: the editor may give all buildings, or
 * the member has them already.
 */
export const withRole = (access: StaffAccess, role: AppliedRole, mayHaveAll: boolean): StaffAccess =>
  role.everything
    ? { ...access, everything: true }
    : {
        ...access,
        everything: false,
        codes: role.codes,
        all: allAfter(role, access.all) && mayHaveAll,
      };
