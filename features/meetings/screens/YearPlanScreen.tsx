/*
 * Shows an assembly's plan for a year and lets it be changed while it isn't locked. Up to three
 * reads are joined before anything is drawn: the plan, the assembly and the categories on offer.
 * The form's draft holds the year and the amounts as typed text. On each render `planLines` sorts
 * them into lines that can be read and categories that are wrong, and the body, the hint and the
 * submit button all follow from that one result.
 */
import { api, type Named } from "@/core/api";
import { add } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { useUnreadAmount } from "@/shell/kits/form/fields";
import { given, together } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { refreshAssemblyLines } from "@/shell/refresh";
import { FieldGroup, Row, TextField } from "@/ui";
import { useAssembly } from "../data/assemblies";
import { isYear, yearDigits } from "../data/assemblyDraft";
import {
  amountName,
  type PlanDraft,
  planCategories,
  planDraft,
  planLines,
  usePlanCategories,
  useYearPlan,
  type YearPlan,
} from "../data/yearPlan";
import { LockedPlan } from "../parts/LockedPlan";
import { useSpentLastYear } from "../parts/useSpentLastYear";

/** What the next year is planned to cost, category by category; once the assembly was held, as it was shown. */
export function YearPlanScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies.plan");
  const notFound = useT("mobile.assemblies")("notFound");
  const can = useCan();
  const plan = useYearPlan(id);
  const assembly = useAssembly(id);
  const categories = usePlanCategories(can("expenses.see"));
  // Without the right to see expenses the third entry is false and not a read. Below, `categories
  // || []` makes an empty offer of it, so the plan can still be shown.
  const read = together(plan, given(assembly), can("expenses.see") && given(categories));
  return (
    <FormGate title={t("title", { year: "" })} read={read} notFound={notFound}>
      {([plan, assembly, categories]) => {
        // A plan with no year yet takes the one after the assembly's: with `year_shown` 2025 it
        // becomes "2026". It is text because the draft holds what is typed.
        const year = String(plan.year ?? assembly.year_shown + 1);
        const known = { plan, year, offered: categories || [] };
        // A locked plan is shown read-only even to those who may change assemblies.
        if (plan.locked || !can("assemblies.change")) return <LockedPlan {...known} />;
        return <PlanForm id={id} {...known} />;
      }}
    </FormGate>
  );
}

type Props = { id: string; plan: YearPlan; year: string; offered: readonly Named[] };

function PlanForm({ id, plan, year, offered }: Props) {
  const t = useT("syndics.assemblies.plan");
  const words = useT("mobile.meetings");
  const unread = useUnreadAmount();
  const money = useMoney();
  const spentLastYear = useSpentLastYear(plan);
  // The same list makes the draft, the lines and the fields. If they differed, an amount could be
  // typed that has no line, or a line could have no field.
  const categories = planCategories(plan, offered);
  const edit = useDraft(planDraft(plan, categories, year, money.figure), { edits: true });
  // `wrong` holds the ids of the categories whose amount can't be read; `lines` holds the others.
  const { lines, wrong } = planLines(edit.draft, categories);
  const isWrongYear = !isYear(edit.draft.year);
  // `sendsAll` is on while the plan has no year of its own, as the year in the draft is then only
  // this screen's proposal.
  const form = useForm(edit, {
    // One that can't be read is never sent, but makes this another plan than one whose answer was lost.
    body: () => ({
      year: Number(edit.draft.year),
      lines: [...lines, ...wrong.map((category_id) => ({ category_id, amount: null }))],
    }),
    sendsAll: plan.year === null,
    send: (body, idempotencyKey) =>
      api.put("/assemblies/{assembly_id}/year-plan/", { path: { assembly_id: id }, body, idempotencyKey }),
    refresh: refreshAssemblyLines,
    notice: () => t("saved"),
  });
  /** What can't be read is told while it is typed. */
  const field = (name: keyof PlanDraft, wrong: string | false | undefined) => ({
    ...form.field(name),
    ...(wrong && { error: wrong, theirs: undefined }),
  });
  // The error is laid over what the form gives for the field, and `theirs` is cleared with it, so
  // the message about the typed text stands alone.
  const yearField = field("year", isWrongYear && words("yearWrong"));
  // The sum appears only when no amount is wrong, so it never passes off a part as the whole:
  // lines of 1000.00 and 250.50 give 1250.50, and one unreadable amount beside them brings the
  // warning instead.
  return (
    <FormPage
      title={t("title", { year: edit.draft.year })}
      form={form}
      submit={t("save")}
      disabled={isWrongYear || wrong.length > 0}
      hint={
        wrong.length
          ? { tone: "warning", lines: [words("planWrong")] }
          : {
              tone: "info",
              lines: [words("planSum", { amount: money.full(add(...lines.map(({ amount }) => amount))) })],
            }
      }
      testID="year-plan"
    >
      <FieldGroup footer={t("description")}>
        <TextField
          label={t("year")}
          keyboardType="number-pad"
          {...yearField}
          onChangeText={(text) => yearField.onChangeText(yearDigits(text))}
        />
      </FieldGroup>
      <FieldGroup title={t("planned")} footer={t("hint")}>
        {categories.map((category) => {
          const name = amountName(category.id);
          // A category without an entry in the draft gets an empty text. It is set after the
          // spread, so the field has a text as its value even then.
          const value = edit.draft[name] ?? "";
          return (
            <TextField
              key={category.id}
              label={`${category.name} (${money.currency})`}
              keyboardType="decimal-pad"
              supporting={spentLastYear(category.id)}
              {...field(name, unread(value, words("amountWrong")))}
              value={value}
            />
          );
        })}
      </FieldGroup>
      {!categories.length && <Row title={t("hint")} />}
    </FormPage>
  );
}
