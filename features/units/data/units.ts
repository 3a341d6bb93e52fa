import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString } from "@/core/format";
import { permitted } from "@/shell/kits/read";
import { useUnitAccount, useUnitRecord } from "@/shell/kits/record/unitReads";
import { useCan } from "@/shell/me";
import type { UnitOpening } from "./opening";

/** Who lives in a unit; nothing while nobody has said. */
export const OCCUPANCY = ["OWNER", "RENTED", "EMPTY"] as const;
export type Occupancy = (typeof OCCUPANCY)[number];

export type UnitReference = { id: string; reference: string };

export interface UnitRecord extends UnitReference {
  is_active: boolean;
  building: Named | null;
  unit_type: Named;
  floor: string;
  size_m2: DecimalString | null;
  land_title_number: string;
  occupancy: Occupancy | null;
  occupant_name: string;
  occupant_phone: string;
  /** The apartment that a cellar or a parking space belongs to. */
  attached_to: UnitReference | null;
  attached_units: UnitReference[];
  attached_unit_count: number;
  opening: UnitOpening | null;
}

/** What the server thinks worth another look in a unit that it has saved. */
const UNIT_WARNINGS = ["LAND_TITLE_NUMBER_SHARED", "OWNERS_DIFFER_FROM_APARTMENT"] as const;
export type UnitWarning = (typeof UNIT_WARNINGS)[number];

/** The answer of a unit's form. */
export type SavedUnit = UnitReference & { warnings: UnitWarning[] };

/** An owner as one of the owners of a unit. */
export interface UnitOwnerLink extends Named {
  is_main_contact: boolean;
}

/** Everything that the record of a unit shows, as far as the account may see it. */
export function useUnit(id: string) {
  const can = useCan();
  const path = { unit_id: id };
  return {
    unit: useUnitRecord(id),
    owners: useQuery({
      queryKey: keys.unit.owners(id),
      queryFn: () => api.get("/units/{unit_id}/owners/", { path, query: { page_size: 50 } }),
    }),
    account: permitted(useUnitAccount(id, can("charges.see"))),
    cheques: permitted(
      useQuery({
        queryKey: keys.unit.cheques(id),
        queryFn: () =>
          api.get("/waiting-cheques/", {
            query: { unit_id: id, page_size: 20, ordering: "cheque_date" },
          }),
        enabled: can("payments.see"),
      }),
    ),
    payments: permitted(
      useQuery({
        queryKey: keys.unit.payments(id),
        queryFn: () =>
          api.get("/payments/", {
            query: { unit_id: id, page_size: 5, ordering: "-received_on" },
          }),
        enabled: can("payments.see"),
      }),
    ),
  };
}
