import { keepPreviousData, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { textAt } from "@/core/guards";
import type { PersonRef } from "@/shell/addresses";
import type { PersonSeed } from "@/shell/kits/form/picks";
import { wholeList } from "@/shell/kits/list/paged";
import { optional, type Read } from "@/shell/kits/read";

/** What the same person is elsewhere in the residence. */
export const usePersonRoles = ({ kind, id }: PersonRef) =>
  useQuery({
    queryKey: keys.people.roles(kind, id),
    queryFn: () => api.get("/people/roles/", { query: { [kind]: id } }),
    enabled: !!id,
  });

const recordOf = ({ kind, id }: PersonRef): Promise<unknown> => {
  if (kind === "owner") return api.get("/owners/{owner_id}/", { path: { owner_id: id } });
  if (kind === "staff") return api.get("/team/{staff_id}/", { path: { staff_id: id } });
  return api.get("/workers/{worker_id}/", { path: { worker_id: id } });
};

async function readSeed(person: PersonRef): Promise<PersonSeed> {
  const record = await recordOf(person);
  const isWorker = person.kind === "worker";
  return {
    name: textAt(record, "name"),
    phone: textAt(record, "phone"),
    secondPhone: textAt(record, isWorker ? "phone_secondary" : "second_phone"),
    email: isWorker ? "" : textAt(record, "email"),
  };
}

/** Somebody whom the residence knows, as their record there names them. */
export const useKnownPerson = (person: PersonRef | null) =>
  useQuery({
    queryKey: keys.people.seed(person?.kind, person?.id),
    queryFn: () => (person ? readSeed(person) : null),
    enabled: person !== null,
    retry: false,
  });

/**
 * What the form of a new role starts with, for its gate: `together(me, usePersonSeed(personFrom(params)))`. Nothing when
 * it starts from nobody, and when the person could not be read: the form then opens empty.
 */
export const usePersonSeed = (person: PersonRef | null): Read<PersonSeed | null> =>
  optional(useKnownPerson(person));

export const SEARCH_MIN = 2;

/** People by name, whatever they are in the residence. One letter finds everybody and nobody: it is not asked for. */
export function usePeopleSearch(search: string) {
  const enabled = search.length >= SEARCH_MIN;
  const { data, ...read } = useQuery({
    queryKey: keys.people.search(search),
    queryFn: () => api.get("/people/", { query: { search } }),
    enabled,
    placeholderData: keepPreviousData,
  });
  return wholeList({ ...read, data: enabled ? data && { results: data.people } : { results: [] } });
}
