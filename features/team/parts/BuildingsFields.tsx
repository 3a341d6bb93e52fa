/*
 * Edits where somebody works: in all buildings, or in those ticked in a list. The state belongs to
 * the caller, and each press hands back a whole `Choice`. The list is mounted, and its buildings
 * asked for, only while `all` is off.
 */
import { useT } from "@/core/messages";
import { useBuildings } from "@/shell/kits/buildings";
import { FailedRow } from "@/shell/kits/read";
import { FieldError, Row, Section, SkeletonRows, SwitchRow } from "@/ui";
import { type Codes, setOf } from "../data/rights";

/**
 * Both halves travel together. With `all` false and `chosen` ["a", "b"], switching all on gives
 * true and ["a", "b"], so switching it off again brings the same two back.
 */
type Choice = { all: boolean; chosen: Codes };

type Props = Choice & {
  onChange: (choice: Choice) => void;
  /** The editor covers all buildings, and may give them. */
  mayChooseAll: boolean;
  /** The role works in chosen buildings only. */
  chosenOnly?: boolean;
  error?: string;
};

/** In which buildings somebody works. The choice is remembered while all are on. */
export function BuildingsFields({ all, chosen, onChange, mayChooseAll, chosenOnly = false, error }: Props) {
  const t = useT("syndics.team.buildings");
  // An editor who may not choose all buildings reads the `limited` text whether `all` is on or
  // off.
  const footer = mayChooseAll ? t(all ? "allHint" : "chosenHint") : t("limited");
  return (
    <Section title={t("chosenTitle")} footer={footer}>
      <SwitchRow
        name="all"
        icon="domain"
        label={t("allTitle")}
        value={all}
        onChange={(next) => onChange({ all: next, chosen })}
        locked={!mayChooseAll || chosenOnly}
        testID="all-buildings"
      />
      {!all && <Buildings chosen={chosen} onChange={(next) => onChange({ all: false, chosen: next })} />}
      <FieldError name="chosen" error={error} />
    </Section>
  );
}

function Buildings({ chosen, onChange }: { chosen: Codes; onChange: (chosen: Codes) => void }) {
  const { data, error, refetch } = useBuildings();
  // The data is tested before the error, so a list that is already there stays on screen even when
  // an error is reported beside it.
  if (!data)
    return error ? <FailedRow error={error} onRetry={() => void refetch()} /> : <SkeletonRows count={3} />;
  // Pressing a ticked building removes it, pressing another adds it: from ["a", "b"], "b" leaves
  // ["a"], while "c" sends ["a", "b", "c"] through `setOf`.
  const turn = (id: string) =>
    onChange(chosen.includes(id) ? chosen.filter((each) => each !== id) : setOf([...chosen, id]));
  return data.results.map(({ id, name }) => (
    <Row
      key={id}
      title={name}
      checked={chosen.includes(id)}
      onPress={() => turn(id)}
      testID={`building-${id}`}
    />
  ));
}
