/*
 * Pins down what the theme gives to the screen: blended colours in both schemes, contrast between
 * paired roles, the scheme chosen from setting and device, and the font family for a language and
 * weight. Colour and family cases call plain functions, while the scheme, text and icon cases
 * render elements and query the result.
 */
import { render, screen } from "@testing-library/react-native";
import { useColorScheme } from "react-native";
import { TINTS } from "../status/tones";
import { Icon } from "../text/Icon";
import { Text, TONES } from "../text/Text";
import { mix, phoneColors, type ThemeColors } from "./colors";
import { nelvoFamily } from "./fonts";
import { ThemeProvider, useTheme } from "./theme";

const Shown = () => {
  const { scheme, language, colors } = useTheme();
  return <Text>{`${scheme} ${language} ${colors.brand}`}</Text>;
};

test("blends the derived roles of each scheme", () => {
  // A share of 1 keeps the first colour whole; the lower-case input also shows that results come
  // out in upper case, as the expected values below need.
  expect(mix("#6f52ff", "#FFFFFF", 1)).toBe("#6F52FF");
  expect(phoneColors("light")).toMatchObject({
    brandTint: "#EEEAFF",
    surfaceContainer: "#F8F6FF",
    surfaceContainerHigh: "#F2EFFF",
    secondaryContainer: "#E2DCFF",
    primaryContainer: "#DFD9FF",
    onPrimaryContainer: "#473799",
    groupedBackground: "#F3F3F7",
  });
  expect(phoneColors("dark")).toMatchObject({
    brandTint: "#343049",
    surfaceContainer: "#1D1D27",
    surfaceContainerHigh: "#232230",
    secondaryContainer: "#343049",
    primaryContainer: "#37334E",
    onPrimaryContainer: "#C2B9F6",
    groupedBackground: "#16161C",
  });
});

/**
 * Relative luminance of a "#RRGGBB" colour: the offsets 1, 3 and 5 skip the hash, each channel is
 * scaled to 0–1 and made linear, then weighted by how bright the eye finds it. Black gives 0 and
 * white gives 1; a three-digit colour wouldn't parse correctly.
 */
const light = (color: string) =>
  [1, 3, 5]
    .map((at) => Number.parseInt(color.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
    .reduce((sum, part, at) => sum + part * ([0.2126, 0.7152, 0.0722][at] ?? 0), 0);

test.each<[string, keyof ThemeColors, keyof ThemeColors]>([
  ["text beside a title", "textSecondary", "background"],
  ["an error", "destructive", "background"],
  ["a dialog's explanation", "textSecondary", "surfaceContainer"],
  ["a dialog's answer", "brand", "surfaceContainer"],
  ["a menu's last resort", TONES.destructiveRaised, "surfaceContainer"],
  ["a search field's hint", "textSecondary", "surfaceContainerHigh"],
  ["a large tile", "onPrimaryContainer", "brandTint"],
  ["the main tile", "brandForeground", "brand"],
  ["a locked field", "textSecondary", "muted"],
  ...Object.values(TINTS).map(({ ink, ground }): [string, typeof ink, typeof ground] => [
    "a pill",
    ink,
    ground,
  ]),
])("%s can be read by day and by night: %s on %s", (_what, ink, ground) => {
  for (const scheme of ["light", "dark"] as const) {
    const colors = phoneColors(scheme);
    // Sorting puts the darker value first, so the same ratio works for dark ink on light ground
    // and the reverse.
    const [less = 0, more = 0] = [light(colors[ink]), light(colors[ground])].sort((a, b) => a - b);
    // WCAG asks for at least 4.5 for normal text. Black and white would reach 1.05 / 0.05 = 21,
    // and two equal colours 1.
    expect((more + 0.05) / (less + 0.05)).toBeGreaterThanOrEqual(4.5);
  }
});

test.each([
  ["system", "dark", "dark"],
  ["system", "light", "light"],
  ["system", null, "light"],
  ["light", "dark", "light"],
  ["dark", "light", "dark"],
] as const)("appearance %s on a %s device is %s", async (appearance, device, scheme) => {
  // Must come before the render, because the provider reads the device's scheme while rendering.
  jest.mocked(useColorScheme).mockReturnValue(device);
  await render(
    <ThemeProvider appearance={appearance}>
      <Shown />
    </ThemeProvider>,
  );
  // The pattern also checks the default language, and stops before the brand colour, so a new
  // brand value doesn't break it.
  expect(screen.getByText(new RegExp(`^${scheme} fr`))).toBeOnTheScreen();
});

test.each([
  ["ar", undefined, "NotoKufiArabic-Regular"],
  ["fr", "500", "MonaSans-SemiBold"],
  ["fr", "600", "MonaSans-SemiBold"],
  ["fr", "bold", "MonaSans-Bold"],
  ["ar", "700", "NotoKufiArabic-Bold"],
  ["fr", "normal", "MonaSans-Regular"],
] as const)("%s at weight %s is drawn in %s", (language, weight, family) => {
  expect(nelvoFamily(language, weight)).toBe(family);
});

test("the face alone carries the weight, and a caller can't set another", async () => {
  await render(
    <>
      <Text variant="headline">headline</Text>
      <Text style={{ fontWeight: "600", fontFamily: "Other" }}>heavier</Text>
    </>,
  );
  // The variant's 500 and the caller's 600 both end in the SemiBold face, and the weight is reset
  // to normal beside it.
  for (const text of ["headline", "heavier"])
    expect(screen.getByText(text)).toHaveStyle({ fontFamily: "MonaSans-SemiBold", fontWeight: "normal" });
});

test("an icon is never read out", async () => {
  await render(<Icon name="home" />);
  // The default query skips hidden elements, so null alone could also mean that nothing was drawn;
  // the next query rules that out.
  expect(screen.queryByText("\ue9b2")).toBeNull();
  expect(screen.getByText("\ue9b2", { includeHiddenElements: true })).toHaveStyle({ width: 24, height: 24 });
});
