/*
 * Offers the attendance list for printing and opening, and keeps the scans of the signed one.
 * AttendancePapers checks the rights and decides what is mounted, AttendanceList reads the papers
 * and has a new list made through useProducing, and SignedSheets reads and uploads the scans. The
 * two halves share only the assembly's id, so each reads its own data and shows its own failure.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useOnline } from "@/core/boot";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { assemblyPaperHref, useRecordTab } from "@/shell/addresses";
import { KeptFiles, useUploads } from "@/shell/files";
import { Fold } from "@/shell/kits/list/fold";
import { FailedRow, ReadSection } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { refreshAssemblyLines } from "@/shell/refresh";
import { Row, Section, showMenu } from "@/ui";
import { currentPaper, useAssemblyPapers } from "../data/papers";
import { useSheets } from "../data/scans";
import { useProducing } from "./useProducing";

type Props = { assembly: string };

/** The list to sign at the door, and its scans once it is signed. */
export function AttendancePapers({ assembly }: Props) {
  const can = useCan();
  const title = useT("mobile.meetings")("attendancePapers");
  // Both rights are needed, but only the first is asked for all buildings.
  const mayPrint = can({ code: "assemblies.create", allBuildings: true }) && can("charges.see");
  const list = <AttendanceList assembly={assembly} mayPrint={mayPrint} />;
  // Without this right SignedSheets is never mounted, so its read of the scans doesn't start
  // either.
  if (!can({ code: "assemblies.see", allBuildings: true })) return list;
  return (
    <Fold icon="document" title={title} testID="papers">
      {list}
      <SignedSheets assembly={assembly} />
    </Fold>
  );
}

function AttendanceList({ assembly, mayPrint }: Props & { mayPrint: boolean }) {
  const t = useT("syndics.assemblies.attendance");
  const meetings = useT("mobile.meetings");
  const cancel = useT("mobile.actions")("cancel");
  const router = useRouter();
  const tab = useRecordTab();
  const online = useOnline();
  const producing = useProducing(assembly, ["attendance-list"]);
  const { data: papers, error, refetch, isPartial } = useAssemblyPapers(assembly);
  const list = papers && currentPaper(papers, "ATTENDANCE_LIST");
  // Somebody who can't print sees nothing while the papers load or when there is no list. An error
  // still gets through, so that the read can be tried again.
  if (!mayPrint && !list && !error) return null;

  // Calling print("fr") only builds the handler; the making starts when that menu entry is chosen.
  const print = (language: Language) => () => producing.start("attendance-list", language, t("listReady"));
  const choose = () =>
    showMenu(
      t("printList"),
      [
        { label: meetings("french"), run: print("fr") },
        { label: meetings("arabic"), run: print("ar") },
      ],
      cancel,
    );
  // The footer says that there is no list only after a complete read without an error. A list that
  // was found stays openable even if a later read failed, because the failed row needs both an
  // error and no list.
  return (
    <Section
      title={meetings("attendanceList")}
      footer={papers && !list && !isPartial && !error ? t("noteNoList") : undefined}
    >
      {mayPrint && (
        <Row
          icon="print"
          title={producing.running ? meetings("preparing") : t("printList")}
          onPress={online && !producing.running ? choose : undefined}
          testID="print-list"
        />
      )}
      {list && (
        <Row
          icon="pdf"
          title={t("openList")}
          onPress={() => router.push(assemblyPaperHref(tab, assembly, list.id))}
          testID="open-list"
        />
      )}
      {!list && error && <FailedRow error={error} onRetry={() => void refetch()} />}
    </Section>
  );
}

function SignedSheets({ assembly }: { assembly: string }) {
  const t = useT("syndics.assemblies.attendance.sheet");
  const client = useQueryClient();
  const mayChange = useCan()("assemblies.change");
  const uploads = useUploads("ATTENDANCE_SHEET_SCAN", {
    record: assembly,
    // The uploaded file becomes an attendance sheet only through this call. The key is passed on
    // so that a repeat of the same attachment can be recognised as one.
    attach: async (file_id, idempotencyKey) => {
      const path = { assembly_id: assembly };
      await api.post("/assemblies/{assembly_id}/attendance-sheets/", {
        path,
        body: { file_id },
        idempotencyKey,
      });
      // It is awaited, so attaching counts as finished only once the refresh is. If the post
      // fails, this line isn't reached.
      await refreshAssemblyLines(client);
    },
  });
  return (
    <ReadSection
      read={useSheets(assembly, true)}
      title={t("cardTitle")}
      footer={t("description")}
      skeletons={1}
    >
      {(sheets) => (
        <KeptFiles
          files={sheets.map(({ file, added_by }) => ({ file, note: added_by?.name ?? t("cardDescription") }))}
          uploads={uploads}
          canAdd={mayChange}
          none={t("empty")}
        />
      )}
    </ReadSection>
  );
}
