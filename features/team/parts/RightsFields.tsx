import { useT } from "@/core/messages";
import { Row, Section, SwitchRow } from "@/ui";
import {
  type Codes,
  mayTurn,
  type RightSwitch,
  type RightsSection,
  seeAll,
  toggleCode,
} from "../data/rights";

/** The one right whose name does not tell how far it reaches. */
const SENSITIVE = "amounts.change";

type Props = {
  sections: readonly RightsSection[];
  codes: Codes;
  onChange: (codes: Codes) => void;
  onClear: () => void;
  /** The member's rights that the editor doesn't hold: they stay on. */
  kept: Codes;
  mayGive: (code: string) => boolean;
};

/** Every right there is, one switch each. What the editor may not give is shown, and locked. */
export function RightsFields({ sections, codes, onChange, onClear, kept, mayGive }: Props) {
  const t = useT("syndics.team.rights");
  const isOpen = (code: string) => mayTurn(sections, codes, mayGive, code);
  // What is on can be taken back.
  const isLocked = (code: string) => !codes.includes(code) && !isOpen(code);
  const helpOf = ({ code }: RightSwitch) => {
    if (kept.includes(code)) return t("kept");
    if (isLocked(code)) return t("notYours");
    return code === SENSITIVE ? t("sensitiveHint") : undefined;
  };
  return (
    <>
      <Section>
        <Row
          icon="show"
          title={t("seeAll")}
          onPress={() => onChange(seeAll(sections, codes, isOpen, kept))}
          testID="see-all"
        />
        <Row icon="close" title={t("clearAll")} onPress={onClear} testID="clear-all" />
      </Section>
      {sections.map((section) => (
        <Section key={section.code} title={section.label}>
          {section.switches.map((right) => (
            <SwitchRow
              key={right.code}
              name={right.code}
              label={right.label}
              spoken={t("cellLabel", { section: section.label, switch: right.label })}
              supporting={helpOf(right)}
              value={codes.includes(right.code)}
              locked={kept.includes(right.code) || isLocked(right.code)}
              onChange={(next) => onChange(toggleCode(sections, codes, right.code, next, kept))}
              testID={`right-${right.code}`}
            />
          ))}
        </Section>
      ))}
    </>
  );
}
