import { useT } from "@/core/messages";
import { Banner } from "@/ui";
import type { Assembly } from "../data/assemblies";
import { useOlderGiven } from "../data/lines";

/** The invitations that were made, or those that some owners hold, may no longer say what they should. */
export function OutdatedInvitations({ assembly }: { assembly: Assembly }) {
  const t = useT("syndics.assemblies.invitations.file.outdated");
  const meetings = useT("mobile.meetings");
  const older = useOlderGiven(assembly).data;
  const message = assembly.invitations_outdated
    ? // The first has no full stop: it stands on a line of its own.
      `${t("title")}\n${t("description")}`
    : older && meetings("olderCount", { count: older });
  return message ? <Banner tone="warning" icon="warning" message={message} /> : null;
}
