import { useT } from "@/core/messages";
import { Banner } from "@/ui";

/** The invitations that were made no longer say what they should. */
export function OutdatedInvitations() {
  const t = useT("syndics.assemblies.invitations.file.outdated");
  // The first has no full stop: it stands on a line of its own.
  return <Banner tone="warning" icon="warning" message={`${t("title")}\n${t("description")}`} />;
}
