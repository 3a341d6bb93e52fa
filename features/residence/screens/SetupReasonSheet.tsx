/*
 * Asks for a reason, and for what becomes of attached units, before a record is undone or refused.
 * The address gives the kind and the id; `SetupReasonRecord` finds the record and hands it to
 * `ReasonForm` with its attached units. The kind then decides the texts, whether a reason is
 * required, and which `send` and `refresh` the form uses. Text and unit choices share one draft,
 * from which the request body is built.
 */
import type { Named } from "@/core/api";
import { useT } from "@/core/messages";
import type { UnitReference } from "@/features/units/data/units";
import { useParams } from "@/shell/addresses";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { isReason, REASON_MAX, ReasonField } from "@/shell/kits/form/fields";
import { FieldError, FieldGroup, MenuPicker } from "@/ui";
import {
  ATTACHED_UNIT_ACTIONS,
  type AttachedUnitAction,
  isSetupReasonKind,
  reasonRequired,
  type SetupReasonKind,
  setupReason,
  type UnitOffBody,
} from "../data/setupReasons";
import { SetupReasonRecord } from "../parts/SetupReasonRecord";

/** The most that may be said of an amount that was withdrawn. */
const NOTE_MAX = 300;

type Draft = {
  reason: string;
  /** By the unit's id; a unit that nobody touched stays attached. */
  attachedUnits: Record<string, AttachedUnitAction>;
};

/**
 * One object serves every opening of the sheet, so changes must build new objects, as the unit
 * picker does by spreading `attachedUnits`.
 */
const untouched: Draft = { reason: "", attachedUnits: {} };

/** Undoes or refuses something in the residence's own records. The reason stays with it. */
export function SetupReasonSheet() {
  const { kind: asked, id, parent } = useParams("kind", "id", "parent");
  const t = useT("mobile.setup.reason");
  // The kind comes from the address and can be any text; one that is not known is handled as
  // `unit-off`.
  const kind = isSetupReasonKind(asked) ? asked : "unit-off";
  // The key joins kind and id, so another record mounts a new form. Without it, a reason typed for
  // one record could remain for the next.
  return (
    <SetupReasonRecord key={`${kind} ${id}`} kind={kind} id={id} parent={parent} title={t(`submit.${kind}`)}>
      {({ attached = [], ...record }) => (
        <ReasonForm kind={kind} record={record} attached={attached} parent={parent} />
      )}
    </SetupReasonRecord>
  );
}

type Props = {
  kind: SetupReasonKind;
  record: Named;
  attached: readonly UnitReference[];
  parent: string;
};

function ReasonForm({ kind, record, attached, parent }: Props) {
  // Decides three things that must agree: whether an empty reason blocks sending, which label the
  // field has, and whether its limit is `REASON_MAX` or `NOTE_MAX`.
  const required = reasonRequired(kind);
  const t = useT("mobile.setup.reason");
  const label = record.name;
  const { send, refresh } = setupReason(kind);

  const edit = useDraft(untouched);
  const { reason, attachedUnits } = edit.draft;
  // The same default feeds the picker and the request, so what is shown for an untouched unit is
  // also what is sent.
  const actionOf = (unitId: string) => attachedUnits[unitId] ?? "LEAVE";
  const form = useForm(edit, {
    issues: { reason: required && !isReason(reason) && t("reasonMissing") },
    // Every attached unit is named, touched or not: with units a and b and only a set to `DETACH`,
    // the list holds a with `DETACH` and b with `LEAVE`. With no attached units the list is
    // undefined, not empty.
    body: (): UnitOffBody => ({
      reason: reason.trim(),
      attached_units: attached.length
        ? attached.map((each) => ({ unit_id: each.id, action: actionOf(each.id) }))
        : undefined,
    }),
    send: (body, idempotencyKey) => send(record.id, { body, idempotencyKey }, parent),
    refresh,
    notice: () => t(`done.${kind}`, { label }),
  });

  const words = { LEAVE: t("attachedLeave"), DETACH: t("attachedDetach"), SWITCH_OFF: t("attachedOff") };
  const options = ATTACHED_UNIT_ACTIONS.map((key) => ({ key, label: words[key] }));
  return (
    <SheetPage
      title={t(`title.${kind}`, { label })}
      body={t(`body.${kind}`)}
      form={form}
      submit={t(`submit.${kind}`)}
      destructive
      testID="setup-reason"
    >
      <FieldGroup>
        <ReasonField
          label={t(required ? "reason" : "reasonOptional")}
          {...form.field("reason")}
          maxLength={required ? REASON_MAX : NOTE_MAX}
        />
      </FieldGroup>
      <FieldGroup title={t("attached")}>
        {attached.map(({ id: unitId, reference }) => (
          <MenuPicker
            key={unitId}
            label={reference}
            value={actionOf(unitId)}
            options={options}
            onChange={(action) => edit.change({ attachedUnits: { ...attachedUnits, [unitId]: action } })}
            testID={`attached-${reference}`}
          />
        ))}
      </FieldGroup>
      {attached.length > 0 && <FieldError name="attachedUnits" error={form.field("attachedUnits").error} />}
    </SheetPage>
  );
}
