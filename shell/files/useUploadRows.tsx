import type { ReactNode } from "react";
import { useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { AttachmentRow, Row } from "@/ui";
import { NotFetched } from "./uploadQueue";
import type { QueuedUpload, UploadPurpose } from "./uploads";
import type { Uploads } from "./useUploads";

type Options = {
  /** How many files there may be in all. */
  max?: number;
  /** How many of them the record has already. */
  kept?: number;
  /** Offers a PDF beside photos. */
  pdf?: boolean;
  /** Whether files may be added: no add row otherwise. */
  canAdd?: boolean;
};

type Needed = "purpose" | "uploads" | "choose" | "retry" | "remove";

/** Says which files are taken. The library of papers takes more kinds than the rest, and larger ones. */
function useRefusedText(): (purpose: UploadPurpose) => string {
  const t = useT("mobile.files");
  const why = useT("mobile.setup.import")("fileRefused");
  const accepted = useT("syndics.documents.detail.version")("accepted");
  return (purpose) => (purpose === "RESIDENCE_PAPER" ? `${why} ${accepted}` : t("refused"));
}

/** The rows of an upload queue, to stand in a section or a field group: one per file, then the one that adds more. */
export function useUploadRows() {
  const t = useT("mobile.files");
  const refused = useRefusedText();
  const errorText = useErrorText();

  const stateLabel = ({ state, progress, error }: QueuedUpload, purpose: UploadPurpose) => {
    if (state === "sending") return t("sending", { percent: Math.round(progress * 100) });
    if (state === "refused") return refused(purpose);
    if (error instanceof NotFetched) return t("notFetched");
    return state === "failed" && error ? errorText(error) : t(state);
  };

  return (
    { purpose, uploads, choose, retry, remove }: Pick<Uploads, Needed>,
    { max = Number.POSITIVE_INFINITY, kept = 0, pdf = true, canAdd = true }: Options = {},
  ): ReactNode[] => {
    const rows: ReactNode[] = uploads.map((upload) => {
      const { key, file, state, progress } = upload;
      return (
        <AttachmentRow
          key={key}
          name={file.name}
          thumbnail={file.isPhoto ? file.uri : undefined}
          pdf={!file.isPhoto}
          state={state}
          stateLabel={stateLabel(upload, purpose)}
          progress={progress}
          onRetry={state === "failed" ? () => retry(key) : undefined}
          retryLabel={t("retry")}
          onRemove={() => remove(key)}
          removeLabel={t("remove", { name: file.name })}
          testID={key}
        />
      );
    });
    const isFull = kept + uploads.length >= max;
    if (canAdd && !isFull)
      rows.push(
        <Row
          key="add"
          icon="camera"
          title={t(pdf ? "add" : "addPhoto")}
          onPress={() => choose({ pdf })}
          testID="add-file"
        />,
      );
    if (isFull && max > 1) rows.push(<Row key="full" title={t("full", { max })} />);
    return rows;
  };
}
