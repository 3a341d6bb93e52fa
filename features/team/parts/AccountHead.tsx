/*
 * Draws the centred head of an account from the `me` record it is handed: avatar, display name,
 * and one line that joins the word for the role with the syndic's name. It fetches nothing itself.
 * The photo's address reaches the avatar only when `photoAllowed` accepts it; otherwise the avatar
 * gets null and has the name and avatar key to go by.
 */
import { View, type ViewStyle } from "react-native";
import { inLine, useT } from "@/core/messages";
import { photoAllowed } from "@/shell/files";
import type { MeRecord } from "@/shell/me";
import { Avatar, metrics, spacing, Text } from "@/ui";

/** Who is signed in, and as what. */
export function AccountHead({ me }: { me: MeRecord }) {
  const t = useT("syndics.account.profile.summary");
  return (
    <View style={HEAD}>
      <Avatar
        name={me.display_name}
        size={96}
        photo={photoAllowed(me.photo_url) ? me.photo_url : null}
        avatarKey={me.avatar_key}
      />
      <Text variant="title" align="center" role="heading">
        {me.display_name}
      </Text>
      <Text variant="subhead" tone="secondary" align="center">
        {inLine(t(me.is_syndic_admin ? "syndicAdmin" : "staff"), me.syndic?.display_name)}
      </Text>
    </View>
  );
}

const HEAD: ViewStyle = {
  alignItems: "center",
  gap: spacing.xs,
  paddingHorizontal: metrics.screenMargin,
  paddingTop: spacing.md,
};
