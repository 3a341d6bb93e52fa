/*
 * Puts together the follow-up page of one unit. The id from the address drives the arrears read,
 * which RecordScreen waits for; the banners, the head and the blocks then share that one record.
 * Timeline gets only the id and does its own reading.
 */
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordScreen } from "@/shell/kits/record";
import { useReadAgain } from "@/shell/refresh";
import { useUnitArrears } from "../data/arrears";
import { ChequesBlock, NextBlock, OwedBlock, PapersBlock } from "../parts/FollowUpBlocks";
import { FollowUpBanners, FollowUpHead } from "../parts/FollowUpHead";
import { Timeline } from "../parts/Timeline";

/** Everything about having one unit pay: whom to call, what it owes, and what was done so far. */
export function FollowUpScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.followUp");
  const { data, error } = useUnitArrears(id);
  // Names both reads, because the timeline isn't part of the arrears. With the unit's key alone, a
  // refresh would leave old entries below new figures.
  const refresh = useReadAgain(keys.reminders.unit(id), keys.reminders.timeline(id));
  return (
    <RecordScreen
      read={{ data, error, refetch: refresh }}
      title={({ unit }) => t("title", { reference: unit.reference })}
      notFound={t("notFound")}
      testID="follow-up"
    >
      {(arrears) => (
        <>
          <FollowUpBanners {...arrears} />
          <FollowUpHead arrears={arrears} />
          <NextBlock arrears={arrears} />
          <OwedBlock arrears={arrears} />
          <ChequesBlock arrears={arrears} />
          <PapersBlock arrears={arrears} />
          <Timeline unitId={id} />
        </>
      )}
    </RecordScreen>
  );
}
