/*
 * Runs `notificationTarget` over a table of link, current tab and expected address, where
 * undefined means that no screen answers to the link. The rows cover trailing slashes, queries,
 * fragments, ids that are too short or begin with a dash, and values that are not web paths at
 * all.
 */
import { notificationTarget } from "./notificationTarget";

// Several rows sit on either side of an edge: "new" is refused as an announcement's id while
// "new-lift" passes, and a year of five digits is dropped though the budget still opens.
test.each([
  ["/notifications", "home", "/home/notifications"],
  ["/support/sessions/", "payments", "/more/support-sessions"],
  ["/support/sessions/ses-1", "home", "/home/support-session/ses-1"],
  ["/support/req-12", "home", "/home/request/req-12"],
  ["/settings", "home", "/more/settings"],
  ["/settings/residence", "home", "/more/settings"],
  ["/subscription/invoices/F-2026", "units", "/more/invoice/F-2026"],
  ["/account/security", "units", "/more/my-account"],
  ["/news/abc", "home", "/home/message/abc"],
  ["/assemblies/-a1/minutes", "home", "/home/assembly/-a1"],
  ["/assemblies/asm-1/minutes/2", "home", undefined],
  ["/announcements/new", "home", undefined],
  ["/announcements/new-lift", "home", "/home/announcement/new-lift"],
  ["/suppliers/contracts/con-1", "payments", "/payments/contract/con-1"],
  ["/equipment/new", "home", undefined],
  ["/equipment/lift", "reminders", "/reminders/equipment/lift"],
  ["/pot/budget?year=2026", "home", "/home/budget?year=2026"],
  ["/pot/budget?from=mail&year=2026#top", "units", "/more/budget?year=2026"],
  ["/pot/budget?year=20261", "home", "/home/budget"],
  ["/units/uni-1?from=mail", "units", "/units/unit/uni-1"],
  ["/units/import", "units", undefined],
  ["/payments/pay-1#receipt", "home", "/home/payment/pay-1"],
  ["/news/ab", "home", undefined],
  ["/payments/-ay", "home", undefined],
  ["/payments/pay-1/edit", "home", undefined],
  ["https://elsewhere.example/units/uni-1", "home", undefined],
  [{ path: "/units/uni-1" }, "home", undefined],
] as const)("%s from %s leads to %s", (link, tab, address) => {
  // `toBe` is enough because the expected addresses are plain strings.
  expect(notificationTarget(link, tab)).toBe(address);
});
