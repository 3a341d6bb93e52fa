import { useQueryClient } from "@tanstack/react-query";
import { useT } from "@/core/messages";
import { Banner, useOnline } from "@/ui";
import { useMe } from "../me";

/** What every screen says above its content. Back on line, what is on screen is read again. */
export function AppBanners() {
  const t = useT("mobile");
  const cache = useQueryClient();
  const { data: me } = useMe();
  // Several screens are mounted at a time: none restarts a read that another has just begun.
  const online = useOnline(() => {
    cache.invalidateQueries({ type: "active" }, { cancelRefetch: false });
  });
  return (
    <>
      {online ? null : <Banner tone="warning" icon="offline" message={t("offline")} />}
      {me?.active_support_sessions.length ? <Banner icon="info" message={t("support")} /> : null}
    </>
  );
}
