/**
 * Holds the draft of a residence and turns it into the body that is sent, with each text trimmed.
 */
export type ResidenceDraft = { name: string; nameAr: string; city: string };

export const EMPTY_RESIDENCE: ResidenceDraft = { name: "", nameAr: "", city: "" };

export interface ResidenceBody {
  name: string;
  name_ar: string;
  city: string;
}

export const residenceBody = ({ name, nameAr, city }: ResidenceDraft): ResidenceBody => ({
  name: name.trim(),
  name_ar: nameAr.trim(),
  city: city.trim(),
});
