import { renderToImageAsync } from "expo-font";
import { useRouter, useSegments } from "expo-router";
import { NativeTabs } from "expo-router/native-tabs";
import { badgeText } from "../status/CountBadge";
import { MATERIAL_SYMBOLS, MATERIAL_SYMBOLS_FILLED } from "../theme/fonts";
import { ICONS, type IconName } from "../theme/icons";
import { useTheme } from "../theme/theme";
import { tabBarLook } from "./looks";
import type { TabNavigatorProps } from "./tabs";

const { Trigger } = NativeTabs;

/** The phone's own tab bar. */
export function TabNavigator({ tabs }: TabNavigatorProps) {
  const { colors, language } = useTheme();
  const router = useRouter();
  // The phone can't open a tab that its bar lacks: one that an address leads to shows for as long as it is open.
  const open: readonly string[] = useSegments();
  return (
    <NativeTabs {...tabBarLook(colors, language)} backBehavior="history">
      {tabs.map(({ name, label, icon, badge, shown, onPress }) => {
        const drawn = shown || open.includes(name);
        return (
          <Trigger
            key={name}
            name={name}
            hidden={shown === false && !drawn}
            disabled={!drawn}
            listeners={{
              tabPress: ({ data }) => {
                if (data.isPrevented) return;
                if (open.includes(name)) router.dismissTo(`/${name}`);
                onPress?.();
              },
            }}
            testID={`tab-${name}`}
          >
            <Trigger.Label>{drawn ? label : ""}</Trigger.Label>
            {drawn && (
              <Trigger.Icon
                src={{
                  default: <Trigger.VectorIcon family={OUTLINED} name={icon} />,
                  selected: <Trigger.VectorIcon family={FILLED} name={icon} />,
                }}
              />
            )}
            {badge ? <Trigger.Badge>{badgeText(badge)}</Trigger.Badge> : null}
          </Trigger>
        );
      })}
    </NativeTabs>
  );
}

/** The bar takes pictures, not glyphs. Each is drawn once, in the white that the bar then colours. */
function glyphs(fontFamily: string) {
  const drawn = new Map<IconName, ReturnType<typeof renderToImageAsync>>();
  return {
    getImageSource: (name: IconName) => {
      const glyph = String.fromCodePoint(ICONS[name].code);
      const image = drawn.get(name) ?? renderToImageAsync(glyph, { fontFamily, size: 24, color: "white" });
      drawn.set(name, image);
      return image;
    },
  };
}

const OUTLINED = glyphs(MATERIAL_SYMBOLS);
const FILLED = glyphs(MATERIAL_SYMBOLS_FILLED);
