import { useWindowDimensions, View, type ViewStyle } from "react-native";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { AppList } from "@/shell/frames";
import { useWrite } from "@/shell/kits/act";
import { Header } from "@/shell/kits/record/header";
import { useMe } from "@/shell/me";
import { refreshAccount } from "@/shell/refresh";
import { AVATAR_KEYS, Avatar, metrics, spacing, Text, Touchable, useTheme } from "@/ui";

const RING = 3;

/** One of the built-in pictures for the account. */
export function AvatarsScreen() {
  const t = useT("syndics.account.profile.photo.avatar");
  const { data: me } = useMe();
  const { columns, side } = useGrid();
  const goBack = useGoBack();
  const { busy, send } = useWrite(refreshAccount, useT("mobile.myAccount"));
  const choose = (avatar_key: string) =>
    void send({
      call: () => api.put("/me/avatar-key/", { body: { avatar_key } }),
      done: t("saved"),
      next: goBack,
    });
  return (
    <>
      <Header title={t("title")} busy={busy} />
      <AppList
        sections={[{ key: "avatars", data: rowsOf(columns) }]}
        keyOf={([first]) => first ?? ""}
        head={
          <Text tone="secondary" style={{ padding: metrics.screenMargin }}>
            {[t("description"), me?.photo_url && t("photoFirst")].filter(Boolean).join(" ")}
          </Text>
        }
        renderRow={(row) => (
          <View style={LINE}>
            {row.map((key) => (
              <Choice
                key={key}
                avatar={key}
                side={side}
                chosen={key === me?.avatar_key}
                disabled={busy}
                onPress={() => choose(key)}
              />
            ))}
          </View>
        )}
        testID="avatars"
      />
    </>
  );
}

type ChoiceProps = { avatar: string; side: number; chosen: boolean; disabled: boolean; onPress: () => void };

function Choice({ avatar, side, chosen, disabled, onPress }: ChoiceProps) {
  const t = useT("syndics.account.profile.photo.avatar");
  const { colors } = useTheme();
  const label = t("item", { n: AVATAR_KEYS.indexOf(avatar) + 1 });
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={chosen}
      aria-selected={chosen}
      testID={`avatar-${avatar}`}
      style={{
        width: side,
        height: side,
        borderRadius: side / 2,
        borderWidth: RING,
        borderColor: chosen ? colors.brand : "transparent",
        alignItems: "center",
        justifyContent: "center",
      }}
    >
      <Avatar name={label} size={side - 10} avatarKey={avatar} />
    </Touchable>
  );
}

/** As many as fit side by side, from edge to edge. */
function useGrid() {
  const width = Math.min(useWindowDimensions().width, metrics.contentWidth);
  const columns = width >= 600 ? 6 : width >= 400 ? 5 : 4;
  const room = width - 2 * metrics.screenMargin - spacing.sm * (columns - 1);
  return { columns, side: Math.floor(room / columns) };
}

const rowsOf = (columns: number): string[][] =>
  Array.from({ length: Math.ceil(AVATAR_KEYS.length / columns) }, (_, row) =>
    AVATAR_KEYS.slice(row * columns, (row + 1) * columns),
  );

const LINE: ViewStyle = {
  flexDirection: "row",
  gap: spacing.sm,
  paddingHorizontal: metrics.screenMargin,
  paddingBottom: spacing.sm,
};
