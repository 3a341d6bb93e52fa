/*
 * Draws the menu held in menuStore and sends its answers back through closeMenu. An option row
 * passes its option; the cancel row, the scrim, the Layer's close and a change of screen pass
 * none, which counts as cancelling. The store empties itself before it runs the answer, so nothing
 * here has to remember whether the menu was answered.
 */
import { ScrollView, type ViewStyle } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { Touchable } from "../touch/Touchable";
import { BottomPanel } from "./BottomPanel";
import { Layer } from "./Layer";
import { closeMenu, useMenu } from "./menuStore";
import { useScreenLeft } from "./useScreenLeft";

/** Mounted once, above all screens; `bottom` is the safe-area inset. */
export function MenuHost({ bottom }: { bottom: number }) {
  const { menu } = useMenu();
  // The wrapper drops whatever a press handler is given. Handed over directly, closeMenu would
  // take the press event for an option and call its missing `run`.
  const close = () => closeMenu();
  useScreenLeft(close);
  // Stays below the hooks, which must run in the same order with a menu or without.
  if (!menu) return null;
  // The id as key mounts a menu that replaces another afresh, so it doesn't inherit the old one's
  // scroll position.
  return (
    <Layer key={menu.id} onClose={close}>
      <BottomPanel scrimLabel={menu.cancel} onScrim={close} testID="menu">
        <ScrollView
          accessibilityRole="menu"
          accessibilityLabel={menu.title || undefined}
          style={{ flexGrow: 0 }}
          contentContainerStyle={{ paddingBottom: bottom + spacing.xs }}
        >
          {menu.title ? (
            <Text variant="subhead" tone="secondary" accessibilityRole="header" style={TITLE}>
              {menu.title}
            </Text>
          ) : null}
          {menu.options.map((option, index) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: an open menu never changes, and two people may share a name
              key={index}
              onPress={() => closeMenu(option)}
              accessibilityRole="menuitem"
              accessibilityLabel={option.label}
              ripple="muted"
              testID={`menu-choice-${index}`}
              style={CHOICE}
            >
              <Text tone={option.destructive ? "destructiveRaised" : "default"}>{option.label}</Text>
            </Touchable>
          ))}
          <Touchable
            onPress={close}
            accessibilityLabel={menu.cancel}
            ripple="muted"
            testID="menu-cancel"
            style={CHOICE}
          >
            <Text tone="brand">{menu.cancel}</Text>
          </Touchable>
        </ScrollView>
      </BottomPanel>
    </Layer>
  );
}

const TITLE = { paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.sm };
const CHOICE: ViewStyle = {
  minHeight: 56,
  justifyContent: "center",
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
};
