import { Redirect } from "expo-router";
import { useScreens, useSession } from "@/core/session";

/** The start: leads to where the session stands. */
export function Index() {
  const status = useSession((session) => session.status);
  const mustChoosePassword = useSession((session) => session.mustChoosePassword);
  const closing = useScreens((screens) => screens.closed !== null);
  if (closing) return null;
  if (status !== "signedIn") return <Redirect href="/sign-in" />;
  return <Redirect href={mustChoosePassword ? "/choose-password" : "/home"} />;
}
