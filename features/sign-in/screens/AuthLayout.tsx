/*
 * Registers the screens of the way in and lets the session decide which of them may be open. Each
 * group stands behind a guard, and a closed guard redirects to `due`, the route that fits the
 * present state. Two effects lead onwards by themselves: one when a step becomes pending, one when
 * a refusal is told.
 */
import { router, Stack } from "expo-router";
import { useEffect } from "react";
import { useT } from "@/core/messages";
import { useSession } from "@/core/session";
import { AppStack } from "@/shell/stacks/AppStack";
import { useTurnedAway } from "../data/refusals";

/**
 * Keyed by the values of the session's `pending`; a new step needs its route here and a guard
 * below.
 */
const STEPS = { CHOOSE_RESIDENCE: "/choose-residence", SECOND_STEP: "/second-step" } as const;

/** The way in. The session says which step is due, and its screen opens here: the screens only ask and send. */
export function AuthLayout() {
  const t = useT("mobile");
  const { status, pending, mustChoosePassword } = useSession();
  const told = useTurnedAway((refusal) => refusal.told);
  const signedIn = status === "signedIn";
  // Once the way is free, the last screen stays as it is until the app's own take its place.
  const free = signedIn && !mustChoosePassword;
  // With SECOND_STEP pending and nobody signed in, open("SECOND_STEP") is true and
  // open("CHOOSE_RESIDENCE") false.
  const open = (step: typeof pending) => free || (!signedIn && pending === step);
  // Being signed in is asked first: while a password must be chosen, that screen is the one left
  // open, whatever is pending.
  const due = signedIn ? "/choose-password" : pending ? STEPS[pending] : "/sign-in";

  // Runs on mount too, so a step that is already pending opens at once. When `pending` is cleared
  // nothing moves.
  useEffect(() => {
    if (pending) router.navigate(STEPS[pending]);
  }, [pending]);
  // The guard of "pending" opens by the same `told`, so the route is allowed when this leads
  // there.
  useEffect(() => {
    if (told) router.navigate("/pending");
  }, [told]);

  return (
    <AppStack>
      <Stack.Protected guard={free || !signedIn} redirectTo={due}>
        <Stack.Screen name="sign-in" options={{ headerShown: false, title: t("signIn.title") }} />
        <Stack.Screen name="forgot-password" options={{ title: t("forgot.title") }} />
      </Stack.Protected>
      <Stack.Protected guard={free || (!signedIn && !!told)} redirectTo={due}>
        <Stack.Screen name="pending" options={{ headerShown: false, title: t("signIn.pending.title") }} />
      </Stack.Protected>
      <Stack.Protected guard={open("CHOOSE_RESIDENCE")} redirectTo={due}>
        <Stack.Screen name="choose-residence" options={{ title: t("chooseResidence.title") }} />
        <Stack.Screen name="add-residence" />
      </Stack.Protected>
      <Stack.Protected guard={open("SECOND_STEP")} redirectTo={due}>
        <Stack.Screen name="second-step" options={{ title: t("secondStep.title") }} />
      </Stack.Protected>
      <Stack.Protected guard={signedIn} redirectTo={due}>
        <Stack.Screen
          name="choose-password"
          options={{ title: t("choosePassword.title"), headerBackVisible: false }}
        />
      </Stack.Protected>
    </AppStack>
  );
}
