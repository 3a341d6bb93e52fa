import { useState } from "react";
import { isApiError } from "@/core/api";
import { useSession } from "@/core/session";
import { useMe } from "../me";

export type Closure = "outdated" | "unreachable" | "maintenance";

/** Why nobody gets in for now, if so. */
export function useClosure(outdated: boolean): Closure | null {
  const unreachable = useSession((session) => session.status === "unreachable");
  const maintenance = useMaintenance();
  if (outdated) return "outdated";
  if (unreachable) return "unreachable";
  return maintenance ? "maintenance" : null;
}

/** Lasts until the account has been read, or its reading fails for another reason. */
function useMaintenance(): boolean {
  const signedIn = useSession((session) => session.status === "signedIn");
  const { error, isPending } = useMe();
  const [closed, setClosed] = useState(false);
  const refused = signedIn && isApiError(error) && error.code === "MAINTENANCE_MODE";
  // A retry forgets the refusal before it has its own answer.
  const waiting = signedIn && isPending && !error;
  if (!waiting && refused !== closed) setClosed(refused);
  return closed;
}
