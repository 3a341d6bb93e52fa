/*
 * Supplies the log wording for changes to assemblies, announcements and documents, as a French
 * text followed by its Arabic counterpart. An entry is keyed by HTTP method and path template,
 * with placeholders such as {assembly_id} left in, so one entry serves whatever id the request
 * carries. The groups built by about are spread into one flat object, which WRITES then merges
 * with those of the neighbouring files. Since WRITES must cover the whole Write type, taking an
 * entry out here breaks the build there unless another group takes it over.
 */
import { about } from "../line";

/**
 * Shared by the five assembly papers below, so the log words them alike and does not say which one
 * was made. The as const keeps it a readonly pair of literal strings instead of widening it to
 * string[].
 */
const PAPER_MADE = ["Pièce produite", "أُنتجت وثيقة"] as const;

/**
 * Not everything under /assemblies/ is here: saving the year plan, a PUT, sits in MONEY as
 * FINANCIAL, while making its paper, a POST, is below. The delivery list and the announcement
 * preview are in PAPERS among the untold. When adding a route, look there first, because a key
 * repeated in a later spread of WRITES silently replaces the earlier one.
 */
export const MEETINGS = {
  ...about("assemblies", {
    "POST /assemblies/": ["Assemblée préparée", "أُعد الجمع العام"],
    "PATCH /assemblies/{assembly_id}/": ["Assemblée modifiée", "عُدّل الجمع العام"],
    "DELETE /assemblies/{assembly_id}/": ["Assemblée supprimée", "حُذف الجمع العام"],
    "POST /assemblies/{assembly_id}/agenda-points/": ["Point ajouté", "أُضيفت نقطة"],
    "PATCH /assemblies/{assembly_id}/agenda-points/{point_id}/": [
      "Ordre du jour modifié",
      "عُدّل جدول الأعمال",
    ],
    "DELETE /assemblies/{assembly_id}/agenda-points/{point_id}/": ["Point retiré", "أزيلت نقطة"],
    "POST /assemblies/{assembly_id}/decisions/": ["Décision ajoutée", "أُضيف قرار"],
    "PATCH /assemblies/{assembly_id}/decisions/{decision_id}/": ["Décision modifiée", "عُدّل قرار"],
    "DELETE /assemblies/{assembly_id}/decisions/{decision_id}/": ["Décision retirée", "أُزيل قرار"],
    "POST /assemblies/{assembly_id}/units/": ["Lot ajouté à une assemblée", "أُضيفت وحدة إلى جمع"],
    "PATCH /assemblies/{assembly_id}/units/{line_id}/": ["Présence notée", "سُجل الحضور"],
    "DELETE /assemblies/{assembly_id}/units/{line_id}/": ["Lot retiré d’une assemblée", "أزيلت وحدة من جمع"],
    "POST /assemblies/{assembly_id}/units/delivery/": ["Remise notée", "سُجل التسليم"],
    "POST /assemblies/{assembly_id}/units/attendance/": ["Présence notée", "سُجل الحضور"],
    "POST /assemblies/{assembly_id}/units/{line_id}/proxy-scans/": ["Procuration gardée", "حُفظت وكالة"],
    "POST /assemblies/{assembly_id}/minutes/": ["Procès-verbal joint", "أُرفق المحضر"],
    "POST /assemblies/{assembly_id}/attendance-sheets/": ["Feuille signée gardée", "حُفظت ورقة الحضور"],
    "POST /assemblies/{assembly_id}/papers/money-in/": PAPER_MADE,
    "POST /assemblies/{assembly_id}/papers/money-out/": PAPER_MADE,
    "POST /assemblies/{assembly_id}/papers/what-is-left/": PAPER_MADE,
    "POST /assemblies/{assembly_id}/papers/who-has-not-paid/": PAPER_MADE,
    "POST /assemblies/{assembly_id}/papers/year-plan/": PAPER_MADE,
    "POST /assemblies/{assembly_id}/invitations/": ["Convocations produites", "أُنتجت الاستدعاءات"],
    "POST /assemblies/{assembly_id}/attendance-list/": ["Liste d’émargement produite", "أُنتجت ورقة الحضور"],
  }),
  ...about("announcements", {
    "POST /announcements/": ["Annonce préparée", "أُعد الإعلان"],
    "POST /announcements/{announcement_id}/duplicate/": ["Annonce copiée", "نُسخ الإعلان"],
    "PATCH /announcements/{announcement_id}/": ["Annonce modifiée", "عُدّل الإعلان"],
    "DELETE /announcements/{announcement_id}/": ["Annonce supprimée", "حُذف الإعلان"],
    "POST /announcements/{announcement_id}/publish/": ["Annonce publiée", "نُشر الإعلان"],
    "POST /announcements/{announcement_id}/withdraw/": ["Annonce retirée", "سُحب الإعلان"],
    "POST /announcements/{announcement_id}/prints/": ["Annonce imprimée", "طُبع الإعلان"],
  }),
  ...about("documents", {
    "POST /documents/": ["Document ajouté", "أُضيفت الوثيقة"],
    "PATCH /documents/{document_id}/": ["Document modifié", "عُدّلت الوثيقة"],
    "POST /documents/{document_id}/versions/": ["Nouvelle version ajoutée", "أُضيفت نسخة جديدة"],
    "POST /documents/{document_id}/visibility/": [
      "Montré ou caché aux copropriétaires",
      "إظهار أو إخفاء عن الملاك",
    ],
    "POST /documents/{document_id}/remove/": ["Document mis à la corbeille", "نُقلت الوثيقة إلى السلة"],
    "POST /documents/{document_id}/restore/": ["Document restauré", "استُرجعت الوثيقة"],
  }),
};
