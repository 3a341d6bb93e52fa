/*
 * Shows what saving a visit does to the date of the next one. When the server's proposal says that
 * the visit is not the latest, a banner replaces the field; otherwise the field shows the user's
 * day, else the proposed one, else nothing. A proposal that failed to load adds a retry row, and
 * the field stays usable meanwhile.
 */
import { useDate, useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { FailedRow, type Read } from "@/shell/kits/read";
import { Banner, DateField, FieldGroup, Section } from "@/ui";
import type { Equipment } from "../data/equipment";
import { chosenNext, type VisitDraft } from "../data/visitDraft";
import type { NextServiceProposal } from "../data/visits";

type Props = { form: FormOf<VisitDraft>; machine: Equipment; proposal: Read<NextServiceProposal> };

/** What a new visit makes of the next one: the day proposed, another, or none. An earlier visit changes nothing. */
export function NextVisitField({ form, machine, proposal: { data, error, refetch } }: Props) {
  const t = useT("syndics.equipment.dialogs.visit");
  const noNext = useT("mobile.upkeep.visitForm")("noNext");
  const date = useDate();
  const help = useHelp(machine);
  const { servicedOn, next } = form.draft;
  const planned = machine.next_service_on;
  // `data` is tested first, so a proposal that is still loading or has failed leads to the field
  // and not to the banner.
  if (data && !data.is_latest) {
    const message = planned ? t("earlier", { date: date(planned, "long") }) : t("earlierNone");
    return (
      <FieldGroup>
        <Banner boxed icon="info" message={message} />
      </FieldGroup>
    );
  }
  // Without a proposal the present day stays, unless another is chosen.
  const kept = planned && data && !data.next_service_on ? date(planned, "long") : noNext;
  // With 1 March planned and a proposal without a day, the empty field shows 1 March as its
  // placeholder; with nothing planned it shows the words for no next visit.
  return (
    <>
      <FieldGroup footer={data && help(data)}>
        <DateField
          label={t("next")}
          {...form.field("next")}
          value={next ?? data?.next_service_on ?? ""}
          min={servicedOn}
          // Until the answer is there, nobody knows that there is none.
          placeholder={data ? kept : ""}
          onChange={(day) => form.change({ next: chosenNext(day, data?.next_service_on) })}
          clearLabel={noNext}
        />
      </FieldGroup>
      {!data && !!error && (
        <Section>
          <FailedRow error={error} onRetry={() => void refetch()} />
        </Section>
      )}
    </>
  );
}

/**
 * An interval that is null or 0 is written as a dash.
 */
function useHelp({ service_interval_months: months }: Equipment) {
  const t = useT("syndics.equipment");
  const date = useDate();
  return ({ next_service_on: next }: NextServiceProposal): string =>
    next
      ? t("dialogs.visit.nextHelp", {
          date: date(next, "long"),
          interval: months ? t("interval", { count: months }) : "—",
        })
      : t("dialogs.visit.nextHelpNone");
}
