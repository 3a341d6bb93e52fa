import { useEffectEvent, useLayoutEffect, useRef } from "react";
import { create } from "zustand";
import { onReset } from "@/core/session/resets";

/*
 * A form that needs a unit, a supplier or a person opens a picker; the choice comes back through one of these
 * small stores: cleared by the opener, written once by the picker, delivered once to the form beneath.
 */
export type PickedUnit = { id: string; reference: string; name: string | null };
export type PickedPayee = { kind: "PAYEE" | "WORKER"; id: string; name: string };
export type PickedCategory = { id: string; name: string };
/** An owner in the books, or the body of one who will be created with the unit. */
export type PickedOwner = { key: string; ownerId: string | null; newOwner: object | null; name: string };
export type PickedJob = { id: string; name: string };
export type PickedEmployer = { id: string; name: string };
export type PersonSeed = { name: string; phone: string; secondPhone: string; email: string };
type Person = { id: string; name: string };
export type PickedBoardPerson = { owner: Person | null; staff: Person | null; link: boolean };

type Slots<Values> = { [Field in keyof Values]: Values[Field] | null };
type Write<Values> = <Field extends keyof Values>(field: Field, value: Values[Field]) => void;
type Clear = { clear: () => void };

const pickStore =
  <Values extends object>() =>
  <Writers extends object>(empty: Slots<Values>, writers: (write: Write<Values>) => Writers) => {
    type State = Slots<Values> & Writers & Clear;
    const usePicked = create<State>((set) => ({
      ...empty,
      // Each write is a value of its own, so the same record picked twice is delivered twice.
      ...writers((field, value) => set((now) => ({ ...now, [field]: { ...value } }))),
      clear: () => set((now) => ({ ...now, ...empty })),
    }));
    // A pick never outlives the user or the residence it was made in.
    onReset(() => usePicked.getState().clear());
    return usePicked;
  };

/** Hands each new value over once; what was there before the screen opened, and a clearing, deliver nothing. */
function useOnPicked<Value>(value: Value | null, callback: (value: Value) => void) {
  const seen = useRef(value);
  const tell = useEffectEvent(callback);
  useLayoutEffect(() => {
    if (value === seen.current) return;
    seen.current = value;
    if (value !== null) tell(value);
  }, [value]);
}

type Units = { picked: PickedUnit };
export const usePickedUnit = pickStore<Units>()({ picked: null }, (write) => ({
  pick: (unit: PickedUnit) => write("picked", unit),
}));
export function useOnPickedUnit(callback: (unit: PickedUnit) => void) {
  useOnPicked(
    usePickedUnit((state) => state.picked),
    callback,
  );
}

type PayeeOrCategory = { payee: PickedPayee; category: PickedCategory };
export const usePickedPayeeOrCategory = pickStore<PayeeOrCategory>()(
  { payee: null, category: null },
  (write) => ({
    pickPayee: (payee: PickedPayee) => write("payee", payee),
    pickCategory: (category: PickedCategory) => write("category", category),
  }),
);
export function useOnPickedPayeeOrCategory<Field extends keyof PayeeOrCategory>(
  field: Field,
  callback: (value: PayeeOrCategory[Field]) => void,
) {
  useOnPicked(
    usePickedPayeeOrCategory((state): Slots<PayeeOrCategory>[Field] => state[field]),
    callback,
  );
}

type OwnerOrPerson = { owner: PickedOwner };
export const usePickedOwnerOrPerson = pickStore<OwnerOrPerson>()({ owner: null }, (write) => ({
  pickOwner: (owner: PickedOwner) => write("owner", owner),
}));
export function useOnPickedOwnerOrPerson(_field: "owner", callback: (owner: PickedOwner) => void) {
  useOnPicked(
    usePickedOwnerOrPerson((state) => state.owner),
    callback,
  );
}

type JobOrEmployer = { job: PickedJob; employer: PickedEmployer };
export const usePickedJobOrEmployer = pickStore<JobOrEmployer>()({ job: null, employer: null }, (write) => ({
  pickJob: (job: PickedJob) => write("job", job),
  pickEmployer: (employer: PickedEmployer) => write("employer", employer),
}));
export function useOnPickedJobOrEmployer<Field extends keyof JobOrEmployer>(
  field: Field,
  callback: (value: JobOrEmployer[Field]) => void,
) {
  useOnPicked(
    usePickedJobOrEmployer((state): Slots<JobOrEmployer>[Field] => state[field]),
    callback,
  );
}

type People = { existing: PersonSeed; board: PickedBoardPerson };
export const usePickedPeople = pickStore<People>()({ existing: null, board: null }, (write) => ({
  pickExisting: (person: PersonSeed) => write("existing", person),
  pickBoard: (person: PickedBoardPerson) => write("board", person),
}));
export function useOnPickedPeople<Field extends keyof People>(
  field: Field,
  callback: (value: People[Field]) => void,
) {
  useOnPicked(
    usePickedPeople((state): Slots<People>[Field] => state[field]),
    callback,
  );
}
