/*
 * Builds the outermost stack and decides which of its branches exist. The session opens either the
 * sign-in branch or the tabs and modals; a user who must still choose a password counts as not
 * signed in. The look that MODALS gives a route is used twice, for the navigator's options and for
 * the frame around its content.
 */
import { type NativeStackNavigationOptions, Stack } from "expo-router";
import type { ReactNode } from "react";
import { useT } from "@/core/messages";
import { useSession } from "@/core/session";
import { heldSheetScreen, OnPage, SheetPanel, sheetOptions, sheetScreen, stackOptions, useTheme } from "@/ui";
import { useGoBack } from "../addresses";
import { HeaderButton } from "../frames/HeaderButton";
import { ScreenFailed } from "../stacks";
import { openOnce } from "../stacks/routing";
import { HELD_SHEETS, type Look, MODALS } from "./modals";
import { useScreensOpen } from "./useScreensOpen";

/** Which branches of the app are open, and how each opens. */
export function RootStack() {
  const { colors } = useTheme();
  // While this is false for a signed-in user, neither guarded branch exists: only the index and
  // the not-found screen remain.
  const open = useScreensOpen();
  const signedIn = useSession((session) => session.status === "signedIn" && !session.mustChoosePassword);
  const sheet = sheetOptions(colors);
  // A detent is a share of the available height, so [1] lets a full sheet rest at full height
  // only. A lasting screen differs from a plain one in that no swipe closes it.
  const looks: Record<Look, NativeStackNavigationOptions> = {
    sheet: sheetScreen(sheet),
    fullSheet: sheetScreen({ ...sheet, sheetAllowedDetents: [1] }),
    plainSheet: sheetScreen({ presentation: "formSheet" }),
    screen: { presentation: "fullScreenModal" },
    lasting: { presentation: "fullScreenModal", gestureEnabled: false },
  };
  // Goes to the held sheets as their second set of options: a full-screen modal with a header and
  // a close button of its own.
  const closable: NativeStackNavigationOptions = {
    ...stackOptions(colors),
    ...looks.screen,
    headerShown: true,
    // The sheet itself shows its title.
    headerTitle: () => null,
    headerBackVisible: false,
    headerLeft: () => <CloseButton />,
  };
  return (
    <Stack
      // A form under a sheet stays awake: asleep, it would no longer guard what was typed.
      activityEnabled={false}
      UNSTABLE_router={openOnce}
      unstable_screenErrorBoundary={ScreenFailed}
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colors.background } }}
      screenLayout={({ route, options, children }) => (
        // Most of these only hold other screens, which have names of their own.
        <OnPage title={options.title || undefined}>
          <ScreenFrame look={MODALS[route.name]}>{children}</ScreenFrame>
        </OnPage>
      )}
    >
      <Stack.Screen name="index" />
      <Stack.Protected guard={!signedIn}>
        <Stack.Screen name="(auth)" />
      </Stack.Protected>
      <Stack.Protected guard={signedIn && open}>
        <Stack.Screen name="(tabs)" />
        {Object.entries(MODALS).map(([name, look]) => (
          <Stack.Screen
            key={name}
            name={name}
            options={HELD_SHEETS.includes(name) ? heldSheetScreen(looks[look], closable) : looks[look]}
          />
        ))}
      </Stack.Protected>
      <Stack.Screen name="+not-found" />
    </Stack>
  );
}

/**
 * A component of its own, so that its hooks run where the header is drawn and not in RootStack.
 */
function CloseButton() {
  const t = useT("mobile.form");
  return <HeaderButton icon="close" label={t("close")} onPress={useGoBack()} />;
}

function ScreenFrame({ look, children }: { look?: Look; children: ReactNode }) {
  // Both hooks stand above the early return, since their order must not change with the look.
  const t = useT("mobile.form");
  const goBack = useGoBack();
  // A route that MODALS does not list has no look and, like the two full-screen looks, is drawn
  // without a panel.
  if (look !== "sheet" && look !== "fullSheet" && look !== "plainSheet") return children;
  return (
    <SheetPanel closeLabel={t("close")} onClose={goBack} full={look === "fullSheet"}>
      {children}
    </SheetPanel>
  );
}
