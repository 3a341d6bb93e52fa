import { StatusBar } from "expo-status-bar";
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { usePreferences } from "@/core/boot";
import { endDialogs } from "@/core/device/dialogs";
import { onMissingCode } from "@/core/device/screenCode";
import type { Language } from "@/core/format";
import { useLock } from "@/core/lock";
import { useT } from "@/core/messages";
import { signOut, usePause, useSession } from "@/core/session";
import { onReset } from "@/core/session/resets";
import { Cover, DialogHost, LockScreen, MenuHost, NoticeHost, showNotice, useTheme, WaitLayer } from "@/ui";
import { ClosedView } from "./ClosedView";
import { RootStack } from "./RootStack";
import { useClosure } from "./useClosure";
import { useLanguageOfMe } from "./useLanguageOfMe";

/** Whoever could not unlock the app would meet the same lock after each sign-in. The next user is offered one anew. */
async function leaveLock() {
  await signOut();
  await usePreferences.getState().change({ biometricUnlock: false, biometricOffered: false });
}

interface GateProps {
  /** The server no longer takes this version of the app. */
  outdated: boolean;
  language: Language;
  setLanguage: (language: Language) => void;
}

/** Decides what the app shows as a whole, and what lies over every screen. */
export function Gate({ outdated, language, setLanguage }: GateProps) {
  useLanguageOfMe(language, setLanguage);
  const { colors, scheme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const status = useSession((session) => session.status);
  const { locked, covered, unlock } = useLock(status);
  const hidden = covered && status === "signedIn" && !locked;
  const waiting = usePause(({ pause }) => pause !== null);
  const closure = useClosure(outdated);
  const t = useT("mobile.lock");
  const offline = useT("mobile")("offline");
  const changing = useT("mobile.residenceSwitch")("title");
  useEffect(() => onMissingCode(() => showNotice(offline)), [offline]);
  const signIn = useT("mobile.signIn");
  useEffect(
    () => onReset(() => endDialogs({ title: signIn("expired"), buttons: [{ label: signIn("ok") }] })),
    [signIn],
  );
  return (
    <View style={{ flex: 1, overflow: "hidden", backgroundColor: colors.background }}>
      <StatusBar style={scheme === "dark" ? "light" : "dark"} />
      {/* The screens stay mounted under a closed gate: what was typed in them is there when it opens. */}
      {status === "unreachable" ? null : (
        <View style={{ flex: 1 }} aria-hidden={closure !== null}>
          <RootStack />
        </View>
      )}
      {closure ? (
        <ScrollView
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}
          contentContainerStyle={{ flexGrow: 1 }}
        >
          <ClosedView reason={closure} />
        </ScrollView>
      ) : null}
      <NoticeHost bottom={bottom + 88} />
      {/* On the phone a menu is a window above all views: it makes room for the cover and the lock, and comes back. */}
      {locked || hidden ? null : <MenuHost bottom={bottom} />}
      {locked ? null : <DialogHost />}
      {waiting ? <WaitLayer label={changing} /> : null}
      {locked ? (
        <LockScreen
          words={{
            prompt: t("prompt"),
            cancel: t("cancel"),
            title: t("title"),
            noScreenLock: t("noScreenLock"),
            unlock: t("unlock"),
            signOut: t("signOut"),
          }}
          onUnlocked={unlock}
          onSignOut={leaveLock}
        />
      ) : null}
      {hidden ? <Cover /> : null}
    </View>
  );
}
