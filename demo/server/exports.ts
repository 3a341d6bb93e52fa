import type { Language } from "@/core/format";
import { PDF, XLSX } from "../papers/files";
import { printed } from "../papers/paper";
import { pdf } from "../papers/pdf";
import { type Cell, xlsx } from "../papers/xlsx";
import type { Words } from "../world/words";
import type { Call } from "./calls";
import { startJob } from "./jobs";

/** A column has its title and what stands in it. */
type Column<Row> = Words & { of: (row: Row, language: Language) => Cell | null | undefined };

interface List<Row> {
  title: Words;
  rows: readonly Row[];
  columns: readonly Column<Row>[];
}

/** The answer of every `…/export/`: a job that makes the list as a workbook or a PDF, as the query asks. */
export function exportList<Row>(
  call: Pick<Call, "world" | "session" | "query">,
  { title, rows, columns }: List<Row>,
) {
  const { query } = call;
  const language = query.language("lang");
  const name = title[language];
  const lines = [
    columns.map((column) => column[language]),
    ...rows.map((row) => columns.map(({ of }) => of(row, language) ?? "")),
  ];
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
