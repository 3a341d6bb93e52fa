import { useEffect, useState } from "react";
import { onceInFront } from "@/core/device/appState";
import { answerDateDialog } from "@/core/device/dateDialog";
import { holdDialogs, leaveDialogs } from "@/core/device/dialogs";
import { biometricKind, hasScreenLock, unlockWithBiometrics } from "@/core/lock";
import { Button } from "../controls/Button";
import { CenteredFrame } from "../frames/CenteredFrame";
import { NelvoMark } from "../identity/NelvoMark";
import { Layer } from "../overlays/Layer";
import { closeMenu } from "../overlays/menuStore";
import { Text } from "../text/Text";
import { Cover } from "./Cover";

type Props = {
  words: Record<"prompt" | "cancel" | "title" | "noScreenLock" | "unlock" | "signOut", string>;
  onUnlocked: () => void;
  onSignOut: () => Promise<void>;
};

export function LockScreen({ words, onUnlocked, onSignOut }: Props) {
  const [kind, setKind] = useState<Awaited<ReturnType<typeof biometricKind>>>(null);
  const [canAsk, setCanAsk] = useState(true);
  const unlock = async () => {
    if (await unlockWithBiometrics(words.prompt, words.cancel)) onUnlocked();
    else setCanAsk(await hasScreenLock());
  };
  const signOut = async () => {
    await onSignOut();
    leaveNothingOpen();
    // No lock may be left for the next user.
    onUnlocked();
  };
  useEffect(holdDialogs, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first prompt comes once each time the screen shows
  useEffect(() => {
    leaveNothingOpen();
    biometricKind().then(setKind);
    // A slow start may end behind another app, where the phone drops the prompt.
    return onceInFront(() => void unlock());
  }, []);
  return (
    <>
      {/* Hides the screens until the window above them is there. */}
      <Cover />
      <Layer onClose={() => undefined}>
        <CenteredFrame testID="lock-screen">
          <NelvoMark height={56} />
          <Text variant="title" align="center" accessibilityRole="header">
            {words.title}
          </Text>
          {canAsk ? null : (
            <Text align="center" tone="secondary" accessibilityLiveRegion="polite">
              {words.noScreenLock}
            </Text>
          )}
          <Button label={words.unlock} icon={kind === "face" ? "face" : "fingerprint"} onPress={unlock} />
          <Button variant="plain" label={words.signOut} onPress={signOut} />
        </CenteredFrame>
      </Layer>
    </>
  );
}

/** A menu or a question that was open would stand over the lock, or wait behind it. */
function leaveNothingOpen() {
  closeMenu();
  answerDateDialog(null);
  leaveDialogs();
}
