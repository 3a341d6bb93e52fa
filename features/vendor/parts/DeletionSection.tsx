/*
 * Shows a pending request for deletion with a way to withdraw it, or else how the last one ended
 * and whether a new one can be made. `DeletionSection` checks the right first, so that `Deletion`
 * and its read are mounted only for those who have it. `Pending` and `Past` word the request, with
 * days from `useDayOf`.
 */
import { useRouter } from "expo-router";
import { dayIn, type IsoInstant } from "@/core/format";
import { onLines, useDate, useT } from "@/core/messages";
import { ASK_DELETION } from "@/shell/addresses";
import { ReadSection } from "@/shell/kits/read";
import { type MeRecord, useZone } from "@/shell/me";
import { Row } from "@/ui";
import { type DeletionRequest, isPending, mayAskDeletion, useDeletionState } from "../data/deletion";
import { useWithdrawDeletion } from "./useWithdrawDeletion";

/** Where the request to delete the residence stands, and the way to make one. */
export function DeletionSection({ me }: { me: MeRecord }) {
  return mayAskDeletion(me) && <Deletion residence={me.syndic?.display_name ?? ""} />;
}

function Deletion({ residence }: { residence: string }) {
  const t = useT("syndics.residenceDeletion.card");
  const router = useRouter();
  const state = useDeletionState();
  // Stays empty until the state is read.
  const footer = state.data && t(isPending(state.data) ? "while" : "after");
  return (
    <ReadSection read={state} title={t("title")} footer={footer} skeletons={1}>
      {({ request, can_request }) => {
        // A pending request takes the whole section, whatever `can_request` says. Below this line
        // the request is null or has another status.
        if (request?.status === "PENDING") return <Pending request={request} />;
        // Serves either way: as the subtitle of the row that asks, or alone as information where
        // asking is not possible.
        const description = t("description", { name: residence });
        return (
          <>
            {request && <Past request={request} />}
            {can_request ? (
              <Row
                icon="trash"
                title={t("ask")}
                subtitle={description}
                wholeSubtitle
                destructive
                onPress={() => router.push(ASK_DELETION)}
                testID="deletion-ask"
              />
            ) : (
              <Row icon="info" title={description} />
            )}
          </>
        );
      }}
    </ReadSection>
  );
}

/**
 * The day depends on the zone: 23:30 UTC on 5 March is already 6 March at UTC+1. Without an
 * instant the text is empty.
 */
function useDayOf() {
  const date = useDate();
  const zone = useZone();
  return (at: IsoInstant | null) => (at ? date(dayIn(at, zone), "long") : "");
}

function Pending({ request }: { request: DeletionRequest }) {
  const t = useT("syndics.residenceDeletion.card");
  const dayOf = useDayOf();
  const withdraw = useWithdrawDeletion();
  const { requested_at, requested_by_name: name, reason } = request;
  // The reason is added only if one was given.
  const told = onLines(
    t("pendingBody", { date: dayOf(requested_at), name }),
    reason && t("yourReason", { reason }),
  );
  return (
    <>
      <Row icon="history" title={t("pendingTitle")} subtitle={told} wholeSubtitle testID="deletion-pending" />
      <Row icon="cancel" title={t("withdraw")} destructive onPress={withdraw} testID="deletion-withdraw" />
    </>
  );
}

/** How the last request ended. Of other ends there is nothing to tell. */
function Past({ request: { status, decided_at, decision_note } }: { request: DeletionRequest }) {
  const t = useT("syndics.residenceDeletion.card");
  // Worked out before the status is looked at, because hooks must run at each render.
  const date = useDayOf()(decided_at);
  if (status === "WITHDRAWN")
    return <Row icon="history" title={t("withdrawnTitle", { date })} testID="deletion-past" />;
  if (status !== "REJECTED") return null;
  return (
    <Row
      icon="info"
      title={t("rejectedTitle")}
      subtitle={t("rejectedBody", { date, note: decision_note || "—" })}
      wholeSubtitle
      testID="deletion-past"
    />
  );
}
