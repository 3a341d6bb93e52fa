/*
 * Shows the messages that must be confirmed one after the other and goes back by itself when none
 * is left. The read names at most one message at a time, and while there is one the screen can't
 * be left. Without a message the gate stands in its place, for a read that is still loading or has
 * failed.
 */
import { Stack, usePreventRemove } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { PageTitle, useTheme } from "@/ui";
import { useAttention } from "../data/news";
import { NewsBody } from "../parts/NewsBody";

/** Holds the user until every message that must be read is confirmed. */
export function MustReadRoute() {
  const t = useT("mobile.news");
  const { top } = useSafeAreaInsets();
  const { colors } = useTheme();
  const attention = useAttention();
  const { data, isSuccess, isFetching } = attention;
  const message = data?.modal;

  // The empty callback means that an attempt to leave is simply dropped. The block ends with the
  // message, so it is already off when leave runs.
  usePreventRemove(!!message, () => undefined);
  // As an effect event it uses the latest way back without being a dependency, so a new function
  // from a later render doesn't run the effect again.
  const leave = useEffectEvent(useGoBack());
  // A cached answer without a message is not enough while a new read is under way, as that read
  // may still bring one.
  const done = isSuccess && !isFetching && !message;
  useEffect(() => {
    if (done) leave();
  }, [done]);

  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: colors.background }}>
      <Stack.Screen options={{ title: t("mustReadTitle") }} />
      <AppScreen testID="must-read">
        {message ? (
          <>
            <PageTitle title={t("mustReadTitle")} />
            {/* The next message starts afresh. */}
            <NewsBody key={message.id} message={message} testID="must-read-body" />
          </>
        ) : (
          <ReadGate read={attention}>{() => null}</ReadGate>
        )}
      </AppScreen>
    </View>
  );
}
