import { untold } from "../line";

/** Papers and lists that are made to be read. */
export const PAPERS = untold(
  "POST /activity/export/",
  "POST /announcements/{announcement_id}/preview/",
  "POST /assemblies/{assembly_id}/delivery-list/",
  "POST /expenses/{expense_id}/cash-paper/",
  "POST /notices/batch/",
  "POST /refunds/{refund_id}/paper/",
  "POST /reminder-letters/batch/",
  "POST /units/{unit_id}/notices/",
  "POST /units/{unit_id}/reminder-letter/",
  "POST /reports/expenses/",
  "POST /reports/owner-contacts/",
  "POST /reports/payments/",
  "POST /reports/unit-balances/",
  "POST /reports/unit-statements/",
  "POST /reports/unpaid-units/",
  "POST /reports/yearly-accounts/",
);

/** What leaves the residence's books as they are. */
export const UNTOLD = {
  ...PAPERS,
  // Files and questions on the way to a write, which then tells.
  ...untold("POST /files/", "POST /owners/lookup/", "POST /unit-imports/"),
  // What somebody has read.
  ...untold(
    "POST /notifications/read-all/",
    "POST /notifications/{notification_id}/read/",
    "POST /platform-announcements/{announcement_id}/acknowledge/",
    "POST /platform-announcements/{announcement_id}/dismiss/",
    "POST /platform-announcements/{announcement_id}/read/",
    "POST /subscription/notices/read/",
    "POST /tickets/{ticket_id}/read/",
  ),
  // Coming in and going out; each account has a list of its own sign-ins.
  ...untold(
    "POST /auth/sign-in/",
    "POST /auth/second-step/",
    "POST /auth/choose-residence/",
    "POST /auth/add-residence/",
    "POST /auth/password-reset/",
    "POST /auth/password-policy/check/",
    "POST /auth/mobile/refresh/",
    "POST /auth/mobile/sign-out/",
    "POST /auth/sessions/{session_id}/end/",
    "POST /auth/sessions/end-others/",
    "POST /auth/second-step/setup/",
  ),
  // Everybody's own account, which goes with them from one residence to the next.
  ...untold(
    "PATCH /me/",
    "PUT /me/avatar-key/",
    "DELETE /me/avatar-key/",
    "PUT /me/photo/",
    "DELETE /me/photo/",
    "POST /me/residences/",
    "POST /me/residences/switch/",
    "PUT /notifications/preferences/",
  ),
};
