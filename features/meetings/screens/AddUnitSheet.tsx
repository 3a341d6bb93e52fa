/*
 * Searches the units by text and adds the pressed one to an assembly. The outer component reads
 * the assembly and waits behind the gate, and the inner one holds the search and the write. What
 * is typed becomes a settled text, that text feeds the search, and a press on a result sends the
 * unit and closes the sheet when it is done.
 */
import { useState } from "react";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useOnline } from "@/core/boot";
import { above, useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { SheetGate } from "@/shell/kits/form";
import { CodeField } from "@/shell/kits/form/fields";
import { useSearch } from "@/shell/kits/list/search";
import { ReadGate } from "@/shell/kits/read";
import { FieldGroup, Row, StateView } from "@/ui";
import { type Assembly, useAssembly } from "../data/assemblies";
import { useUnitSearch } from "../data/lines";
import { useAssemblyWrite } from "../parts/useAssemblyWrite";

/** Convenes a unit that was added to the residence after the assembly was prepared. */
export function AddUnitSheet() {
  const { assembly } = useParams("assembly");
  const t = useT("syndics.assemblies.invitations.add");
  return (
    <SheetGate title={t("title")} read={useAssembly(assembly)}>
      {(known) => <AddUnit key={known.id} assembly={known} />}
    </SheetGate>
  );
}

/**
 * Mounted under the assembly's id as its key, so another assembly starts with fresh state and not
 * with the search of the one before.
 */
function AddUnit({ assembly }: { assembly: Assembly }) {
  const t = useT("syndics.assemblies.invitations.add");
  const noMatch = useT("syndics.assemblies.invitations")("noMatch");
  const online = useOnline();
  const goBack = useGoBack();
  // One write serves all the rows: while it is busy none of them can be pressed, so two units
  // can't be added side by side.
  const write = useAssemblyWrite();
  // Kept in state so that the same `once` is there on later renders. Called directly in the body,
  // `answeredOnce` would make a new one each time.
  const [once] = useState(answeredOnce);
  // `text` is what the field shows, `settled` is what the search is given. Keeping them apart lets
  // the field follow the typing by itself.
  const { text, settled, setText } = useSearch();
  // Called with an empty text too, since a hook can't stand behind a condition. The results are
  // drawn only when `settled` isn't empty, so a blank field shows neither rows nor the "no match"
  // state.
  const found = useUnitSearch(settled);

  // Doesn't look at the connection or at a write under way. The rows do that, by having no
  // `onPress` while offline or busy, and another caller would need the same check.
  const add = (unit: string) =>
    write.send({
      // The unit id is handed to `once` and not to the post. The post names just its path and
      // takes the rest from `request`, so leaving out that spread would lose the unit.
      call: () =>
        once({ unit_id: unit }, (request) =>
          api.post("/assemblies/{assembly_id}/units/", { path: { assembly_id: assembly.id }, ...request }),
        ),
      done: t("done"),
      next: goBack,
    });
  return (
    <SheetFrame title={t("title")} body={above(assembly.title, t("description"))} testID="assembly-unit">
      <FieldGroup>
        <CodeField
          label={t("unit")}
          placeholder={t("placeholder")}
          value={text}
          onChangeText={setText}
          autoFocus
          testID="unit"
        />
      </FieldGroup>
      {settled !== "" && (
        <ReadGate read={found} skeletons={3}>
          {({ results }) =>
            results.length ? (
              results.map(({ id, reference, building }) => (
                <Row
                  key={id}
                  title={reference}
                  subtitle={building?.name}
                  value={t("submit")}
                  valueTone="brand"
                  ltrValue={false}
                  onPress={online && !write.busy ? () => void add(id) : undefined}
                  testID={`add-${reference}`}
                />
              ))
            ) : (
              <StateView icon="search" title={noMatch} />
            )
          }
        </ReadGate>
      )}
    </SheetFrame>
  );
}
