import { useQueryClient } from "@tanstack/react-query";
import { useOnline } from "@/core/boot";
import { useT } from "@/core/messages";
import { Banner } from "@/ui";
import { useMe } from "../me";
import { refreshShown } from "../refresh";

/** What every screen says above its content. Back on line, what is on screen is read again. */
export function AppBanners() {
  const t = useT("mobile");
  const cache = useQueryClient();
  const { data: me } = useMe();
  const online = useOnline(() => void refreshShown(cache));
  return (
    <>
      {online ? null : <Banner tone="warning" icon="offline" message={t("offline")} />}
      {me?.active_support_sessions?.length ? <Banner icon="info" message={t("support")} /> : null}
    </>
  );
}
