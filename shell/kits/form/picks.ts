import { useEffectEvent, useLayoutEffect, useRef } from "react";
import { create } from "zustand";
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
  unit: PickedUnit;
  payee: PickedPayee;
  category: PickedCategory;
  owner: PickedOwner;
  job: Named;
  employer: Named;
  existing: PersonSeed;
  board: PickedBoardPerson;
};

const usePicks = create((): Partial<Picks> => ({}));
// A pick never outlives the user or the residence it was made in.
onReset(() => usePicks.setState({}, true));

/**
 * A form that needs a unit, a supplier or a person opens a picker, which tells the choice here. Each is kept as a value
 * of its own, so that the same record picked twice is handed over twice.
 */
export const tellPicked = <Kind extends keyof Picks>(kind: Kind, value: Picks[Kind]) =>
  usePicks.setState({ [kind]: { ...value } });

/** Hands each new choice over once; what was there before the form opened, and a clearing, deliver nothing. */
export function useOnPicked<Kind extends keyof Picks>(kind: Kind, callback: (value: Picks[Kind]) => void) {
  const value = usePicks((state) => state[kind]);
  const seen = useRef(value);
  const tell = useEffectEvent(callback);
  useLayoutEffect(() => {
    if (value === seen.current) return;
    seen.current = value;
    if (value) tell(value);
  }, [value]);
}
