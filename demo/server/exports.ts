import type { Language } from "@/core/format";
import { PDF, XLSX } from "../papers/files";
import { printed } from "../papers/paper";
import { pdf } from "../papers/pdf";
import { type Cell, xlsx } from "../papers/xlsx";
import type { Words } from "../world/words";
import type { Call } from "./calls";
import { startJob } from "./jobs";

interface List {
  title: Words;
  /** Titles of the columns. */
  head: Record<Language, readonly string[]>;
  rows: (language: Language) => readonly (readonly Cell[])[];
}

/** The answer of every `…/export/`: a job that makes the list as a workbook or a PDF, as the query asks. */
export function exportList(call: Pick<Call, "world" | "session" | "query">, { title, head, rows }: List) {
  const { query } = call;
  const language = query.language("lang");
  const name = title[language];
  const lines = [head[language], ...rows(language)];
  const asPdf = query.text("format") === "pdf";
  const bytes = () =>
    asPdf ? pdf(name, printed(lines, language), language) : xlsx(lines, language === "ar");
  const { id } = startJob(call, () => ({
    name: `${name}.${asPdf ? "pdf" : "xlsx"}`,
    type: asPdf ? PDF : XLSX,
    bytes,
  }));
  return { job_id: id };
}
