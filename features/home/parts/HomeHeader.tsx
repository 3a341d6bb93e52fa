/*
 * Fills the home screen's header: the residence with its picture on the left, leading to the
 * switch, and a bell with a badge on the right. Both are components of their own because they call
 * hooks, and each reads the user's data for itself.
 */
import { Stack, useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { useUnreadAccountNotices } from "@/features/vendor/data/notices";
import { placeHref, RESIDENCE_SWITCH } from "@/shell/addresses";
import { BROWSER_EDGE } from "@/shell/frames";
import { useMe } from "@/shell/me";
import { IconButton, ResidenceButton, ResidencePicture, residencePictureSize } from "@/ui";
import { useUnreadCount } from "../data/notifications";

/** Which residence this is, and whether anything new happened in it. */
export function HomeHeader() {
  return <Stack.Screen options={OPTIONS} />;
}

/**
 * Defined outside the component, so each render passes the same object. The spread comes first, so
 * the keys below it win.
 */
const OPTIONS = {
  ...BROWSER_EDGE,
  headerTitle: () => null,
  headerLeft: () => <Residence />,
  headerRight: () => <Bell />,
};

function Residence() {
  const t = useT("mobile.home");
  const router = useRouter();
  const { data: me } = useMe();
  // Empty until the user's data has come, or without a residence.
  const name = me?.syndic?.display_name ?? "";
  return (
    <ResidenceButton
      name={name}
      picture={<ResidencePicture size={residencePictureSize()} />}
      label={t("residence", { name })}
      onPress={() => router.push(RESIDENCE_SWITCH)}
      testID="home-residence"
    />
  );
}

function Bell() {
  const t = useT("mobile.home");
  const router = useRouter();
  const { data: me } = useMe();
  const notices = useUnreadAccountNotices();
  // The watched count goes first, then the one that came with the user's data, then 0. A count of
  // 0 is an answer and doesn't fall through. With 3 unread and 2 account notices the badge says 5;
  // in a support session, or before the user's data is there, the notices are left out.
  const unread = useUnreadCount().data?.count ?? me?.unread_notification_count ?? 0;
  // The vendor's support sees no notices about the residence's account.
  const count = unread + (me?.is_support_session === false ? notices.length : 0);
  return (
    <IconButton
      icon="bell"
      badge={count}
      label={t("bell", { count })}
      onPress={() => router.push(placeHref("home", "notifications"))}
      testID="home-bell"
    />
  );
}
