import { render, screen } from "@testing-library/react-native";
import { useColorScheme } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { mix, phoneColors } from "./colors";
import { nelvoFamily } from "./fonts";
import { ThemeProvider, useTheme } from "./theme";

const Shown = () => {
  const { scheme, language, colors } = useTheme();
  return <Text>{`${scheme} ${language} ${colors.brand}`}</Text>;
};

test("blends the derived roles of each scheme", () => {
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

test.each([
  ["system", "dark", "dark"],
  ["system", "light", "light"],
  ["system", null, "light"],
  ["light", "dark", "light"],
  ["dark", "light", "dark"],
] as const)("appearance %s on a %s device is %s", async (appearance, device, scheme) => {
  jest.mocked(useColorScheme).mockReturnValue(device);
  await render(
    <ThemeProvider appearance={appearance}>
      <Shown />
    </ThemeProvider>,
  );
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
  for (const text of ["headline", "heavier"])
    expect(screen.getByText(text)).toHaveStyle({ fontFamily: "MonaSans-SemiBold", fontWeight: "normal" });
});

test("an icon is never read out", async () => {
  await render(<Icon name="home" />);
  expect(screen.queryByText("\ue9b2")).toBeNull();
  expect(screen.getByText("\ue9b2", { includeHiddenElements: true })).toHaveStyle({ width: 24, height: 24 });
});
