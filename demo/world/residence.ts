import { yearOf } from "./days";
import { part } from "./world";

/** The residence's own facts, as its syndic keeps them. */
export interface ResidenceFacts {
  name: string;
  nameAr: string;
  city: string;
  cityAr: string;
  address: string;
  addressAr: string;
  phone: string;
  simpleMode: boolean;
  /** The last year charged to the units; null until the residence has started. */
  chargedUntil: number | null;
}

export const residenceOf = part("residence", ({ recipe, madeOn }): ResidenceFacts => {
  const { name, nameAr, city, started } = recipe;
  return {
    name,
    nameAr,
    city,
    cityAr: "",
    address: started ? "12, rue des Orangers" : "",
    addressAr: "",
    phone: started ? "+212500000020" : "",
    simpleMode: recipe.simpleMode ?? false,
    chargedUntil: started ? yearOf(madeOn) : null,
  };
});
