import { part } from "./world";

/** What money is spent on. */
export interface Category {
  id: string;
  name: string;
  nameAr: string;
  isActive: boolean;
  /** Every residence begins with it. */
  isGiven: boolean;
}

const GIVEN = [
  ["Gardiennage", "الحراسة"],
  ["Nettoyage", "النظافة"],
  ["Eau et électricité", "الماء والكهرباء"],
  ["Ascenseurs", "المصاعد"],
  ["Jardin", "الحديقة"],
  ["Plomberie", "السباكة"],
  ["Assurance", "التأمين"],
  ["Peinture", "الصباغة"],
] as const;

/** By its id, since its name may change. */
export const PLUMBING = "category-6";

export const categoriesOf = part("expense categories", (): Category[] => [
  ...GIVEN.map(([name, nameAr], index) => ({
    id: `category-${index + 1}`,
    name,
    nameAr,
    isActive: true,
    isGiven: true,
  })),
  { id: "category-9", name: "Décorations de fête", nameAr: "", isActive: true, isGiven: false },
  { id: "category-10", name: "Timbres", nameAr: "الطوابع", isActive: false, isGiven: true },
]);
