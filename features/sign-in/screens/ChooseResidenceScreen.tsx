/*
 * Lists the residences held by the session and sends the id of the one that is pressed through
 * useChooseResidence. While that request runs, `chosen` puts a spinner on its row and takes the
 * press away from the rows and from the way to add one. With no residence left, a heading and a
 * text stand in for the subtitle, and the list is empty.
 */
import { router } from "expo-router";
import { View } from "react-native";
import { useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { useSession } from "@/core/session";
import { Banner, metrics, Screen, spacing, Text } from "@/ui";
import { useCanAddResidence, useChooseResidence } from "../data/steps";
import { AddResidenceRow } from "../parts/AddResidenceRow";
import { ResidenceRow } from "../parts/ResidenceRow";

export function ChooseResidenceScreen() {
  const t = useT("mobile.chooseResidence");
  const none = useT("syndics.auth.chooseResidence");
  const errorText = useErrorText();
  const residences = useSession((session) => session.residences);
  // Asked apart from the list, so the way to add a residence can show even where there is none to
  // choose.
  const canAdd = useCanAddResidence(({ allowed }) => allowed);
  const choose = useChooseResidence();
  // A mutation keeps its variables after a failure. Without the check on isPending the rows would
  // stay locked then, and nothing could be chosen again.
  const chosen = choose.isPending ? choose.variables : undefined;
  return (
    <Screen>
      <View style={{ padding: metrics.screenMargin, gap: spacing.md }}>
        {residences.length ? (
          <Text tone="secondary">{t("subtitle")}</Text>
        ) : (
          <View style={{ gap: spacing.xxs }}>
            <Text variant="headline" role="heading">
              {none("noneLeftTitle")}
            </Text>
            <Text tone="secondary">{none("noneLeftText")}</Text>
          </View>
        )}
        {choose.error && <Banner boxed tone="destructive" icon="error" message={errorText(choose.error)} />}
      </View>
      {residences.map((residence) => (
        <ResidenceRow
          key={residence.syndic_id}
          residence={residence}
          chosen={chosen}
          onChoose={choose.mutate}
          unavailable={t("unavailable")}
        />
      ))}
      {canAdd && <AddResidenceRow onPress={chosen ? undefined : () => router.push("/add-residence")} />}
    </Screen>
  );
}
