export type ResidenceDraft = { name: string; nameAr: string; city: string };

export const EMPTY_RESIDENCE: ResidenceDraft = { name: "", nameAr: "", city: "" };

/** The server's names of the form's fields. */
export const API_FIELDS = { name: "name", nameAr: "name_ar", city: "city" } as const;

export const residenceIssues = (draft: ResidenceDraft) =>
  (["name", "city"] as const).filter((field) => !draft[field].trim());

export const residenceBody = ({ name, nameAr, city }: ResidenceDraft) => ({
  name: name.trim(),
  name_ar: nameAr.trim(),
  city: city.trim(),
});

export type ResidenceBody = ReturnType<typeof residenceBody>;
