/*
 * Asks for a single day and writes it to a worker or a contribution. The address says which kind
 * it is; each kind has a small component that reads its record and hands name and limits to the
 * one shared form. The form prefills the day, keeps it between the earliest day allowed and today,
 * and leaves the shape of the request to `dateBody` and `sendDate`.
 */
import type { IsoDay } from "@/core/format";
import { inLine, useLanguage, useMoney, useT } from "@/core/messages";
import { useContribution } from "@/features/money/data/contributions";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { refreshCorrections } from "@/shell/refresh";
import { DateField, FieldGroup } from "@/ui";
import { DATE_FIELD, type DateKind, dateBody, sendDate } from "../data/dateKinds";
import { useWorker } from "../data/workers";

/** Asks for the one day that a record still lacks. */
export function DateSheet() {
  const { kind, id, collection } = useParams("kind", "id", "collection");
  // The key makes React start afresh when the id changes, so that a day drafted for one record
  // can't be sent for another. Any kind other than this one is treated as the end of work.
  if (kind === "contribution-cashed") return <Cashed key={id} id={id} collection={collection} />;
  return <EndOfWork key={id} id={id} />;
}

function EndOfWork({ id }: { id: string }) {
  const t = useT("mobile.corrections.date.worker-end");
  return (
    <SheetGate title={t("title")} read={useWorker(id)}>
      {({ id, name, started_on, ended_on }) => (
        <DateForm kind="worker-end" id={id} name={name} min={started_on} known={ended_on} />
      )}
    </SheetGate>
  );
}

/**
 * A contribution is read through its collection, so the address must carry both ids. Its title is
 * the reference or, when that is empty, the amount with the unit.
 */
function Cashed({ id, collection }: { id: string; collection: string }) {
  const t = useT("mobile.corrections.date.contribution-cashed");
  const money = useMoney();
  return (
    <SheetGate title={t("title")} read={useContribution(collection, id)}>
      {({ id, reference, amount, unit, received_on, receipt }) => (
        <DateForm
          kind="contribution-cashed"
          id={id}
          name={reference || inLine(money.full(amount), unit.reference)}
          min={received_on}
          hasReceipt={!!receipt}
        />
      )}
    </SheetGate>
  );
}

type Props = {
  kind: DateKind;
  id: string;
  name: string;
  /**
   * The earliest day that can be chosen; with null the field has no lower limit.
   */
  min: IsoDay | null;
  /** Somebody has set the day meanwhile. */
  known?: IsoDay | null;
  /**
   * Left out for a worker, where there is no receipt to speak of.
   */
  hasReceipt?: boolean;
};

function DateForm({ kind, id, name, min, known, hasReceipt }: Props) {
  const t = useT("mobile.corrections.date");
  const language = useLanguage();
  const today = useToday();
  // A day that is already known wins over today. When there is none, `sendsAll` is true as well,
  // so that pressing submit on the untouched field still sends today's day.
  const edit = useDraft({ date: known ?? today }, { edits: true });

  const form = useForm(edit, {
    sendsAll: !known,
    names: { date: DATE_FIELD[kind] },
    // The language is for a receipt that is made by this request. One that exists already keeps
    // its own, so null is passed and the body holds the day alone.
    body: () => dateBody(kind, edit.draft.date, hasReceipt ? null : language),
    send: (body, key) => sendDate(id, body, key),
    refresh: refreshCorrections,
    notice: () => t(`${kind}.done`),
  });

  return (
    <SheetPage
      title={t(`${kind}.titleOf`, { label: name })}
      body={t(`${kind}.body`)}
      form={form}
      submit={t(`${kind}.submit`)}
      testID="date-sheet"
    >
      <FieldGroup footer={t(`${kind}.help`)}>
        <DateField label={t(`${kind}.label`)} {...form.field("date")} min={min ?? undefined} max={today} />
      </FieldGroup>
    </SheetPage>
  );
}
