/*
 * Shows the refusal that the sign-in screen left in useTurnedAway, and nothing when there is none.
 * Its `kind` and `confirmed` choose the icon, the title and the text; phone, email and hours each
 * appear if given, under a shared line that goes when all three are missing. The links to the web
 * page, the phone and the mail all leave through one `open`.
 */
import { View, type ViewStyle } from "react-native";
import { mailUrl, openContact, telUrl } from "@/core/device/contact";
import { formatPhone } from "@/core/format";
import { asAppRuns, useLanguage, useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { AuthFrame, Button, Icon, type IconName, spacing, Text, useTheme } from "@/ui";
import { type PendingParams, useTurnedAway } from "../data/refusals";
import { resendUrl } from "../data/webPages";

/** The right password, and yet no way in: why, and whom to turn to. */
export function PendingScreen() {
  const told = useTurnedAway((refusal) => refusal.told);
  // A component of its own, so that its hooks run with a refusal at hand and need not deal with
  // its absence.
  return told && <TurnedAway told={told} />;
}

function TurnedAway({ told }: { told: PendingParams }) {
  const t = useT("mobile.signIn.pending");
  const gone = useT("syndics.residenceDeletion.noResidence");
  const language = useLanguage();
  const goBack = useGoBack();
  // The phone is shown with no-break spaces, which keep the number on one line, while the link is
  // made from the number as it came.
  const { kind, confirmed, phone, email, hours } = told;
  const noResidence = kind === "no-residence";
  // `confirmed` is text, so it is compared with "0"; as a condition by itself "0" would count as
  // true. A missing value leads to the "checking" text. Without a residence this is false even for
  // "0", and no resend button appears.
  const toConfirm = !noResidence && confirmed === "0";
  // The two texts are for a device on which nothing can open the link. `void` drops the promise,
  // since no step here waits for it.
  const open = (link: string) => void openContact(link, { title: t("noApp"), ok: t("ok") });
  const note = (text: string) => (
    <Text variant="footnote" tone="secondary" align="center">
      {text}
    </Text>
  );
  return (
    <AuthFrame
      headerShown={false}
      // On a low screen what is to be done first needs its room.
      head={(low) => !(low && toConfirm) && <Sign icon={noResidence ? "residence" : "cheque"} />}
      title={noResidence ? gone("title") : t("title")}
      subtitle={noResidence ? gone("body") : t(toConfirm ? "confirmFirst" : "checking")}
    >
      {toConfirm && (
        <Button
          label={t("resend")}
          variant="secondary"
          icon="mail"
          onPress={() => open(resendUrl(language))}
        />
      )}
      {(phone || email || hours) && (
        <View style={{ paddingVertical: spacing.sm }}>
          {note(t("contact"))}
          {phone && (
            <Button
              label={t("call", { phone: formatPhone(phone).replaceAll(" ", "\u00a0") })}
              variant="plain"
              icon="call"
              onPress={() => open(telUrl(phone))}
            />
          )}
          {email && (
            <Button
              label={t("write", { email })}
              variant="plain"
              icon="mail"
              onPress={() => open(mailUrl(email))}
            />
          )}
          {hours && note(asAppRuns(hours))}
        </View>
      )}
      <Button label={t("back")} onPress={goBack} />
    </AuthFrame>
  );
}

/**
 * The colours come from the theme at render time, which is why they are added here and not in
 * DISC.
 */
function Sign({ icon }: { icon: IconName }) {
  const { colors } = useTheme();
  return (
    <View style={[DISC, { backgroundColor: colors.warningSurface }]}>
      <Icon name={icon} size={30} color={colors.warningInk} />
    </View>
  );
}

/**
 * A radius of half the width makes the square a circle, so the three sizes change together.
 */
const DISC: ViewStyle = {
  width: 64,
  height: 64,
  borderRadius: 32,
  alignItems: "center",
  justifyContent: "center",
};
