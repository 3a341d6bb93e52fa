import { AttachmentRow, Row } from "@/ui";
import { type StoredFile, useKeptFile } from "./useKeptFile";
import { useUploadRows } from "./useUploadRows";
import type { Uploads } from "./useUploads";

type Kept = {
  file: StoredFile;
  /** When it was added, and by whom. */
  note?: string;
  remove?: { label: string; run: () => void };
};

type Props = {
  files: readonly Kept[];
  uploads: Uploads;
  /** How many the record may keep. */
  max?: number;
  canAdd: boolean;
  /** Said while there is none. */
  none?: string;
};

/** The files that a record keeps and those on their way to it, as rows of a section. */
export function KeptFiles({ files, uploads, max = Number.POSITIVE_INFINITY, canAdd, none }: Props) {
  const { open } = useKeptFile();
  const uploadRows = useUploadRows();
  return (
    <>
      {files.map(({ file, note, remove }) => (
        <AttachmentRow
          key={file.id}
          name={file.file_name}
          pdf={file.content_type === "application/pdf"}
          stateLabel={note}
          onPress={() => open(file)}
          onRemove={remove?.run}
          removeLabel={remove?.label}
          testID={`file-${file.id}`}
        />
      ))}
      {none && !files.length && !uploads.uploads.length && <Row title={none} />}
      {uploadRows(uploads, { max: canAdd ? max : undefined, kept: files.length, canAdd })}
    </>
  );
}
