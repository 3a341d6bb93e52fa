/** Another record, as an answer mentions it. */
export type Named = { id: string; name: string };
/** Somebody or something that leads nowhere from there. */
export type NameOnly = Pick<Named, "name">;
