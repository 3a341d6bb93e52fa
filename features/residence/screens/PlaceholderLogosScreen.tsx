/*
 * Shows the built-in logos as tiles and saves a tap at once, with no draft and no save button.
 * Choosing and resetting go through the same write in Gallery: each hands over its request, the
 * words for success and the way back. The marked tile follows the profile that was read and not
 * the tap, so the mark moves only with fresh data.
 */
import { View, type ViewStyle } from "react-native";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { useWrite } from "@/shell/kits/act";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { refreshResidence } from "@/shell/refresh";
import { Button, Icon, metrics, spacing, Text, Touchable, useTheme } from "@/ui";
import { PLACEHOLDER_LOGO_KEYS } from "../data/logoKeys";
import { type ResidenceProfile, useResidence } from "../data/profile";
import { PlaceholderLogo } from "../parts/PlaceholderLogo";

/** The built-in logos, one of which stands in for the residence's own in the apps. */
export function PlaceholderLogosScreen() {
  const t = useT("syndics.residenceDetails.logo.placeholder");
  const failed = useT("mobile.office")("loadFailed");
  return (
    <AppScreen testID="placeholder-logos">
      <Header title={t("title")} />
      <ReadGate read={useResidence()} skeletons={4} failed={failed}>
        {(profile) => <Gallery profile={profile} />}
      </ReadGate>
    </AppScreen>
  );
}

function Gallery({ profile }: { profile: ResidenceProfile }) {
  const t = useT("syndics.residenceDetails.logo.placeholder");
  const goBack = useGoBack();
  // One write serves both actions, so busy covers either: while a chosen tile is being saved, the
  // reset button shows as busy too.
  const { busy, send } = useWrite(refreshResidence, useT("mobile.office"));
  // The key by itself doesn't tell that somebody chose it. A tile is marked, and the reset
  // offered, only when the flag is true as well.
  const { placeholder_logo, placeholder_logo_chosen: isChosen } = profile;
  // The request is wrapped in a function, so it starts when send calls it. Nothing waits for the
  // promise here; what follows a success is given as done and next.
  const choose = (key: string) =>
    void send({
      call: () => api.put("/residence/placeholder-logo/", { body: { placeholder_logo: key } }),
      done: t("saved"),
      next: goBack,
    });
  // Takes the choice back instead of setting another key, so the request names no logo. The button
  // for it is drawn only while there is a choice to take back.
  const reset = () =>
    void send({
      call: () => api.delete("/residence/placeholder-logo/", {}),
      done: t("resetDone"),
      next: goBack,
    });
  // The tiles are labelled by position, counted from one: the logo at index 0 is read out as item
  // 1.
  return (
    <View style={PAGE}>
      <Text tone="secondary">{t("description")}</Text>
      <View style={TILES}>
        {PLACEHOLDER_LOGO_KEYS.map((key, index) => (
          <Tile
            key={key}
            logoKey={key}
            label={t("item", { n: index + 1 })}
            selected={isChosen && key === placeholder_logo}
            onPress={() => choose(key)}
          />
        ))}
      </View>
      {isChosen && (
        <Button
          variant="secondary"
          icon="restore"
          label={t("reset")}
          busy={busy}
          onPress={reset}
          testID="placeholder-reset"
        />
      )}
    </View>
  );
}

type TileProps = { logoKey: string; label: string; selected: boolean; onPress: () => void };

/**
 * React Native counts the border within a fixed width and height. The thicker border of a selected
 * tile therefore narrows its inside from 70 to 68 and leaves its neighbours where they were.
 */
function Tile({ logoKey, label, selected, onPress }: TileProps) {
  const { colors } = useTheme();
  return (
    <Touchable
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      testID={`placeholder-${logoKey}`}
      style={[
        TILE,
        {
          backgroundColor: colors.surface,
          borderWidth: selected ? 2 : 1,
          borderColor: selected ? colors.brand : colors.separator,
        },
      ]}
    >
      <PlaceholderLogo logoKey={logoKey} name={label} size={40} />
      {selected && (
        <View style={MARK}>
          <Icon name="checkCircle" size={16} color={colors.brand} />
        </View>
      )}
    </Touchable>
  );
}

const PAGE: ViewStyle = { gap: spacing.md, padding: metrics.screenMargin };
/**
 * The tiles wrap to as many as fit: in a row 328 wide, four take 4 × 72 + 3 × 12 = 324, and a
 * fifth goes to the next line.
 */
const TILES: ViewStyle = { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 12 };
const TILE: ViewStyle = {
  width: 72,
  height: 80,
  alignItems: "center",
  justifyContent: "center",
  borderRadius: metrics.sectionRadius,
};
/**
 * Absolute placing keeps the mark out of the tile's layout, so the logo stays centred. With end
 * instead of right, the mark changes corners in a right-to-left layout.
 */
const MARK: ViewStyle = { position: "absolute", top: 4, end: 4 };
