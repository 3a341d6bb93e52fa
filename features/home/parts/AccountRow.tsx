/*
 * Shows one account notice as a row that opens the subscription, within the tab that useRecordTab
 * names.
 */
import { useRouter } from "expo-router";
import { useLanguage, useT } from "@/core/messages";
import { type AccountNotice, noticeSentence } from "@/features/vendor/data/notices";
import { placeHref, useRecordTab } from "@/shell/addresses";
import { Row, toneTint, useTheme } from "@/ui";

/** A notice about the residence's account with the vendor. */
export function AccountRow({ notice }: { notice: AccountNotice }) {
  // Not every kind has a title here. BILLING_DETAILS_MISSING borrows one from the billing
  // messages, and any other unknown kind shows its bare code, so a new kind still gets a row.
  const kinds = useT("syndics.notifications.account.kind");
  const billing = useT("mobile.subscription.billing");
  const words = useT("syndics.banners.account");
  const { colors } = useTheme();
  const router = useRouter();
  const tab = useRecordTab();
  // INFO is drawn neutral; every other severity gets the warning look.
  const { key, kind, severity } = notice;
  return (
    <Row
      icon={severity === "INFO" ? "info" : "warning"}
      {...toneTint(colors, severity === "INFO" ? "neutral" : "warning")}
      title={kinds.has(kind) ? kinds(kind) : kind === "BILLING_DETAILS_MISSING" ? billing("kind") : kind}
      subtitle={noticeSentence(notice, useLanguage(), words, () => billing("notice"))}
      onPress={() => router.push(placeHref(tab, "subscription"))}
      testID={`account-notice-${key}`}
    />
  );
}
