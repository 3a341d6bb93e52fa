import { inLine, useT } from "@/core/messages";
import type { NewsMessage } from "./news";

/** What kind of message it is, and how serious; plain information needs no word for that. */
export function useNewsKind() {
  const types = useT("enums.announcementType");
  const severities = useT("enums.announcementSeverity");
  return ({ type, severity }: NewsMessage) =>
    inLine(
      types.has(type) ? types(type) : type,
      severity !== "INFO" && (severities.has(severity) ? severities(severity) : severity),
    );
}
