/*
 * Draws the signed-in user's avatar as a button, labelled with their display name, that pushes the
 * address of their account.
 */
import { useRouter } from "expo-router";
import { Pressable } from "react-native";
import { placeHref } from "@/shell/addresses";
import { photoAllowed } from "@/shell/files";
import { useMe } from "@/shell/me";
import { Avatar, metrics } from "@/ui";

/** The user's own picture, which opens their account. */
export function AccountButton() {
  const router = useRouter();
  const { data: me } = useMe();
  // The label and the picture both come from this record, so nothing is drawn until it is there.
  if (!me) return null;
  return (
    <Pressable
      role="button"
      aria-label={me.display_name}
      testID="account"
      onPress={() => router.push(placeHref("units", "my-account"))}
      style={{
        width: metrics.touchTarget,
        height: metrics.touchTarget,
        alignItems: "center",
        justifyContent: "center",
      }}
    >
      <Avatar
        name={me.display_name}
        avatarKey={me.avatar_key}
        photo={photoAllowed(me.photo_url) ? me.photo_url : null}
      />
    </Pressable>
  );
}
