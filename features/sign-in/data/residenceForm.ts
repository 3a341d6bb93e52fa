export type ResidenceDraft = { name: string; nameAr: string; city: string };

export const EMPTY_RESIDENCE: ResidenceDraft = { name: "", nameAr: "", city: "" };

export const residenceBody = ({ name, nameAr, city }: ResidenceDraft) => ({
  name: name.trim(),
  name_ar: nameAr.trim(),
  city: city.trim(),
});

export type ResidenceBody = ReturnType<typeof residenceBody>;
