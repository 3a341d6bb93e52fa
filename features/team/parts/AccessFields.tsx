import { useState } from "react";
import { useT } from "@/core/messages";
import { useMe } from "@/shell/me";
import { FieldGroup, MenuPicker } from "@/ui";
import {
  type Codes,
  mayChooseAll,
  mayGiveCode,
  mayTurn,
  type RightsSection,
  type StaffAccess,
} from "../data/rights";
import { type AppliedRole, withRole } from "../data/roles";
import { BuildingsFields } from "./BuildingsFields";
import { RightsFields } from "./RightsFields";
import { RoleField } from "./RoleField";

type Props = {
  access: StaffAccess;
  onChange: (access: Partial<StaffAccess>) => void;
  sections: readonly RightsSection[];
  /** What the member has and the editor doesn't. */
  kept?: Codes;
  /** As the member was before. */
  before?: StaffAccess;
  /** The rights amount to a role that works in chosen buildings: these come first. */
  chosenOnly?: boolean;
  /** How the choice between some rights and all of them is worded. */
  words: { label: string; everything: string; hint: string };
  buildingError?: string;
};

/** What a member of the team may do, and where: first by role, then right by right. */
export function AccessFields({ access, onChange, sections, kept = [], before, ...props }: Props) {
  const { chosenOnly = false, words, buildingError } = props;
  const ticked = useT("syndics.team.create")("rights.ticked.title");
  const { data: me } = useMe();
  const { everything, codes, all, chosen } = access;
  const isAdmin = me?.is_syndic_admin === true;
  const mayGive = (code: string) => mayGiveCode(me, code);
  const mayHaveAll = mayChooseAll(me) || before?.all === true;
  // All buildings are on because a role brought them: they go with it.
  const [brought, setBrought] = useState(false);
  const apply = (role: AppliedRole) => {
    const own = { ...access, all: all && !brought };
    const next = withRole(own, role, mayHaveAll);
    setBrought(next.all && !own.all);
    onChange(next);
  };
  const clear = () => {
    onChange({ codes: codes.filter((code) => kept.includes(code)), all: all && !brought });
    setBrought(false);
  };
  const buildings = (
    <BuildingsFields
      all={all}
      chosen={chosen}
      onChange={(choice) => {
        setBrought(false);
        onChange(choice);
      }}
      // A role took them away: the member may have them back.
      mayChooseAll={mayChooseAll(me) || (mayHaveAll && !all)}
      chosenOnly={chosenOnly}
      error={buildingError}
    />
  );
  return (
    <>
      <RoleField
        everything={everything}
        codes={codes}
        kept={kept}
        mayMakeAdmin={isAdmin}
        // No right comes without those that it requires.
        mayGive={(code) => mayTurn(sections, kept, mayGive, code)}
        onApply={apply}
      />
      {chosenOnly && buildings}
      <FieldGroup footer={words.hint}>
        <MenuPicker
          label={words.label}
          value={everything ? "everything" : "ticked"}
          options={[
            { key: "ticked", label: ticked },
            ...(isAdmin || before?.everything ? [{ key: "everything", label: words.everything }] : []),
          ]}
          onChange={(mode) => onChange({ everything: mode === "everything" })}
          testID="rights-mode"
        />
      </FieldGroup>
      {!everything && (
        <>
          <RightsFields
            sections={sections}
            codes={codes}
            onChange={(next) => onChange({ codes: next })}
            onClear={clear}
            kept={kept}
            mayGive={mayGive}
          />
          {!chosenOnly && buildings}
        </>
      )}
    </>
  );
}
