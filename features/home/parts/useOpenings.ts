import { useQuery } from "@tanstack/react-query";
import { useRouter, useSegments } from "expo-router";
import { useEffect, useState } from "react";
import { keys } from "@/core/api/keys";
import { usePreferences } from "@/core/boot";
import { biometricKind } from "@/core/lock";
import { useResidenceSetup } from "@/features/residence/data/setup";
import { waitingOf } from "@/features/units/data/start";
import { useAttention } from "@/features/vendor/data/news";
import { WELCOME } from "@/shell/addresses";
import { useCan, useMe } from "@/shell/me";

const OFFER = "/biometric-offer";

/**
 * What opens by itself once the user is in: whatever must be read, then the offer to unlock with biometrics, then the
 * welcome of a new residence. Each waits until the one before it is closed.
 */
export function useOpenings(): void {
  const router = useRouter();
  const [group, tab, screen]: readonly string[] = useSegments();
  const attention = useAttention();
  const free = group === "(tabs)" && !attention.isPending && !attention.data?.modal;
  const { offering, kind } = useBiometricOffer(`/${group}` === OFFER);
  const newcomer = useNewResidence();
  const welcome = newcomer && tab === "home" && !screen && WELCOME;

  const next = free && (offering ? kind && OFFER : welcome);
  useEffect(() => {
    if (!next) return;
    if (next === WELCOME) {
      if (!newcomer || welcomed.has(newcomer)) return;
      welcomed.add(newcomer);
    }
    router.push(next);
  }, [next, newcomer, router]);
}

/** Once left without an answer, the offer comes back when the app is opened the next time. */
function useBiometricOffer(open: boolean) {
  const answered = usePreferences((preferences) => preferences.biometricOffered);
  const change = usePreferences((preferences) => preferences.change);
  const [seen, setSeen] = useState(false);
  if (open && !seen) setSeen(true);
  const offering = !answered && !seen;
  const { data: kind } = useQuery({
    queryKey: keys.biometricKind.of(),
    queryFn: biometricKind,
    enabled: offering,
  });
  // Nothing to unlock with: never asked again.
  useEffect(() => {
    if (offering && kind === null) void change({ biometricOffered: true });
  }, [offering, kind, change]);
  return { offering, kind };
}

/** Residences that were welcomed since the app was started. */
const welcomed = new Set<string>();

/** The residence, while nothing of it is set up and this account may do that. */
function useNewResidence(): string | undefined {
  const { data: me } = useMe();
  const mayChange = useCan()("residence.change");
  const { data: setup } = useResidenceSetup();
  const untouched = setup?.steps.some(({ key, done }) => key === "details" && !done);
  const fits = waitingOf(me) && mayChange && me?.is_support_session === false && untouched;
  return fits ? me.syndic.id : undefined;
}
