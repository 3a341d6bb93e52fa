/*
 * Edits a private copy of the log's filters and writes it to the shared store only when the user
 * applies it. The groups of fields get the copy and a `change` function that merges a part into
 * it, so they hold no filter state themselves. Clearing skips the copy and stores the empty set at
 * once. Leaving the sheet in another way drops the edits.
 */
import { useState } from "react";
import { useT, ZONE } from "@/core/messages";
import { useTeam } from "@/features/team/data/staff";
import { useGoBack } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { optionOf } from "@/shell/kits/form/options";
import { useCan, useDayIn } from "@/shell/me";
import { Button, DateField, FieldGroup, MenuPicker } from "@/ui";
import { useActivityActions, useActivityTargetTypes } from "../data/activity";
import {
  ACTOR_TYPES,
  type ActivityFilters,
  CATEGORIES,
  NO_FILTERS,
  useActivityFilters,
} from "../data/activityFilters";

/** Narrows the log; nothing changes before it is applied. */
export function ActivityFilterSheet() {
  const t = useT("syndics.activity");
  const office = useT("mobile.office");
  const goBack = useGoBack();
  const store = useActivityFilters();
  // The store is read as the starting value only; later changes to it don't reach an open sheet.
  const [filters, setFilters] = useState(store.filters);
  // Merges into the filters of the current render, so two calls in one handler would lose the
  // first. Fields that change together must go into a single call, as `Who` and `What` do.
  const change = (part: Partial<ActivityFilters>) => setFilters({ ...filters, ...part });
  // Both buttons end here: the filters are stored first, then the sheet closes.
  const close = (chosen: ActivityFilters) => {
    store.set(chosen);
    goBack();
  };
  return (
    <SheetFrame
      title={office("filter")}
      foot={
        <>
          <Button label={office("apply")} onPress={() => close(filters)} testID="activity-filters-apply" />
          <Button variant="plain" label={t("clearFilters")} onPress={() => close(NO_FILTERS)} />
        </>
      }
      testID="activity-filters"
    >
      <Period filters={filters} change={change} />
      <FieldGroup>
        <Who filters={filters} change={change} />
        <What filters={filters} change={change} />
      </FieldGroup>
    </SheetFrame>
  );
}

type Props = { filters: ActivityFilters; change: (part: Partial<ActivityFilters>) => void };

/**
 * Each day limits the other, so the period can't be picked back to front: with the end at 10 May,
 * the start can be 10 May at the latest. Without an end, today is the limit.
 */
function Period({ filters: { occurred_after: from, occurred_before: to }, change }: Props) {
  const t = useT("syndics.activity");
  const clear = useT("mobile.office")("clear");
  // Today is taken in `ZONE` and not in the device's own time zone, where it may already be
  // another day.
  const today = useDayIn(ZONE);
  return (
    <FieldGroup footer={t("defaultPeriod")}>
      <DateField
        label={t("filters.from")}
        value={from}
        max={to || today}
        onChange={(day) => change({ occurred_after: day })}
        clearLabel={clear}
        testID="activity-from"
      />
      <DateField
        label={t("filters.to")}
        value={to}
        min={from || undefined}
        max={today}
        onChange={(day) => change({ occurred_before: day })}
        clearLabel={clear}
        testID="activity-to"
      />
    </FieldGroup>
  );
}

/**
 * A new actor type also resets the chosen member of staff, who might not belong to it. Choosing a
 * member leaves the type alone.
 */
function Who({ filters, change }: Props) {
  const t = useT("syndics.activity");
  const seesTeam = useCan()("team.see");
  const types = ACTOR_TYPES.map((key) => ({ key, label: t(`actorType.${key}`) }));
  return (
    <>
      <MenuPicker
        label={t("chips.label")}
        value={filters.actor_type}
        options={[{ key: "", label: t("chips.all") }, ...types]}
        onChange={(type) => change({ actor_type: type, actor: "" })}
        testID="activity-actor-type"
      />
      {seesTeam && <StaffPicker value={filters.actor} onChange={(actor) => change({ actor })} />}
    </>
  );
}

/**
 * A component of its own so that the team is read only when it is rendered, which `Who` does just
 * for those who may see the team.
 */
function StaffPicker({ value, onChange }: { value: string; onChange: (id: string) => void }) {
  const t = useT("syndics.activity.filters");
  const staff = useTeam("all", "").rows.map(optionOf);
  if (!staff.length) return null;
  return (
    <MenuPicker
      label={t("staff")}
      value={value}
      options={[{ key: "", label: t("allStaff") }, ...staff]}
      onChange={onChange}
      testID="activity-staff"
    />
  );
}

/**
 * Choosing a category narrows the actions below it and resets the chosen action in the same
 * change, because that action may no longer be in the list. The pickers for actions and records
 * are left out while they have no choices.
 */
function What({ filters, change }: Props) {
  const t = useT("syndics.activity");
  const { category } = filters;
  const actions = (useActivityActions().data?.results ?? [])
    .filter((action) => !category || action.category === category)
    .map(({ code, label }) => ({ key: code, label }));
  // Record types are not tied to a category, so they stay the same whichever one is chosen.
  const types = (useActivityTargetTypes().data?.results ?? []).map(({ type, label }) => ({
    key: type,
    label,
  }));
  const categories = CATEGORIES.map((key) => ({ key, label: t(`category.${key}`) }));
  return (
    <>
      <MenuPicker
        label={t("filters.category")}
        value={category}
        options={[{ key: "", label: t("filters.allCategories") }, ...categories]}
        onChange={(chosen) => change({ category: chosen, action: "" })}
        testID="activity-category"
      />
      {actions.length > 0 && (
        <MenuPicker
          label={t("filters.action")}
          value={filters.action}
          options={[{ key: "", label: t("filters.allActions") }, ...actions]}
          onChange={(action) => change({ action })}
          testID="activity-action"
        />
      )}
      {types.length > 0 && (
        <MenuPicker
          label={t("filters.record")}
          value={filters.target_type}
          options={[{ key: "", label: t("filters.allRecords") }, ...types]}
          onChange={(type) => change({ target_type: type })}
          testID="activity-record"
        />
      )}
    </>
  );
}
