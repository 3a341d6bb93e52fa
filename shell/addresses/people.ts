/** A person in one of its roles. */
export interface PersonRef {
  kind: "owner" | "staff" | "worker";
  id: string;
}

/** The parameter that names the person from whom a new role starts. */
const FROM_PARAMETER = { owner: "from_owner", staff: "from_staff", worker: "from_worker" } as const;

export const fromParams = ({ kind, id }: PersonRef) => ({ [FROM_PARAMETER[kind]]: id });

/** The person named by a screen's parameters, if one is. */
export function personFrom(params: Partial<Record<string, string>>): PersonRef | null {
  for (const kind of ["owner", "staff", "worker"] as const) {
    const id = params[FROM_PARAMETER[kind]];
    if (id) return { kind, id };
  }
  return null;
}
