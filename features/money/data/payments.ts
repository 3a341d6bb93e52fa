import { useQuery } from "@tanstack/react-query";
import { api, type Named, type NameOnly } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant, Language } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import type { Method } from "@/shell/kits/paymentMethods";

/** Codes that the app tells apart; the server may know others. */
export type OneOf<Codes extends string> = Codes | (string & Record<never, never>);

/** WAITING: a post-dated cheque that the bank has not paid yet. Any other status than these two counts in the books. */
export type PaymentStatus = OneOf<"WAITING" | "CANCELLED">;
type HasStatus = { status: PaymentStatus };
export const isWaiting = ({ status }: HasStatus) => status === "WAITING";
export const isCancelled = ({ status }: HasStatus) => status === "CANCELLED";

/** When the receipt of a post-dated cheque is made. */
export type ReceiptTiming = "AT_HANDOVER" | "WHEN_CASHED";

export type PaymentListItem = {
  id: string;
  unit: { reference: string };
  main_contact_name: string | null;
  amount: DecimalString;
  method: OneOf<Method>;
  received_on: IsoDay;
  status: PaymentStatus;
  /** Absent while the receipt waits for the bank to pay the cheque. */
  receipt: { id: string; number: string } | null;
};

/** Money that an owner handed over for a unit. It is never edited: a wrong one is cancelled and recorded again. */
export type PaymentRecord = PaymentListItem & {
  unit: { id: string; building: NameOnly | null; floor: string | null };
  /** The number of the cheque or the reference of the transfer. */
  reference: string | null;
  bank: string | null;
  cheque_date: IsoDay | null;
  receipt_timing: ReceiptTiming | null;
  cashed_on: IsoDay | null;
  /** The day on which it counts in the unit's account. */
  account_line_date: IsoDay | null;
  /** Who brought the money, when not the owner. */
  paid_by: string | null;
  received_by: NameOnly | null;
  recorded_by: NameOnly | null;
  /** Recorded by the vendor's support. */
  support_session: boolean;
  note: string | null;
  receipt: { is_cancelled: boolean } | null;
  /** The bank deposit that carried this cash. */
  cash_deposit: { deposited_on: IsoDay; bank_reference: string | null } | null;
  cancelled_at: IsoInstant | null;
  cancellation_reason: string | null;
  /** Charged to the unit when the cheque came back unpaid. */
  bank_fee: DecimalString | null;
  replaces_id: string | null;
  replaced_by_id: string | null;
};

/** A post-dated cheque in the drawer. Its id is the payment's. */
export type WaitingCheque = {
  id: string;
  unit: { reference: string };
  main_contact_name: string | null;
  bank: string | null;
  reference: string | null;
  cheque_date: IsoDay;
  amount: DecimalString;
  /** Its date has come. */
  can_be_cashed: boolean;
};
export type ChequeTotals = { total: DecimalString; count: number; can_be_cashed_count: number };

/** The day on which the bank paid a cheque, and the language of the receipt that is made now. */
export type CashedBody = { cashed_on: IsoDay; receipt_language?: Language };

/** What cancelling a payment would do. */
export type CancellationPreview = {
  balance_after: DecimalString;
  years_unpaid_again: number[];
  receipt_number: string | null;
};

/** Somebody of the staff who can have received money. */
export type ReceiverChoice = Named;

export const usePayments = (search: string) =>
  usePages(keys.payments.list(search), (page) =>
    api.get("/payments/", {
      query: {
        ...page,
        ordering: "-received_on,-created_at",
        include: "summary",
        search: search || undefined,
      },
    }),
  );

export const useWaitingCheques = (search: string) =>
  usePages(
    keys.payments.waiting(search),
    (page) =>
      api.get("/waiting-cheques/", {
        query: { ...page, ordering: "cheque_date", search: search || undefined },
      }),
    { keepSummary: true },
  );

export const usePayment = (id: string | undefined) =>
  useQuery({
    queryKey: keys.payments.one(id),
    queryFn: () => api.get("/payments/{payment_id}/", { path: { payment_id: id ?? "" } }),
    enabled: !!id,
  });

export const useCancellationPreview = (id: string) =>
  useQuery({
    queryKey: keys.payments.cancellation(id),
    queryFn: () =>
      api.get("/payments/{payment_id}/cancellation-preview/", {
        path: { payment_id: id },
      }),
    staleTime: 0,
    // Nobody decides on the balance of the last time.
    gcTime: 0,
  });

/** Who of the staff can have received the money. */
export const useReceivers = () =>
  useQuery({
    queryKey: keys.payments.receivers(),
    queryFn: () =>
      api.get("/payments/receivers/", {
        query: { is_active: true, page_size: 100, ordering: "name" },
      }),
    staleTime: 300_000,
  });
