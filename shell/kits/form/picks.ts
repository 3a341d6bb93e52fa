import { useEffectEvent, useLayoutEffect, useRef } from "react";
import { create } from "zustand";
import { combine } from "zustand/middleware";
import type { Named } from "@/core/api";
import type { BodyOf } from "@/core/api/answers";
import { onReset } from "@/core/session/resets";

export type PickedUnit = { id: string; reference: string; name: string | null };
export type PickedPayee = { kind: "PAYEE" | "WORKER"; id: string; name: string };
export type PickedCategory = Named;
/** An owner in the books, or the body of one who will be created with the unit. */
type PickedOwner = {
  key: string;
  ownerId: string | null;
  newOwner: BodyOf<"POST /owners/"> | null;
  name: string;
};
export type PersonSeed = { name: string; phone: string; secondPhone: string; email: string };
export type PickedBoardPerson = { owner: Named | null; staff: Named | null; link: boolean };

type Picks = {
  picked: PickedUnit;
  payee: PickedPayee;
  category: PickedCategory;
  owner: PickedOwner;
  job: Named;
  employer: Named;
  existing: PersonSeed;
  board: PickedBoardPerson;
};

const NONE: { [Kind in keyof Picks]: Picks[Kind] | null } = {
  picked: null,
  payee: null,
  category: null,
  owner: null,
  job: null,
  employer: null,
  existing: null,
  board: null,
};

/**
 * A form that needs a unit, a supplier or a person opens a picker; the choice comes back through this store. Each is
 * kept as a value of its own, so that the same record picked twice is handed over twice.
 */
const usePicks = create(
  combine(NONE, (set) => ({
    pick: (picked: PickedUnit) => set({ picked: { ...picked } }),
    pickPayee: (payee: PickedPayee) => set({ payee: { ...payee } }),
    pickCategory: (category: PickedCategory) => set({ category: { ...category } }),
    pickOwner: (owner: PickedOwner) => set({ owner: { ...owner } }),
    pickJob: (job: Named) => set({ job: { ...job } }),
    pickEmployer: (employer: Named) => set({ employer: { ...employer } }),
    pickExisting: (existing: PersonSeed) => set({ existing: { ...existing } }),
    pickBoard: (board: PickedBoardPerson) => set({ board: { ...board } }),
    clear: () => set(NONE),
  })),
);
// A pick never outlives the user or the residence it was made in.
onReset(() => usePicks.getState().clear());

/** Hands each new choice over once; what was there before the form opened, and a clearing, deliver nothing. */
function useOnPicked<Kind extends keyof Picks>(kind: Kind, callback: (value: Picks[Kind]) => void) {
  const value = usePicks((state): (typeof NONE)[Kind] => state[kind]);
  const seen = useRef(value);
  const tell = useEffectEvent(callback);
  useLayoutEffect(() => {
    if (value === seen.current) return;
    seen.current = value;
    if (value !== null) tell(value);
  }, [value]);
}

export const useOnPickedUnit = (callback: (unit: PickedUnit) => void) => useOnPicked("picked", callback);

// One store and one listener: each name says what is picked where it is used.
export {
  useOnPicked as useOnPickedJobOrEmployer,
  useOnPicked as useOnPickedOwnerOrPerson,
  useOnPicked as useOnPickedPayeeOrCategory,
  useOnPicked as useOnPickedPeople,
  usePicks as usePickedJobOrEmployer,
  usePicks as usePickedOwnerOrPerson,
  usePicks as usePickedPayeeOrCategory,
  usePicks as usePickedPeople,
  usePicks as usePickedUnit,
};
