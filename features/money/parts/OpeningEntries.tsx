/*
 * Shows who entered the opening amount of the pot that now stands, and below it the entries that
 * it replaced.
 */
import { inLine, useDate, useMoment, useMoney, useT } from "@/core/messages";
import { Row, Section } from "@/ui";
import type { PotOpening, PotOpeningEntry } from "../data/pot";

type Props = {
  opening: PotOpening;
  /** Under the form that corrects it: what is typed there hides what stands. */
  corrected?: boolean;
};

/** Who entered the opening of the pot, and every amount that was corrected since. */
export function OpeningEntries({ opening: { current, history }, corrected = false }: Props) {
  const t = useT("syndics.pot.opening");
  const money = useMoney();
  const date = useDate();
  const { full: moment } = useMoment();
  // Has to stay below the hooks: returning before them would change their number between renders
  // once an opening exists.
  if (!current) return null;

  // An entry without created_by is worded as made by support, so the row still says when it was
  // entered.
  const who = ({ created_by, created_at }: PotOpeningEntry) =>
    created_by
      ? t("by", { name: created_by.name, moment: moment(created_at) })
      : t("bySupport", { moment: moment(created_at) });
  // An empty reason is passed on as it is, without the words around it.
  const why = ({ reason }: PotOpeningEntry) => reason && t("reason", { reason });
  // The current entry has its own row above, so it is taken out here by id. With entries 1, 2 and
  // 3 and 3 current, 1 and 2 remain in the order they came; if nothing remains, the history
  // section is left out.
  const before = history.filter(({ id }) => id !== current.id);
  return (
    <>
      <Section>
        <Row
          title={who(current)}
          subtitle={why(current)}
          wholeSubtitle
          value={corrected ? money.full(current.amount) : undefined}
          valueTone="default"
        />
      </Section>
      {before.length > 0 && (
        <Section title={t("history")}>
          {before.map((entry) => (
            <Row
              key={entry.id}
              icon="history"
              title={money.full(entry.amount)}
              titleTone="secondary"
              subtitle={inLine(t("asOf", { date: date(entry.as_of, "long") }), who(entry), why(entry))}
              wholeSubtitle
            />
          ))}
        </Section>
      )}
    </>
  );
}
