import { useEffect, useState } from "react";
import { create } from "zustand";
import { useSession } from "@/core/session";
import { onReset } from "@/core/session/resets";

/** Rises with each session that begins: a sign-in, or another residence. */
const useVisits = create(() => 0);

let over = false;
onReset(() => {
  over = true;
});
useSession.subscribe(({ status }) => {
  if (!over || status !== "signedIn") return;
  over = false;
  useVisits.setState((visits) => visits + 1, true);
});

/**
 * False for the moment in which another residence takes the place of the last one: with the branch of the
 * signed-in screens closed, none of them lives on with what it has read.
 */
export function useSameVisit(): boolean {
  const visit = useVisits();
  const [shown, setShown] = useState(visit);
  useEffect(() => setShown(visit), [visit]);
  return shown === visit;
}
