import type { Named, NameOnly } from "@/core/api";

/** Another record, as an answer mentions it. */
export const named = ({ id, name }: Named): Named => ({ id, name });

/** Somebody or something that leads nowhere from there. */
export const nameOnly = (name: string | null | undefined): NameOnly | null => (name ? { name } : null);
