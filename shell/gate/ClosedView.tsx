/*
 * Fills the screen while the gate is closed, with a text that depends on the reason. Where asking
 * again can help, its button does so: it starts the session anew when the start failed offline,
 * and reads the user again during maintenance. An outdated app gets no button.
 */
import { useEffect, useState } from "react";
import { backLeavesApp } from "@/core/device/backButton";
import { useT } from "@/core/messages";
import { startSession } from "@/core/session";
import { StateView } from "@/ui";
import { useMe } from "../me";
import type { Closure } from "./useClosure";

export function ClosedView({ reason }: { reason: Closure }) {
  const t = useT("mobile.states");
  const { refetch } = useMe();
  const [busy, setBusy] = useState(false);
  // The button stays busy until the request settles, whether it succeeds or fails, so that it can
  // be pressed again afterwards.
  const retry = (ask: () => Promise<unknown>) => ({
    label: t("retry"),
    busy,
    onPress: () => {
      setBusy(true);
      void ask().finally(() => setBusy(false));
    },
  });
  // The screens under a closed gate must not move unseen.
  useEffect(backLeavesApp, []);
  switch (reason) {
    case "outdated":
      return <StateView brand title={t("outdated")} body={t("outdatedBody")} />;
    case "unreachable":
      return (
        <StateView
          brand
          icon="offline"
          title={t("offlineStart")}
          body={t("offlineStartBody")}
          action={retry(startSession)}
        />
      );
    case "maintenance":
      return <StateView brand title={t("maintenance")} body={t("maintenanceBody")} action={retry(refetch)} />;
  }
}
