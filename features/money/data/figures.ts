import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import type { Method } from "@/shell/kits/paymentMethods";
import { useCan } from "@/shell/me";
import type { OneOf } from "./payments";

export type PaymentFigures = { tabs: { waiting_cheques: number } };

/** What the home screen shows of payments; the payments tab reads the two totals. */
export type PaymentsPanel = {
  received_this_month: DecimalString;
  received_today: DecimalString;
  latest: {
    id: string;
    unit: { reference: string };
    owner_name: string;
    method: OneOf<Method>;
    date: IsoDay;
    amount: DecimalString;
  }[];
  cheques_due: { count: number };
  waiting_cheques: { count: number };
};

export function usePaymentFigures() {
  const can = useCan();
  return useQuery({
    queryKey: keys.payments.figures(),
    queryFn: () => api.get("/payments/figures/"),
    enabled: can("payments.see"),
    staleTime: 0,
  });
}

/** The month's and the day's takings: the answer that the home screen reads too. */
export function useReceivedToday() {
  const can = useCan();
  return useQuery({
    queryKey: keys.dashboard.payments(),
    queryFn: () => api.get("/dashboard/payments/"),
    enabled: can("payments.see"),
    staleTime: 0,
  });
}
