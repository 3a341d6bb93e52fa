/*
 * Lists the credit notes and opens the PDF of the one that is pressed. One PDF menu serves the
 * whole screen, and its busy state shows on the frame, not on the row. The rows know nothing of
 * papers: they get their press from the screen, which builds title and paper from the note's
 * number.
 */
import { inLine, numbered, useDate, useMoney, useT } from "@/core/messages";
import { ListFrame } from "@/shell/kits/list";
import { Row, Section } from "@/ui";
import { useCreditNotes, type VendorCreditNote } from "../data/credits";
import { creditNotePaper } from "../data/papers";
import { usePdfMenu } from "../parts/usePdfMenu";

/** What the vendor took off its invoices. */
export function CreditNotesScreen() {
  const t = useT("syndics.subscription.creditNotes");
  const notes = useCreditNotes();
  const pdf = usePdfMenu();
  return (
    <ListFrame
      title={t("title")}
      busy={pdf.busy}
      list={notes}
      rows={notes.rows}
      keyOf={keyOf}
      renderRow={(note) => (
        <CreditNoteRow
          note={note}
          onPress={() => pdf.open(t("pdf", { number: note.number }), creditNotePaper(note.number))}
        />
      )}
      foot={<Section footer={t("description")} />}
      firstUse={{ icon: "receipt", title: t("empty.title"), body: t("empty.description") }}
      explainFailure
      skeletons={3}
      testID="credit-notes"
    />
  );
}

/**
 * The number identifies a note in the list, in its PDF and in its testID, so two notes with one
 * number would be mixed up.
 */
const keyOf = ({ number }: VendorCreditNote) => number;

function CreditNoteRow({ note, onPress }: { note: VendorCreditNote; onPress: () => void }) {
  const t = useT("syndics.subscription.creditNotes");
  const reasons = useT("enums.creditReason");
  const money = useMoney();
  const date = useDate();
  // The invoice number is the one the credit was given on and stands in the subtitle. The title is
  // the note's own number.
  const { number, invoice_number, reason_code, issue_date, total_incl_tax } = note;
  return (
    <Row
      icon="receipt"
      title={number}
      subtitle={inLine(
        numbered(t("column.invoice"), invoice_number),
        reasons(reason_code),
        date(issue_date, "long"),
      )}
      value={money.full(total_incl_tax)}
      valueTone="default"
      onPress={onPress}
      testID={`credit-note-${number}`}
    />
  );
}
