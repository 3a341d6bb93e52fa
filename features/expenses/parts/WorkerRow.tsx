/*
 * Shows one worker as a callable row with job, employer and phone below the name. The side value
 * is the salary for current workers and the archived word for the others. A press goes to the
 * worker's own page.
 */
import { useRouter } from "expo-router";
import { formatPhone } from "@/core/format";
import { inLine, useMoney, useT } from "@/core/messages";
import { workerHref } from "@/shell/addresses";
import { useCan } from "@/shell/me";
import type { Worker } from "../data/workers";
import { CallableRow } from "./CallableRow";

/** Who works for the residence, as what, and for whom. */
export function WorkerRow({ worker }: { worker: Worker }) {
  const t = useT("mobile.corrections.workers");
  const words = useT("syndics.workers");
  const money = useMoney();
  const router = useRouter();
  // The salary is tied to the right to change payees, so others see the row without it.
  const seesSalaries = useCan()("payees.change");
  const { id, name, phone, job, employer, company, monthly_salary, is_current } = worker;
  // Undefined without that right or without a salary, which leaves the side of a current worker's
  // row empty.
  const salary = seesSalaries && monthly_salary ? money.full(monthly_salary) : undefined;
  return (
    <CallableRow
      name={name}
      phone={phone}
      words={{ open: t("open"), call: t("call") }}
      subtitle={inLine(
        job.name,
        employer === "COMPANY" ? company?.name : words("employer.residence"),
        phone && formatPhone(phone),
      )}
      // The phone comes last.
      wholeSubtitle
      value={is_current ? salary : words("status.archived")}
      ltrValue={is_current}
      valueTone={is_current ? "default" : "secondary"}
      onPress={() => router.push(workerHref(id))}
      testID={`worker-${id}`}
    />
  );
}
