import { useQuery } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { useEffect, useEffectEvent, useState } from "react";
import { keys } from "@/core/api/keys";
import { usePreferences } from "@/core/boot";
import { biometricKind } from "@/core/lock";
import { useT } from "@/core/messages";
import { Button, CenteredFrame, NelvoMark, Text } from "@/ui";
import { useGoBack } from "../addresses";

/** Asks once whether the phone's biometrics should unlock the app. */
export function BiometricOffer() {
  const t = useT("mobile.lock");
  const goBack = useGoBack();
  const change = usePreferences((preferences) => preferences.change);
  const { data: kind } = useQuery({ queryKey: keys.biometricKind.of(), queryFn: biometricKind });
  const [answered, setAnswered] = useState(false);
  // Anybody can send a link to this screen: it never changes what was chosen before.
  const [isSettled] = useState(() => {
    const { biometricOffered, biometricUnlock } = usePreferences.getState();
    return biometricOffered || biometricUnlock;
  });

  const answer = async (biometricUnlock: boolean) => {
    // A second press would also leave the screen below.
    setAnswered(true);
    await change({ biometricOffered: true, biometricUnlock });
    goBack();
  };
  // Opened by a link on a phone that has none, the offer would shut its user out.
  const nothingToOffer = isSettled || kind === null;
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (nothingToOffer) leave();
  }, [nothingToOffer]);
  if (isSettled) return null;
  const title = t("offerTitle", { kind: kind ? t(`kind.${kind}`) : "" });
  return (
    <CenteredFrame>
      <Stack.Screen options={{ title }} />
      <NelvoMark height={56} />
      <Text variant="title" align="center" role="heading">
        {title}
      </Text>
      <Text tone="secondary" align="center">
        {t("offerBody")}
      </Text>
      <Button label={t("accept")} disabled={answered || !kind} onPress={() => answer(true)} />
      <Button label={t("later")} variant="plain" disabled={answered} onPress={() => answer(false)} />
    </CenteredFrame>
  );
}
