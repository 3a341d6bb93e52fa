/*
 * Turns the account's notices into banners, in the order in which they were read. `noticeSentence`
 * words each one, and a notice whose message comes out empty draws nothing. As long as there is no
 * data the list is empty.
 */
import { useLanguage, useT } from "@/core/messages";
import { Banner } from "@/ui";
import { type AccountNotice, noticeSentence, useAccountNotices } from "../data/notices";

const TONES = { CRITICAL: "destructive", WARNING: "warning", INFO: "info" } as const;

/** What the vendor has to say about the account. A notice that the app has no words for is left out. */
export function AccountBanners() {
  const words = useT("syndics.banners.account");
  const billing = useT("mobile.subscription.billing");
  const termsHere = useT("mobile.office.subscription")("termsHere");
  const language = useLanguage();
  // `filter` drops an empty sentence and the `false` of other kinds, so that `join` leaves no
  // stray space.
  const messageOf = (notice: AccountNotice) =>
    [
      noticeSentence(notice, language, words, () => billing("notice")),
      notice.kind === "TERMS_TO_ACCEPT" && termsHere,
    ]
      .filter(Boolean)
      .join(" ");
  const notices = useAccountNotices().data?.results ?? [];
  return notices.map((notice) => {
    const message = messageOf(notice);
    return (
      message && (
        <Banner
          key={notice.key}
          tone={TONES[notice.severity] ?? "info"}
          icon={notice.severity === "INFO" ? "info" : "warning"}
          message={message}
        />
      )
    );
  });
}
