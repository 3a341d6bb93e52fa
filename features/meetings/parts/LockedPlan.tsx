/*
 * Shows a year plan for reading only: each category with its planned amount and, beneath it, what
 * useSpentLastYear says for it. The categories come from planCategories, which gets both the plan
 * and the categories on offer, and the plan's lines are then matched to them by id. The total is
 * the plan's own and isn't added up here.
 */
import { Stack } from "expo-router";
import type { Named } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FootSummary } from "@/shell/kits/form";
import { Row, Section } from "@/ui";
import { planCategories, type YearPlan } from "../data/yearPlan";
import { useSpentLastYear } from "./useSpentLastYear";

type Props = { plan: YearPlan; year: string; offered: readonly Named[] };

/** The plan for those who can't change it, or can no longer. */
export function LockedPlan({ plan, year, offered }: Props) {
  const t = useT("syndics.assemblies.plan");
  const words = useT("mobile.meetings");
  const money = useMoney();
  const spentLastYear = useSpentLastYear(plan);
  const close = useFormClose(false, false, false);
  const categories = planCategories(plan, offered);
  const total = words("planTotal", { amount: money.full(plan.total) });
  // A locked plan says so above the total; one that is merely closed to this reader shows the
  // total first and then the hint.
  return (
    <FormFrame
      foot={<FootSummary tone="info" lines={plan.locked ? [t("locked"), total] : [total, t("hint")]} />}
      testID="year-plan"
    >
      <Stack.Screen options={{ title: t("title", { year }), ...close }} />
      <Section title={t("planned")} footer={t("description")}>
        {categories.map(({ id, name }) => {
          // A category without a line shows a dash, which keeps it apart from one planned at 0.
          const line = plan.lines.find(({ category }) => category.id === id);
          return (
            <Row
              key={id}
              title={name}
              subtitle={spentLastYear(id)}
              value={line ? money.full(line.amount) : "—"}
              testID={`planned-${id}`}
            />
          );
        })}
        {!categories.length && <Row title={t("hint")} />}
      </Section>
    </FormFrame>
  );
}
