import { Redirect } from "expo-router";
import { useEffect } from "react";
import { useScreens, useSession } from "@/core/session";

/** The start: leads to where the session stands. */
export function Index() {
  const status = useSession((session) => session.status);
  const mustChoosePassword = useSession((session) => session.mustChoosePassword);
  const closed = useScreens((screens) => screens.closed);
  // The last residence's screens have led here: the next one's may open.
  useEffect(() => closed?.(), [closed]);
  if (closed) return null;
  if (status !== "signedIn") return <Redirect href="/sign-in" />;
  return <Redirect href={mustChoosePassword ? "/choose-password" : "/home"} />;
}
