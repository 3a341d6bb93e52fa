import { part } from "./world";

export interface Staff {
  id: string;
  name: string;
  nameAr: string;
  phone: string | null;
  isActive: boolean;
}

export const staffOf = part("staff", (): Staff[] => [
  { id: "staff-1", name: "Samira Alaoui", nameAr: "سميرة العلوي", phone: "+212600000100", isActive: true },
  { id: "staff-2", name: "Hicham Bennis", nameAr: "هشام بنيس", phone: "+212600000101", isActive: true },
  {
    id: "staff-3",
    name: "Khadija Mernissi",
    nameAr: "خديجة المرنيسي",
    phone: "+212600000102",
    isActive: true,
  },
  { id: "staff-4", name: "Omar Guessous", nameAr: "عمر جسوس", phone: null, isActive: false },
]);
