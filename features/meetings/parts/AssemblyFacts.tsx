/*
 * Sums up an assembly: its time and place, when its invitations were made, how many were handed
 * over and who came.
 */
import { useMoment, useT } from "@/core/messages";
import { Facts } from "@/shell/kits/record/facts";
import { Row } from "@/ui";
import type { Assembly } from "../data/assemblies";
import { useDayAndHour } from "./useWhen";

/** When and where, how many invitations were handed over, and who came. */
export function AssemblyFacts({ assembly }: { assembly: Assembly }) {
  const t = useT("syndics.assemblies");
  const made = useT("mobile.assemblies")("invitationsMade");
  const dayAndHour = useDayAndHour();
  const moment = useMoment();
  // `producedAt` is null until invitations exist, and is then passed on as it is instead of being
  // formatted.
  const { place, counts, invitations_produced_at: producedAt } = assembly;
  // These figures come ready from the assembly and aren't counted here. With 10 units and 7 given,
  // the value tells 7 of 10 and the subtitle the rest.
  const { count, given, not_given, present, represented, absent } = counts;
  return (
    <Facts
      title={t("frame.facts")}
      list={[
        [t("frame.when"), dayAndHour(assembly, "long")],
        [t("frame.place"), place || "—"],
        [made, producedAt && moment.full(producedAt)],
      ]}
    >
      <Row
        title={t("frame.invitations")}
        subtitle={t("list.figures.notGiven", { count: not_given, n: not_given })}
        value={t("frame.given", { given, count })}
        ltrValue={false}
      />
      <Row
        title={t("frame.presence")}
        subtitle={t("frame.presenceHint", { present, represented, absent })}
        wholeSubtitle
      />
    </Facts>
  );
}
