/*
 * Tells that an address leads nowhere. Its button replaces this screen with the start instead of
 * stacking above it.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { StateView } from "@/ui";

export function NotFound() {
  const t = useT("mobile.states");
  const router = useRouter();
  return (
    <StateView
      icon="search"
      title={t("notFound")}
      action={{ label: t("back"), onPress: () => router.replace("/") }}
    />
  );
}
