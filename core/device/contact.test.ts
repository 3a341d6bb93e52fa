/*
 * Checks that separators go from each link, and the plus sign from the WhatsApp one too.
 */
import { smsUrl, telUrl, whatsappUrl } from "./contact";

test("a phone number becomes a link without its spaces", () => {
  const phone = "+212 6 00-00-00-01";
  expect([telUrl(phone), smsUrl(phone)]).toEqual(["tel:+212600000001", "sms:+212600000001"]);
  expect(whatsappUrl(phone)).toMatch(/\/212600000001$/);
});
