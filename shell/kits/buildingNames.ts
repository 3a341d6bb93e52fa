/** Names are written in either language, whichever the app speaks. */
const SAYS_BUILDING = /^(immeuble|(ال)?عمارة)/i;

/** "Immeuble B" for a building named "B"; a name that says so itself stays as it is. */
export const buildingTitle = (name: string, word: string): string =>
  SAYS_BUILDING.test(name) ? name : `${word} ${name}`;

/** "B" for a building named "Immeuble B": for sentences that say themselves that it is one. */
export const bareName = (name: string): string => name.replace(/^(immeuble|(ال)?عمارة)\s+(?=\S)/i, "");
