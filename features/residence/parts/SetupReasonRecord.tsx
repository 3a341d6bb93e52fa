/*
 * Finds the record that a reason is about to be given for and passes it to `children` in one
 * common shape: an id, a name and, for a unit, its attached units. The kind picks a component,
 * which runs its own read and leaves the waiting and the failures to `SheetGate`, so `children`
 * runs only with a record at hand.
 */
import type { ReactNode } from "react";
import type { Named } from "@/core/api";
import { inLine } from "@/core/messages";
import { useTypeAmounts, useUnitType } from "@/features/buildings/data/unitTypes";
import { type OwnerChangeKind, usePendingChangesOf } from "@/features/owners/data/ownerChanges";
import { useOwner } from "@/features/owners/data/owners";
import type { UnitReference } from "@/features/units/data/units";
import { SheetGate } from "@/shell/kits/form";
import { partOf } from "@/shell/kits/list/recordInList";
import { together } from "@/shell/kits/read";
import { useUnitRecord } from "@/shell/kits/record/unitReads";
import type { SetupReasonKind } from "../data/setupReasons";

type Reasoned = Named & {
  /** The units that are attached to a unit. */
  attached?: readonly UnitReference[];
};

type Props = {
  id: string;
  /** The unit type of an amount. */
  parent: string;
  title: string;
  children: (record: Reasoned) => ReactNode;
};

/** Reads what is undone or refused, and names it as the server does. */
export function SetupReasonRecord({ kind, ...props }: Props & { kind: SetupReasonKind }) {
  // The reads differ by kind, so each has its own component; choosing between hooks inside one
  // component would break the rule that hooks run in a fixed order.
  const Record = RECORDS[kind];
  return <Record {...props} />;
}

function Unit({ id, title, children }: Props) {
  return (
    <SheetGate title={title} read={useUnitRecord(id, !!id)}>
      {({ id, reference, attached_units: attached }) => children({ id, name: reference, attached })}
    </SheetGate>
  );
}

function Owner({ id, title, children }: Props) {
  return (
    <SheetGate title={title} read={useOwner(id)}>
      {children}
    </SheetGate>
  );
}

function Change({ id, kind, title, children }: Props & { kind: OwnerChangeKind }) {
  // The single change is picked by id out of the list of pending changes of its kind.
  const change = partOf(usePendingChangesOf(kind), ({ results }) => results.find((each) => each.id === id));
  return (
    <SheetGate title={title} read={change}>
      {({ id, owner }) => children({ id, name: owner.name })}
    </SheetGate>
  );
}

/**
 * Needs `parent` as well as `id`: the change is found among the amounts of that unit type, and the
 * name joins its starting year with the type's name.
 */
function Amount({ id, parent, title, children }: Props) {
  const change = partOf(useTypeAmounts(parent), ({ changes }) => changes.find((each) => each.id === id));
  return (
    <SheetGate title={title} read={together(change, useUnitType(parent))}>
      {([{ id, from_year }, type]) => children({ id, name: inLine(String(from_year), type.display_name) })}
    </SheetGate>
  );
}

/**
 * Kept at module level so that the two inline components stay the same between renders; made anew
 * each time, they would remount and lose their state.
 */
const RECORDS = {
  "unit-off": Unit,
  "access-off": Owner,
  "email-reject": (props: Props) => <Change kind="email" {...props} />,
  "name-reject": (props: Props) => <Change kind="name" {...props} />,
  "amount-withdraw": Amount,
};
