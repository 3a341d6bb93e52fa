const ENDING = /\.([a-z0-9]{2,5})$/i;

const SPREADSHEET = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";

const TYPES: Partial<Record<string, string>> = {
  pdf: "application/pdf",
  xlsx: SPREADSHEET,
  zip: "application/zip",
  csv: "text/csv",
  jpg: "image/jpeg",
  png: "image/png",
};

/** A file's name as its title: without its ending. */
export const titleOfName = (name: string): string => name.replace(ENDING, "");

export const extensionOfName = (name: string): string => ENDING.exec(name)?.[1]?.toLowerCase() ?? "pdf";

export const contentTypeOf = (extension: string): string => TYPES[extension] ?? "application/octet-stream";

/** Lists are exported in either; the server takes them by these names. */
export type ListExportFormat = "xlsx" | "pdf";

export const exportContentType = (format: ListExportFormat): string => contentTypeOf(format);
