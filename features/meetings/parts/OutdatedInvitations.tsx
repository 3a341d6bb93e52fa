import { useT } from "@/core/messages";
import { Banner } from "@/ui";
import type { Assembly } from "../data/assemblies";

/** The invitations that were made no longer say what they should. */
export function OutdatedInvitations({ assembly }: { assembly: Assembly }) {
  const t = useT("syndics.assemblies.invitations.file.outdated");
  if (!assembly.invitations_outdated) return null;
  // The first has no full stop: it stands on a line of its own.
  return <Banner tone="warning" icon="warning" message={`${t("title")}\n${t("description")}`} />;
}
