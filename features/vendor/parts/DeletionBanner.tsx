/*
 * Shows a warning, with a way to withdraw, while a request for deletion is pending. The right to
 * ask is used twice: it is handed to the read of the state, and it decides again whether anything
 * is drawn.
 */
import { View } from "react-native";
import { useT } from "@/core/messages";
import { useMe } from "@/shell/me";
import { Banner, metrics, Row, Section } from "@/ui";
import { isPending, mayAskDeletion, useDeletionState } from "../data/deletion";
import { useWithdrawDeletion } from "./useWithdrawDeletion";

/** Reminds whoever may ask for it that the deletion of the residence was asked for. */
export function DeletionBanner() {
  const t = useT("syndics.residenceDeletion.banner");
  const { data: me } = useMe();
  const { data: state } = useDeletionState(mayAskDeletion(me));
  const withdraw = useWithdrawDeletion();
  // Stands after all the hooks, since React needs the same ones at each render, also when nothing
  // is shown.
  if (!mayAskDeletion(me) || !isPending(state)) return null;
  return (
    <Section title={t("title")}>
      <View style={{ paddingHorizontal: metrics.screenMargin }} testID="deletion-banner">
        <Banner boxed tone="warning" icon="warning" message={t("body")} />
      </View>
      <Row
        icon="cancel"
        title={t("withdraw")}
        destructive
        onPress={withdraw}
        testID="deletion-banner-withdraw"
      />
    </Section>
  );
}
