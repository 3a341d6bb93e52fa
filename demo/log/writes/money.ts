/*
 * Supplies the log wording for requests that move money or change what is owed, from payments and
 * expenses to yearly amounts. Groups are named by the subject they concern, and that name goes to
 * about together with the French and Arabic texts by request. Some subjects also have a group in
 * another file; here they pass FINANCIAL as a third argument, which sets these entries apart from
 * the ordinary ones. The merged object becomes the first spread in WRITES, so the files after it
 * would win over it on an equal key.
 */
import { about } from "../line";

/**
 * A subject may be split between files, but a request belongs in one place. For units, changing
 * the yearly amount is below with FINANCIAL, while PATCH /units/{unit_id}/ is in UNITS without it;
 * for the residence, the start is below and its details are in OFFICE. Moving an entry into a
 * group without the third argument still compiles as far as WRITES is concerned, since the key
 * stays present, but the entry loses its category. Cancelling is a request with a line of its own,
 * so a payment made and then cancelled matches two entries.
 */
export const MONEY = {
  ...about("payments", {
    "POST /payments/": ["Paiement enregistré", "سُجّل الأداء"],
    "POST /payments/{payment_id}/mark-cashed/": ["Chèque encaissé", "صُرف الشيك"],
    "POST /payments/{payment_id}/cancel/": ["Paiement annulé", "أُلغي الأداء"],
  }),
  ...about("contributions", {
    "POST /contributions/": ["Contribution enregistrée", "سُجّلت المساهمة"],
    "POST /contributions/{contribution_id}/mark-cashed/": [
      "Chèque d’une contribution encaissé",
      "صُرف شيك مساهمة",
    ],
    "POST /contributions/{contribution_id}/cancel/": ["Contribution annulée", "أُلغيت المساهمة"],
  }),
  ...about("collections", {
    "POST /collections/": ["Collecte ouverte", "فُتح الجمع"],
    "POST /collections/{collection_id}/close/": ["Collecte clôturée", "أُغلق الجمع"],
    "POST /collections/{collection_id}/reopen/": ["Collecte rouverte", "أُعيد فتح الجمع"],
  }),
  ...about("refunds", {
    "POST /refunds/": ["Copropriétaire remboursé", "أُرجع مبلغ لمالك"],
    "POST /refunds/{refund_id}/cancel/": [
      "Remboursement à un copropriétaire annulé",
      "أُلغي إرجاع مبلغ لمالك",
    ],
  }),
  ...about("cash-deposits", {
    "POST /cash-deposits/": ["Espèces déposées à la banque", "أُودعت النقود في البنك"],
    "POST /cash-deposits/{deposit_id}/cancel/": ["Dépôt annulé", "أُلغي الإيداع"],
  }),
  ...about("expenses", {
    "POST /expenses/": ["Dépense enregistrée", "سُجّل المصروف"],
    "POST /expenses/{expense_id}/record-again/": ["Dépense ressaisie", "أُعيد تسجيل المصروف"],
    "POST /expenses/{expense_id}/attachments/": ["Pièce ajoutée à une dépense", "أُضيفت وثيقة إلى مصروف"],
    "POST /expenses/{expense_id}/cancel/": ["Dépense annulée", "أُلغي المصروف"],
  }),
  ...about("payee-refunds", {
    "POST /payee-refunds/": ["Remboursement d’un fournisseur", "استرجاع من مورد"],
    "POST /payee-refunds/{refund_id}/cancel/": [
      "Remboursement d’un fournisseur annulé",
      "أُلغي استرجاع من مورد",
    ],
  }),
  ...about("withdrawals", {
    "POST /small-cash/withdrawals/": ["Retrait pour la petite caisse", "سحب للصندوق الصغير"],
    "POST /small-cash/withdrawals/{withdrawal_id}/cancel/": ["Retrait annulé", "أُلغي السحب"],
  }),
  ...about("pot", {
    "POST /pot/opening/": ["Montant d’ouverture saisi", "أُدخل مبلغ الافتتاح"],
    "POST /pot/opening/correct/": ["Montant d’ouverture corrigé", "صُحّح مبلغ الافتتاح"],
  }),
  ...about(
    "units",
    {
      "POST /units/{unit_id}/account/corrections/": ["Compte corrigé", "صُحّح الحساب"],
      "POST /units/{unit_id}/amounts/": ["Montant annuel du lot changé", "تغيّر المبلغ السنوي للوحدة"],
      "POST /units/{unit_id}/amounts/{change_id}/withdraw/": [
        "Changement de montant retiré",
        "سُحب تغيير المبلغ",
      ],
    },
    "FINANCIAL",
  ),
  ...about(
    "unit-types",
    {
      "POST /unit-types/{unit_type_id}/amounts/": [
        "Montant annuel du type changé",
        "تغيّر المبلغ السنوي للنوع",
      ],
      "POST /unit-types/{unit_type_id}/amounts/{change_id}/withdraw/": [
        "Changement de montant d’un type retiré",
        "سُحب تغيير مبلغ النوع",
      ],
    },
    "FINANCIAL",
  ),
  ...about("residence", { "POST /residence/start/": ["Résidence démarrée", "انطلقت الإقامة"] }, "FINANCIAL"),
  ...about(
    "assemblies",
    { "PUT /assemblies/{assembly_id}/year-plan/": ["Plan de l’année enregistré", "حُفظت خطة السنة"] },
    "FINANCIAL",
  ),
};
