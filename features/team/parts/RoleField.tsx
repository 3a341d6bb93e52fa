/*
 * Lets an editor fill in a whole role at once and shows which role the current rights match. The
 * path is a circle: a picked role goes through `applyRole` to the caller's `onApply`, the caller
 * passes the new rights back as props, and `roleOf` finds the role again from them. `KeepRole`
 * below leads to the forms for saving and managing roles.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { onLines, useT } from "@/core/messages";
import { roleFormHref, rolesHref } from "@/shell/addresses";
import { useCan, useMe } from "@/shell/me";
import { FieldGroup, MenuPicker, Row, Section } from "@/ui";
import type { Codes } from "../data/rights";
import { type AppliedRole, applyRole, roleOf, useRoleChoices } from "../data/roles";

/**
 * The picker's key for rights that match no role. It must differ from every role's `value`, or the
 * two couldn't be told apart.
 */
const CUSTOM = "custom";

type Props = {
  everything: boolean;
  codes: Codes;
  kept?: Codes;
  /** Offers the roles that make a syndic administrator. */
  mayMakeAdmin: boolean;
  mayGive: (code: string) => boolean;
  onApply: (role: AppliedRole) => void;
};

/** Fills in the rights of a role at once, and tells which role the ticked rights amount to. */
export function RoleField({ everything, codes, kept, mayMakeAdmin, mayGive, onApply }: Props) {
  const t = useT("syndics.team.roles");
  const choices = useRoleChoices();
  // Set only when a role is applied, so the count belongs to the last role picked and stays until
  // the next one.
  const [notGiven, setNotGiven] = useState(0);
  // Stands after the hooks, which must run in the same order on each render. Without choices
  // nothing is drawn, the `KeepRole` rows included.
  if (!choices) return null;
  // Worked out from the rights on each render and never stored, so ticking a single right by hand
  // can turn the role into "custom" or into another one.
  const role = roleOf(choices, everything, codes);
  const offered = choices.filter((choice) => mayMakeAdmin || !choice.everything);
  const options = offered.map(({ value, name }) => ({ key: value, label: name }));
  const apply = (value: string) => {
    const chosen = offered.find((choice) => choice.value === value);
    // Picking the custom entry ends here: it isn't among the offered roles, so the rights stay as
    // they are.
    if (!chosen) return;
    const applied = applyRole(chosen, mayGive, kept);
    setNotGiven(applied.notGiven);
    onApply(applied);
  };
  // Lines that are false drop out. A role for chosen buildings with two rights not given yields
  // three lines: the hint, the buildings and the count of 2.
  const footer = onLines(
    t(role ? "hint" : "customHint"),
    role?.buildings === "CHOSEN" && t("chosenBuildings"),
    notGiven > 0 && t("notYours", { count: notGiven }),
  );
  // The custom entry is offered only while no role matches; once one does, it leaves the menu.
  return (
    <>
      <FieldGroup footer={footer}>
        <MenuPicker
          label={t("label")}
          value={role?.value ?? CUSTOM}
          options={role ? options : [{ key: CUSTOM, label: t("custom") }, ...options]}
          onChange={apply}
          testID="role"
        />
      </FieldGroup>
      {!everything && <KeepRole codes={codes} hasSaved={choices.some(({ saved }) => saved)} />}
    </>
  );
}

/** Keeps the ticked rights as a role of the residence's own. */
function KeepRole({ codes, hasSaved }: { codes: Codes; hasSaved: boolean }) {
  const t = useT("syndics.team.roles");
  const router = useRouter();
  const { data: me } = useMe();
  // Saving and managing roles takes the `team.change` right, and neither is offered in a support
  // session.
  const mayChange = useCan()("team.change") && !me?.is_support_session;
  if (!mayChange) return null;
  // Both links carry the ticked codes along, so the next screen can work with rights that aren't
  // saved yet. With no codes there is nothing to save as a role, and the first row is left out.
  return (
    <Section>
      {codes.length > 0 && (
        <Row
          icon="add"
          title={t("save")}
          onPress={() => router.push(roleFormHref({ codes }))}
          testID="save-role"
        />
      )}
      {hasSaved && (
        <Row
          icon="settings"
          title={t("manage")}
          onPress={() => router.push(rolesHref(codes))}
          testID="manage-roles"
        />
      )}
    </Section>
  );
}
