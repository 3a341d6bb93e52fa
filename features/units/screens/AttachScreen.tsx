/*
 * Offers the active units, grouped by building, as rows to press, and attaches the unit from the
 * address to the pressed one. The outer screen waits for that unit to be read before it mounts the
 * list, whose key is the id, so another unit starts with an empty search. A press posts at once,
 * without a further question, and hands over the notice and the way back along with the call.
 */
import { api } from "@/core/api";
import { inLine, useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { FormGate } from "@/shell/kits/form";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { refreshSetup } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import { groupByBuilding, type UnitListItem, useUnitRows } from "../data/unitRows";

/** Finds the apartment that a cellar or a parking space belongs to. Both keep accounts of their own. */
export function AttachScreen() {
  const { unit } = useParams("unit");
  const t = useT("mobile.setup.attach");
  return (
    <FormGate title={t("title")} read={useNamedUnit(unit)}>
      {({ id, reference }) => <Apartments key={id} unit={id} reference={reference} />}
    </FormGate>
  );
}

function Apartments({ unit, reference: attached }: { unit: string; reference: string }) {
  const t = useT("mobile.setup.attach");
  const words = useT("mobile.units");
  const goBack = useGoBack();
  const search = useSearch();
  // The unit itself is left out, since it cannot belong to itself, and so are units that are no
  // longer active.
  const keep = ({ id, isActive }: UnitListItem) => isActive && id !== unit;
  const units = useUnitRows({ search: search.settled, view: "all", order: "reference", keep });
  const { send } = useWrite(refreshSetup, (key) => t(key === "ok" ? "ok" : "refused"));
  // The path names the unit being attached, the body the one it goes to; exchanged, the two would
  // be attached the wrong way round. The reference here is that of the pressed unit, which is why
  // the prop of the same name goes by another name above.
  const attachTo = ({ id, reference }: UnitListItem) =>
    void send({
      call: () =>
        api.post("/units/{unit_id}/attach/", { path: { unit_id: unit }, body: { attached_to_id: id } }),
      done: t("done", { reference }),
      next: goBack,
    });
  return (
    <ListFrame
      title={t("title")}
      closes
      list={units}
      sections={groupByBuilding(units.rows, words("noBuilding"))}
      renderRow={(each) => (
        // An owner of several units is told from the reference alone.
        <Row
          title={inLine(each.reference, each.contactName ?? words("noContact"))}
          subtitle={each.type}
          onPress={() => attachTo(each)}
          testID={`unit-${each.reference}`}
        />
      )}
      search={{ ...search, placeholder: words("search") }}
      head={
        <Section>
          <Row icon="units" title={attached} subtitle={t("unit")} />
        </Section>
      }
      firstUse={{ icon: "search", title: t("none") }}
      testID="attach"
    />
  );
}
