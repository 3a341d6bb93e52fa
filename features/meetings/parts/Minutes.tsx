/*
 * Lists the scans of an assembly's signed minutes and takes new ones. The read supplies the files
 * already kept, and useUploads those being added; KeptFiles shows both together. Once a file is
 * uploaded, attach ties it to the assembly and then refreshes.
 */
import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { KeptFiles, useUploads } from "@/shell/files";
import { ReadSection } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { refreshAssemblyLines } from "@/shell/refresh";
import { useAssemblyMinutes } from "../data/scans";

/** The signed minutes, as scans. One that is on its way arrives also when the screen was left. */
export function Minutes({ assembly }: { assembly: string }) {
  const t = useT("syndics.assemblies");
  const twoLines = useT("mobile.meetings");
  const date = useDate();
  const moment = useMoment();
  const client = useQueryClient();
  const mayChange = useCan()("assemblies.change");
  const uploads = useUploads("ASSEMBLY_MINUTES", {
    record: assembly,
    // The upload alone doesn't make a file part of the minutes; this post does. The key goes along
    // so that a repeat can be told from a second scan.
    attach: async (file_id, idempotencyKey) => {
      const path = { assembly_id: assembly };
      await api.post("/assemblies/{assembly_id}/minutes/", { path, body: { file_id }, idempotencyKey });
      // This comes after the post, so that what is read again can include the new scan.
      await refreshAssemblyLines(client);
    },
  });
  // A scan with nobody named in added_by is noted as coming from support. Without the right to
  // change, the scans are still listed.
  return (
    <ReadSection
      read={useAssemblyMinutes(assembly)}
      title={t("minutes.title")}
      footer={twoLines("twoLines", { first: t("minutes.description"), second: t("minutes.owners") })}
    >
      {(scans) => (
        <KeptFiles
          files={scans.map(({ file, added_at, added_by }) => ({
            file,
            note: inLine(date(moment.day(added_at), "long"), added_by?.name ?? t("scans.support")),
          }))}
          uploads={uploads}
          canAdd={mayChange}
          none={t("minutes.empty")}
        />
      )}
    </ReadSection>
  );
}
