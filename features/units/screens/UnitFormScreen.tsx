/*
 * Runs the unit form in two modes: with an id in the address it edits that unit, without one it
 * creates a unit. UnitFormScreen gathers the reads behind a FormGate and mounts EditUnit or
 * NewUnit once the gate hands over the results. Both keep their fields in a draft from useDraft,
 * pass it to useForm with the rules from useUnitRules, and build the request body from it, for a
 * POST or a PATCH. A changeable past told in rows is taken out of the record before editing when
 * the account may not see charges.
 */
import { api, type Named } from "@/core/api";
import { useT } from "@/core/messages";
import { ownerMatches } from "@/features/owners/data/ownerDraft";
import { unitHref, useGivenTab, useGoBack, useGoOn, useParams } from "@/shell/addresses";
import { useAsOpened } from "@/shell/kits/again";
import { useBuildings } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { followList } from "@/shell/kits/form/draft";
import { given, optional, together } from "@/shell/kits/read";
import { useUnitRecord } from "@/shell/kits/record/unitReads";
import { useCan, useMe } from "@/shell/me";
import { historyBody, type OpeningHistoryRow, useOpeningHistory } from "../data/opening";
import { waitingOf } from "../data/start";
import { useUnitTypeChoices } from "../data/typeChoices";
import { createUnitBody, emptyUnit, NO_BUILDING, patchUnitBody, unitDraftOf } from "../data/unitDraft";
import type { UnitRecord } from "../data/units";
import { ApartmentField } from "../parts/ApartmentField";
import { DraftOwners } from "../parts/DraftOwners";
import { UnitFields, UnitUseFields } from "../parts/UnitFields";
import { UnitOpeningFields } from "../parts/UnitOpeningFields";
import { useUnitRules } from "../parts/useUnitRules";

/** A new unit with its owners and its past, or the facts of one that is there. */
export function UnitFormScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.setup.unit");
  const unit = useUnitRecord(id, !!id);
  // While unit.data is undefined both flags come out false, so the form counts the past as neither
  // told in rows nor hidden.
  const opening = useChangeableOpening(unit.data);
  const types = useUnitTypeChoices();
  // The order of these reads is the order of the tuple that the gate's children take apart below,
  // so a read put in the middle shifts the ones after it. For a new unit the fourth entry is false
  // instead of a read, and the missing record is what selects NewUnit.
  const read = together(
    given(useMe()),
    optional(useBuildings()),
    // An edit has the type that the unit has.
    id ? optional(types) : types,
    !!id && unit,
    opening.isToldInRows && opening.rows,
  );
  return (
    <FormGate title={t(id ? "titleEdit" : "titleNew")} read={read}>
      {([me, buildings, _types, record, rows]) =>
        record ? (
          <EditUnit
            key={id}
            unit={opening.isHidden ? { ...record, opening: null } : record}
            rows={rows?.results}
          />
        ) : (
          <NewUnit building={me.all_buildings ? undefined : buildings?.results[0]} />
        )
      }
    </FormGate>
  );
}

/** The rows that a unit's past was told in; they open with the form as long as they can still be changed. */
function useChangeableOpening(unit: UnitRecord | undefined) {
  const maySee = useCan()("charges.see");
  // A changeable HISTORY opening sets isToldInRows for an account with charges.see and isHidden
  // for one without it. With another creation, or an opening that can't be changed, both are
  // false.
  const isHistory = unit?.opening?.changeable === true && unit.opening.creation === "HISTORY";
  // TypeScript narrows `unit` through these two constants, which is why `unit.id` needs no check
  // below. That works only while they are const and the parameter isn't reassigned.
  const isToldInRows = isHistory && maySee;
  // A hook has to run on each render, so the flag decides which id it gets and not whether it is
  // called.
  return {
    isToldInRows,
    isHidden: isHistory && !maySee,
    rows: useOpeningHistory(isToldInRows ? unit.id : ""),
  };
}

/**
 * Starts with the first building of the list for an account that is limited to some buildings. An
 * account for all buildings passes undefined, and the draft then begins with NO_BUILDING.
 */
