import { useT } from "@/core/messages";
import { Banner } from "@/ui";

/** The invitations that were made no longer say what they should. */
export function OutdatedInvitations() {
  const t = useT("syndics.assemblies.invitations.file.outdated");
  const twoLines = useT("mobile.meetings");
  const message = twoLines("twoLines", { first: t("title"), second: t("description") });
  return <Banner tone="warning" icon="warning" message={message} />;
}
