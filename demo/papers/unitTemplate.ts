/*
 * Makes the workbook to fill in for an import of units: a single row with the column titles in the
 * language asked.
 */
import type { Language } from "@/core/format";
import { type Paper, XLSX } from "./files";
import { xlsx } from "./xlsx";

/** The columns of the workbook that units are imported from, as each language calls them. */
export const UNIT_COLUMNS = {
  reference: { fr: "Référence", ar: "المرجع" },
  type: { fr: "Type de lot", ar: "نوع الوحدة" },
  building: { fr: "Immeuble", ar: "العمارة" },
  floor: { fr: "Étage", ar: "الطابق" },
  apartment: { fr: "Rattaché à", ar: "ملحقة بـ" },
  owner: { fr: "Copropriétaire", ar: "المالك" },
  phone: { fr: "Téléphone", ar: "الهاتف" },
  start: { fr: "Solde de départ", ar: "رصيد البداية" },
} as const;

export type UnitColumn = keyof typeof UNIT_COLUMNS;

export const unitTemplate = (language: Language): Paper => ({
  name: `lots-${language}.xlsx`,
  type: XLSX,
  // The titles stand in the order in which UNIT_COLUMNS lists them, so moving an entry there moves
  // its column here.
  bytes: () => xlsx([Object.values(UNIT_COLUMNS).map((column) => column[language])], language === "ar"),
});
