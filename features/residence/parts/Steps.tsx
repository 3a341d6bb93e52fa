/*
 * Shows the progress of the setup as a sentence and a bar, then a row for each step. The server's
 * state is only displayed here: the counts, the order of the steps and whether they are done come
 * with `setup`. A row leads to the screen where its step is carried out, and its subtitle adds
 * what was entered or is lacking.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { formatNumber } from "@/core/format";
import { onLines, useLanguage, useT } from "@/core/messages";
import { useOpenTab } from "@/shell/addresses";
import { useSimpleMode } from "@/shell/me";
import { metrics, ProgressBar, Row, Section, spacing } from "@/ui";
import type { SetupState } from "../data/setup";
import { type SetupStep, stepPlace } from "../data/steps";
import { StepBadge } from "./StepBadge";

/** How far the residence is set up, step by step. */
export function Steps({ setup: { complete, done_count, total, steps } }: { setup: SetupState }) {
  const t = useT("syndics.setup.page");
  const language = useLanguage();
  // `count` stays a plain number for choosing the plural form, while `done` and `total` are
  // formatted for reading. The bar below divides the raw numbers, so 3 of 8 gives 0.375, and a
  // total of 0 gives 0 instead of dividing by zero.
  const progress = t("progress", {
    count: done_count,
    done: formatNumber(done_count, language),
    total: formatNumber(total, language),
  });
  return (
    <>
      <Section title={progress} footer={complete ? t("completeBody") : undefined}>
        <View style={{ paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.xs }}>
          <ProgressBar
            share={total ? done_count / total : 0}
            tone={complete ? "success" : "brand"}
            label={progress}
            testID="setup-progress"
          />
        </View>
        {complete && <Row icon="checkCircle" title={t("complete")} />}
      </Section>
      <Section>
        {steps.map((step, index) => (
          <StepRow key={step.key} step={step} position={index + 1} />
        ))}
      </Section>
    </>
  );
}

function StepRow({ step, position }: { step: SetupStep; position: number }) {
  const t = useT("syndics.setup.steps");
  const status = useT("syndics.setup.status");
  const router = useRouter();
  const openTab = useOpenTab();
  const simple = useSimpleMode();
  const state = useStepState();
  const { key, screen, done } = step;
  // The place depends on the simple mode, and without one the row can't be pressed. "/units" is a
  // tab and is switched to, while other places are pushed onto the stack.
  const place = stepPlace(screen, simple);
  return (
    <Row
      leading={<StepBadge position={position} look={done ? "done" : "todo"} />}
      title={t(`${key}.title`)}
      subtitle={onLines(t(`${key}.body`), state(step))}
      wholeSubtitle
      value={status(done ? "done" : "todo")}
      valueTone={done ? "success" : "brand"}
      ltrValue={false}
      // The residence is started from the block below the steps.
      onPress={
        place && key !== "start"
          ? () => (place === "/units" ? openTab("units") : router.push(place))
          : undefined
      }
      testID={`setup-step-${key}`}
    />
  );
}

/** What has been entered for a step, or what it still lacks. */
function useStepState() {
  const t = useT("syndics.setup.steps");
  const detail = useT("syndics.residenceDetails.required");
  const language = useLanguage();
  return ({ key, count, missing, done }: SetupStep): string | null => {
    if (key === "start") return null;
    if (key === "details") {
      // A code without a message is shown as it is, so a field unknown to the app is still named.
      const fields = missing.map((code) => (detail.has(code) ? detail(code) : code)).join(" · ");
      return fields && t("details.missing", { fields });
    }
    // "Every unit has its owner" would be no news where there is no unit yet.
    if (count === null || (key === "owners" && !count && !done)) return null;
    // A count of 0 gets here for most steps: owners with 0 and not done returned null above, but
    // owners with 0 and done, or another step with 0, is put into words.
    return t(`${key}.count`, { count, n: formatNumber(count, language) });
  };
}
