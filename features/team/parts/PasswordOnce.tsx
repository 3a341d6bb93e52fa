/*
 * Shows a temporary password with its expiry, a row to copy it, a warning and the steps that its
 * owner follows. Everything sits inside `Secret`, and the component holds no state: it reports a
 * copy through `onKept` and leaves it to the caller what that allows.
 */
import { View } from "react-native";
import type { IsoInstant } from "@/core/format";
import { useMoment, useT } from "@/core/messages";
import { CopyRow } from "@/shell/kits/record/copy";
import { Secret, SecretText } from "@/shell/kits/record/secret";
import { Banner, metrics, Row, Section } from "@/ui";

type Props = {
  password: string;
  expiresAt: IsoInstant;
  /** It was copied: the screen may be left. */
  onKept: () => void;
};

/** A temporary password, told this once, with what its owner does with it. */
export function PasswordOnce({ password, expiresAt, onKept }: Props) {
  const t = useT("syndics.team.password");
  const steps = useT("mobile.office")("team.steps");
  const moment = useMoment();
  // The shown text and the copy row take the same `password`. Reading it off the screen reports
  // nothing; only the copy row calls `onKept`.
  return (
    <Secret>
      <SecretText
        label={t("label")}
        text={password}
        note={t("expires", { moment: moment.full(expiresAt) })}
        testID="temporary-password"
      />
      <CopyRow title={t("copy")} text={password} onCopied={onKept} isSecret />
      <View style={{ margin: metrics.screenMargin }}>
        <Banner boxed tone="destructive" icon="lock" message={t("once")} />
      </View>
      <Section title={steps}>
        <Row title={t("steps.one")} />
        <Row title={t("steps.two")} />
        <Row title={t("steps.three")} />
      </Section>
    </Secret>
  );
}
