import { mailUrl, openContact, smsUrl, telUrl, whatsappUrl } from "@/core/device/contact";
import { useT } from "@/core/messages";

/** Calls, writes and mails. A phone that cannot do it says so. */
export function useContact() {
  const t = useT("mobile.unit");
  const open = (link: string) => openContact(link, { title: t("linkFailed"), ok: t("ok") });
  return {
    call: (phone: string) => open(telUrl(phone)),
    whatsapp: (phone: string) => open(whatsappUrl(phone)),
    sms: (phone: string) => open(smsUrl(phone)),
    mail: (address: string) => open(mailUrl(address)),
  };
}
