/*
 * Asks for a reason and sends it to whichever action the address names. The kind chooses the
 * wording, whether the reason is required, how long it may be and which call is made. Switching
 * off a unit needs one thing more: the unit is read, and for every unit attached to it the user
 * can choose what becomes of it.
 */
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { isReason, REASON_MAX, ReasonField } from "@/shell/kits/fields";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { PartlyLoaded } from "@/shell/kits/read";
import { refreshSetup } from "@/shell/refresh";
import { FieldError, FieldGroup, MenuPicker } from "@/ui";
import {
  ATTACHED_UNIT_ACTIONS,
  type AttachedUnitAction,
  isSetupReasonKind,
  reasonRequired,
  setupReason,
  type UnitOffBody,
} from "../data/setupReasons";
import { useUnitRecord } from "../data/units";

/** The most that may be said of an amount that was withdrawn. */
const NOTE_MAX = 300;

/**
 * Only units whose choice was changed have an entry; the others are filled in when the body is
 * built.
 */
type Draft = {
  reason: string;
  /** By the unit's id; a unit that nobody touched stays attached. */
  attachedUnits: Record<string, AttachedUnitAction>;
};

const untouched: Draft = { reason: "", attachedUnits: {} };

/** Undoes or refuses something in the residence's own records. The reason stays with it. */
export function SetupReasonSheet() {
  const { kind: asked, id, label, parent } = useParams("kind", "id", "label", "parent");
  // A missing or unknown kind is treated as "unit-off", which also brings in that kind's texts and
  // its read of the unit.
  const kind = isSetupReasonKind(asked) ? asked : "unit-off";
  const required = reasonRequired(kind);
  const t = useT("mobile.setup.reason");
  // The read is enabled only for "unit-off" with an id. For the other kinds the attached units
  // stay an empty list, and no choices are offered.
  const unit = useUnitRecord(id, kind === "unit-off" && !!id);
  const attached = unit.data?.attached_units ?? [];

  const edit = useDraft(untouched);
  const { reason, attachedUnits } = edit.draft;
  // The same default serves the menus and the body, so what is shown for an untouched unit is also
  // what is sent for it.
  const actionOf = (unitId: string) => attachedUnits[unitId] ?? "LEAVE";
  const form = useForm(edit, {
    issues: { reason: required && !isReason(reason) && t("reasonMissing") },
    // Every attached unit is named, touched or not: with two of them and only the first set to
    // DETACH, the second goes along as LEAVE. With none the field is undefined, which JSON leaves
    // out.
    body: (): UnitOffBody => ({
      reason: reason.trim(),
      attached_units: attached.length
        ? attached.map((each) => ({ unit_id: each.id, action: actionOf(each.id) }))
        : undefined,
    }),
    // The call is looked up by kind first and then given the id; the parent from the address goes
    // with it for each kind.
    send: (body, idempotencyKey) => setupReason(kind)(id, { body, idempotencyKey }, parent),
    refresh: refreshSetup,
    notice: () => t(`done.${kind}`, { label }),
  });

  // Each action needs its word here, as the options below take their labels by key.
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
      {unit.isLoadingError && <PartlyLoaded error={unit.error} onRetry={() => void unit.refetch()} />}
    </SheetPage>
  );
}