function NewUnit({ building }: { building: Named | undefined }) {
  const t = useT("mobile.setup.unit");
  const opening = useT("syndics.unitForm.start");
  const edit = useDraft(emptyUnit({ buildingId: building?.id ?? NO_BUILDING }));
  const { draft } = edit;
  const tab = useGivenTab("units");
  const goOn = useGoOn();
  const { rules, after, sentRows, keepRows } = useUnitRules(draft);
  const me = useMe();
  // throwOnError makes a failed refetch reject instead of resolving with older data, so a start
  // that couldn't be read again doesn't pass for an unchanged one.
  const hasSameStart = useAsOpened(waitingOf(me.data), async () =>
    waitingOf((await me.refetch({ throwOnError: true })).data),
  );
  const form = useForm(edit, {
    ...rules,
    // Before the residence has started a past is told without the year, which is charged on top; afterwards with it.
    restsOn: draft.creation === "NEW" ? null : hasSameStart,
    body: (confirmed) => createUnitBody(draft, confirmed),
    ...after("saved", ({ id }) => goOn(unitHref(tab, id))),
    // keepRows comes before the request goes out; sentRows from the same hook is what the opening
    // fields get.
    send: (body, idempotencyKey) => {
      keepRows();
      return api.post("/units/", { body, idempotencyKey, needs: "id" });
    },
    // Another error code gives null and so gets no offer to go on anyway. Two matching owners make
    // three lines: the explanation, then both names.
    overrule: ({ code, extra }) =>
      code === "POSSIBLE_DUPLICATE_OWNER"
        ? {
            lines: [t("duplicate"), ...ownerMatches(extra).map(({ name }) => name)],
            anyway: t("anyway"),
          }
        : null,
  });
  // NEW falls to existedHelp here too, but the hint below uses this key only when the creation
  // isn't NEW.
  const pastHelp = draft.creation === "HISTORY" ? "historyHelp" : "existedHelp";
  return (
    <FormPage
      title={t("titleNew")}
      form={form}
      submit={t("save")}
      // What a colleague's start has changed is what the past has to hold.
      hint={
        form.told.isNews && draft.creation !== "NEW"
          ? { tone: "warning", lines: [opening(pastHelp)] }
          : t("newNote")
      }
      testID="unit-form"
    >
      <UnitFields form={form} />
      <UnitUseFields form={form}>
        <ApartmentField form={form} />
      </UnitUseFields>
      {/* Over the owners, whom every unit needs: nobody charges a year that was never in sight. */}
      <UnitOpeningFields form={form} sentRows={sentRows} />
      <DraftOwners form={form} />
    </FormPage>
  );
}

/**
 * The rows are undefined when the past isn't told in rows, and also when the account may not see
 * charges.
 */
type EditProps = { unit: UnitRecord; rows: readonly OpeningHistoryRow[] | undefined };

/**
 * Mounted with the unit's id as its key, so another id gives a fresh draft instead of carrying
 * over what was typed for the unit before.
 */
function EditUnit({ unit, rows }: EditProps) {
  const t = useT("mobile.setup.unit");
  const waitingNote = useT("syndics.unitForm")("editNoteWaiting");
  const edit = useDraft(unitDraftOf(unit, rows), {
    edits: true,
    groups: [
      ["buildingId", "floor"],
      ["use", "occupantName", "occupantPhone"],
      ["creation", "startSide", "startAmount", "history"],
    ],
    lists: ({ history }, now, start) => ({
      history: followList(history, now.history, start.history, (row) => historyBody([row])),
    }),
  });
  const { draft } = edit;
  const goBack = useGoBack();
  // False for a null opening as well, which is what an account without charges.see gets for a
  // hidden past. The opening fields then stay off the form and the hint is the plain edit note.
  const changeable = unit.opening?.changeable === true;
  const { rules, after, sentRows, keepRows } = useUnitRules(draft, unit);
  const form = useForm(edit, {
    ...rules,
    unchanged: t("nothing"),
    // Once the residence has started, a past that was typed goes no more with the rest.
    does: String(changeable),
    body: () => patchUnitBody(unit, draft, rows),
    send: (body, idempotencyKey) => {
      keepRows();
      const path = { unit_id: unit.id };
      return api.patch("/units/{unit_id}/", { path, body, idempotencyKey, needs: "id" });
    },
    ...after("savedEdit", goBack),
  });
  return (
    <FormPage
      title={t("titleEdit")}
      form={form}
      submit={t("saveEdit")}
      hint={changeable ? waitingNote : t("editNote")}
      testID="unit-form"
    >
      <UnitFields form={form} unit={unit} />
      <UnitUseFields form={form} />
      {changeable && <UnitOpeningFields form={form} unit={unit} sentRows={sentRows} />}
    </FormPage>
  );
}
