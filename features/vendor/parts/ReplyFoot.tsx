/*
 * Draws the foot of a conversation: a line of hint or refusal when there is one, and below it the
 * attach button, the text field and the send button. The form owns the text, the submission and
 * the sending state, and files owns the chosen uploads; the code here reads both and keeps no
 * state of its own. One line of text serves both hint and refusal, and whether the form has a
 * summary decides its look and its test id.
 */
import { ActivityIndicator, ScrollView, View, type ViewStyle } from "react-native";
import { useOnline } from "@/core/boot";
import { useT } from "@/core/messages";
import type { Uploads } from "@/shell/files";
import type { FormOf } from "@/shell/kits/form";
import { summaryOf } from "@/shell/kits/form/summary";
import {
  Icon,
  IconButton,
  metrics,
  spacing,
  Text,
  TextField,
  Touchable,
  useCramped,
  useFieldsOnScreen,
  useTheme,
} from "@/ui";
import { BODY_MAX, TICKET_FILES_MAX } from "../data/tickets";

type Props = { form: FormOf<{ body: string }>; files: Uploads; hint: string };

/** Where a reply is written. It takes one line until there is more to say: the conversation needs the room. */
export function ReplyFoot({ form, files, hint }: Props) {
  const t = useT("syndics.support.detail.reply");
  const cramped = useCramped();
  const said = summaryOf(form.told, useFieldsOnScreen(), {});
  const body = form.field("body");
  // When cramped, only the brief form of a refusal is shown and never the hint. Otherwise the
  // lines of the refusal are joined with spaces; with no refusal the hint stands there, unless the
  // field has an error, in which case nothing is drawn.
  const line = cramped ? said?.brief : said ? said.lines.join(" ") : !body.error && hint;
  // The attach button goes away once the number of uploads reaches TICKET_FILES_MAX, which leaves
  // its room to the field.
  return (
    <>
      {!!line && (
        // In large letters it gives way to what is written.
        <ScrollView style={{ flexGrow: 0 }} nestedScrollEnabled>
          <Text
            variant={said ? "subhead" : "footnote"}
            tone={said ? "destructive" : "secondary"}
            accessibilityLiveRegion="polite"
            testID={said ? "refusal" : undefined}
          >
            {line}
          </Text>
        </ScrollView>
      )}
      <View style={LINE}>
        {files.uploads.length < TICKET_FILES_MAX && (
          <IconButton
            icon="attach"
            label={t("attach")}
            onPress={() => files.choose()}
            testID="reply-attach"
          />
        )}
        <View style={{ flex: 1 }}>
          <TextField
            label={t("title")}
            placeholder={t("placeholder")}
            {...body}
            // What is on its way stays as it was sent.
            onChangeText={form.sending ? undefined : body.onChangeText}
            maxLength={BODY_MAX}
            multiline
            lines={cramped ? (line ? 2 : 3) : 4}
            testID="reply-body"
          />
        </View>
        <Send label={t("send")} busy={form.sending} onPress={() => form.submit()} />
      </View>
    </>
  );
}

type SendProps = { label: string; busy: boolean; onPress: () => void };

function Send({ label, busy, onPress }: SendProps) {
  const { colors } = useTheme();
  // Being offline disables the button as being busy does, but only busy swaps the icon for the
  // spinner. useOnline must stay on the left of `||`: on the right it would be skipped while busy,
  // and React needs the same hooks on each render.
  const off = !useOnline() || busy;
  return (
    <Touchable
      onPress={onPress}
      disabled={off}
      accessibilityLabel={label}
      aria-disabled={off}
      aria-busy={busy}
      testID="reply-send"
      style={[ROUND, { backgroundColor: colors.brand, opacity: off ? 0.5 : 1 }]}
    >
      {busy ? (
        <ActivityIndicator size={18} color={colors.brandForeground} />
      ) : (
        <Icon name="send" color={colors.brandForeground} />
      )}
    </Touchable>
  );
}

/**
 * Aligning to the end keeps both buttons at the bottom edge when the field grows to several lines.
 */
const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "flex-end",
  gap: spacing.xxs,
  marginStart: -spacing.sm,
};
/**
 * The radius is half the side, which turns the square touch target into a circle: a side of 48
 * would give a radius of 24.
 */
const ROUND: ViewStyle = {
  width: metrics.touchTarget,
  height: metrics.touchTarget,
  marginBottom: spacing.xxs,
  marginStart: spacing.xxs,
  borderRadius: metrics.touchTarget / 2,
  alignItems: "center",
  justifyContent: "center",
};
