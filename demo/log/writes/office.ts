/*
 * Supplies the log wording for running the office: staff accounts, roles, residence details,
 * settings, subscription, support requests, data exports and deletion. The subject given to about
 * is chosen by what an entry concerns and not by its path, so requests under /auth/ are told under
 * team and those under /team/roles/ under roles. The groups are flattened into one object keyed by
 * method and path, which WRITES merges with the other files.
 */
import { about } from "../line";

/**
 * The team subject comes twice because its second group carries AUTHENTICATION: there the request
 * acts on a password or second step through /auth/, while in the first it goes through
 * /team/{staff_id}/. Signing in and merely setting up a second step are in UNTOLD; confirming the
 * step is what gets a line. The archive download is a GET, yet it has an entry, so a key here
 * cannot be assumed to be a request that changes data. Replacing and removing a logo share a path
 * and differ by method alone, which is why the method is part of the key.
 */
export const OFFICE = {
  ...about("team", {
    "POST /team/": ["Compte créé", "أُنشئ الحساب"],
    "PATCH /team/{staff_id}/": ["Coordonnées modifiées", "عُدّلت معلومات الاتصال"],
    "PUT /team/{staff_id}/access/": ["Droits et immeubles modifiés", "عُدّلت الصلاحيات والعمارات"],
    "POST /team/{staff_id}/temporary-password/": ["Nouveau mot de passe temporaire", "كلمة سر مؤقتة جديدة"],
    "POST /team/{staff_id}/second-step/clear/": ["Deuxième étape effacée", "أُلغيت الخطوة الثانية"],
    "POST /team/{staff_id}/sessions/end/": ["Sessions fermées", "أُغلقت الجلسات"],
    "POST /team/{staff_id}/switch-off/": ["Compte désactivé", "عُطّل الحساب"],
    "POST /team/{staff_id}/switch-on/": ["Compte réactivé", "أُعيد تفعيل الحساب"],
  }),
  ...about(
    "team",
    {
      "POST /auth/choose-password/": ["Mot de passe choisi", "اختيرت كلمة المرور"],
      "POST /auth/change-password/": ["Mot de passe changé", "تغيّرت كلمة المرور"],
      "POST /auth/second-step/confirm/": ["Deuxième étape activée", "فُعّلت الخطوة الثانية"],
      "POST /auth/second-step/disable/": ["Deuxième étape désactivée", "عُطّلت الخطوة الثانية"],
      "POST /auth/second-step/recovery-codes/": ["Nouveaux codes de secours", "رموز إنقاذ جديدة"],
    },
    "AUTHENTICATION",
  ),
  ...about("roles", {
    "POST /team/roles/": ["Rôle ajouté", "أُضيف الدور"],
    "PATCH /team/roles/{role_id}/": ["Rôle modifié", "عُدّل الدور"],
    "DELETE /team/roles/{role_id}/": ["Rôle supprimé", "حُذف الدور"],
  }),
  ...about("residence", {
    "PATCH /residence/": ["Détails de la résidence modifiés", "عُدّلت معلومات الإقامة"],
    "PUT /residence/logo/": ["Logo changé", "تغيّر الشعار"],
    "DELETE /residence/logo/": ["Logo retiré", "أُزيل الشعار"],
    "PUT /residence/placeholder-logo/": ["Logo choisi", "اختير الشعار"],
    "DELETE /residence/placeholder-logo/": ["Choix du logo annulé", "أُلغي اختيار الشعار"],
  }),
  ...about("settings", {
    "PATCH /settings/{key}/": ["Réglage modifié", "عُدّل الإعداد"],
    "POST /settings/{key}/reset/": ["Réglage remis par défaut", "أُعيد الإعداد إلى الأصل"],
  }),
  ...about("reminder", {
    "PUT /reminder-policy/": ["Règle des relances modifiée", "عُدّلت قاعدة التذكيرات"],
  }),
  ...about("subscription", {
    "PATCH /subscription/billing-details/": ["Informations de facturation modifiées", "عُدّلت معلومات الفوترة"],
    "POST /legal/accept/": ["Conditions de Nelvo acceptées", "قُبلت شروط نلفو"],
  }),
  ...about("tickets", {
    "POST /tickets/": ["Demande envoyée à Nelvo", "أُرسل طلب إلى نلفو"],
    "POST /tickets/{ticket_id}/messages/": ["Message envoyé à Nelvo", "أُرسلت رسالة إلى نلفو"],
    "POST /tickets/{ticket_id}/resolve/": ["Demande marquée résolue", "عُلّم الطلب محلولا"],
    "POST /tickets/{ticket_id}/reopen/": ["Demande rouverte", "أُعيد فتح الطلب"],
  }),
  ...about("data-exports", {
    "POST /data-exports/": ["Archive des données demandée", "طُلب أرشيف البيانات"],
    "GET /data-exports/{export_id}/download/": ["Archive des données téléchargée", "نُزّل أرشيف البيانات"],
  }),
  ...about("deletion", {
    "POST /residence/deletion-request/": ["Suppression de la résidence demandée", "طُلب حذف الإقامة"],
    "DELETE /residence/deletion-request/": ["Demande de suppression annulée", "أُلغي طلب حذف الإقامة"],
  }),
};
