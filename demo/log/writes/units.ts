/*
 * Supplies the log wording for the people and places of a residence: units, their types,
 * buildings, owners, the board and its positions. Each call to about ties a subject to its
 * requests, and the results are spread into one object that WRITES checks for completeness. A
 * subject gathers what concerns it even when the path starts elsewhere, as with reminders and
 * follow-up notes, which are told under units. Yearly amounts and account corrections of units are
 * kept apart in MONEY, because they carry another category.
 */
import { about } from "../line";

/**
 * Single and bulk reminders are two keys with the same two texts, so the wording alone does not
 * tell them apart. Importing units takes two requests and only the second has a line: POST
 * /unit-imports/ is in UNTOLD, and the confirm below is what the log tells. Owners have two
 * groups: the plain one for adding, editing and deleting, and one marked ACCESS_CONTROL for
 * access, temporary passwords and the confirming or rejecting of a new e-mail or name. A new owner
 * request therefore needs a choice between the two, as the compiler sees just that the key exists
 * somewhere. Board members and board positions are separate subjects although both paths start
 * with /board/, so ending a mandate falls under board and switching off a position under
 * positions.
 */
export const UNITS = {
  ...about("units", {
    "POST /units/": ["Lot ajouté", "أُضيفت الوحدة"],
    "PATCH /units/{unit_id}/": ["Lot modifié", "عُدّلت الوحدة"],
    "DELETE /units/{unit_id}/": ["Lot supprimé", "حُذفت الوحدة"],
    "POST /units/{unit_id}/switch-off/": ["Lot désactivé", "عُطّلت الوحدة"],
    "POST /units/{unit_id}/switch-on/": ["Lot réactivé", "أُعيد تفعيل الوحدة"],
    "POST /units/{unit_id}/attach/": ["Lot rattaché", "أُلحقت الوحدة"],
    "POST /units/{unit_id}/detach/": ["Lot détaché", "فُصلت الوحدة"],
    "POST /units/{unit_id}/owners/": ["Copropriétaire ajouté au lot", "أُضيف مالك إلى الوحدة"],
    "DELETE /units/{unit_id}/owners/{owner_id}/": ["Copropriétaire retiré du lot", "أُزيل مالك من الوحدة"],
    "POST /units/{unit_id}/owners/{owner_id}/make-main-contact/": [
      "Contact principal choisi",
      "اختيرت جهة الاتصال الرئيسية",
    ],
    "POST /units/{unit_id}/reminders/": ["Relance notée", "سُجّل تذكير"],
    "POST /reminders/bulk/": ["Relance notée", "سُجّل تذكير"],
    "POST /reminders/{reminder_id}/cancel/": ["Relance annulée", "أُلغي تذكير"],
    "POST /units/{unit_id}/follow-up-notes/": ["Note de suivi ajoutée", "أُضيفت ملاحظة متابعة"],
    "POST /follow-up-notes/{note_id}/withdraw/": ["Note de suivi retirée", "سُحبت ملاحظة متابعة"],
  }),
  ...about("unit-imports", {
    "POST /unit-imports/{unit_import_id}/confirm/": ["Lots importés", "استُوردت الوحدات"],
  }),
  ...about("unit-types", {
    "POST /unit-types/": ["Type de lot ajouté", "أُضيف نوع الوحدة"],
    "PATCH /unit-types/{unit_type_id}/": ["Type de lot modifié", "عُدّل نوع الوحدة"],
    "DELETE /unit-types/{unit_type_id}/": ["Type de lot supprimé", "حُذف نوع الوحدة"],
    "POST /unit-types/{unit_type_id}/switch-off/": ["Type de lot désactivé", "عُطّل نوع الوحدة"],
    "POST /unit-types/{unit_type_id}/switch-on/": ["Type de lot réactivé", "أُعيد تفعيل نوع الوحدة"],
  }),
  ...about("buildings", {
    "POST /buildings/": ["Immeuble ajouté", "أُضيفت العمارة"],
    "PATCH /buildings/{building_id}/": ["Immeuble modifié", "عُدّلت العمارة"],
    "DELETE /buildings/{building_id}/": ["Immeuble supprimé", "حُذفت العمارة"],
  }),
  ...about("owners", {
    "POST /owners/": ["Propriétaire ajouté", "أُضيف المالك"],
    "PATCH /owners/{owner_id}/": ["Propriétaire modifié", "عُدّل المالك"],
    "DELETE /owners/{owner_id}/": ["Propriétaire supprimé", "حُذف المالك"],
  }),
  ...about(
    "owners",
    {
      "POST /owners/{owner_id}/access/": ["Accès donné à un copropriétaire", "مُنح الوصول لمالك"],
      "POST /owners/{owner_id}/access/temporary-password/": [
        "Mot de passe provisoire créé",
        "أُنشئت كلمة سر مؤقتة",
      ],
      "POST /owners/{owner_id}/access/switch-on/": ["Accès rendu à un copropriétaire", "أُعيد الوصول لمالك"],
      "POST /owners/{owner_id}/access/switch-off/": [
        "Accès retiré à un copropriétaire",
        "سُحب الوصول من مالك",
      ],
      "POST /owner-access-batches/": ["Accès donné aux copropriétaires", "مُنح الوصول للملاك"],
      "POST /owner-email-changes/{change_id}/confirm/": ["Nouvel e-mail confirmé", "أُكّد البريد الجديد"],
      "POST /owner-email-changes/{change_id}/reject/": ["Nouvel e-mail refusé", "رُفض البريد الجديد"],
      "POST /owner-name-changes/{change_id}/confirm/": ["Nouveau nom confirmé", "أُكّد الاسم الجديد"],
      "POST /owner-name-changes/{change_id}/reject/": ["Nouveau nom refusé", "رُفض الاسم الجديد"],
    },
    "ACCESS_CONTROL",
  ),
  ...about("board", {
    "POST /board/members/": ["Membre du conseil ajouté", "أُضيف عضو إلى المجلس"],
    "PATCH /board/members/{member_id}/": ["Membre du conseil modifié", "عُدّل عضو المجلس"],
    "POST /board/members/{member_id}/end/": ["Mandat terminé", "انتهت المهمة في المجلس"],
    "DELETE /board/members/{member_id}/": ["Membre du conseil retiré", "أُزيل عضو من المجلس"],
  }),
  ...about("positions", {
    "POST /board/positions/": ["Poste du conseil ajouté", "أُضيف منصب في المجلس"],
    "PATCH /board/positions/{position_id}/": ["Poste du conseil modifié", "عُدّل منصب في المجلس"],
    "POST /board/positions/{position_id}/switch-off/": ["Poste du conseil désactivé", "عُطّل منصب في المجلس"],
    "POST /board/positions/{position_id}/switch-on/": [
      "Poste du conseil réactivé",
      "أُعيد تفعيل منصب في المجلس",
    ],
    "DELETE /board/positions/{position_id}/": ["Poste du conseil supprimé", "حُذف منصب في المجلس"],
  }),
};
