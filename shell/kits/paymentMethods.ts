import { useT } from "@/core/messages";

/** The ways in which owners pay, in the order they are offered. */
export const METHODS = ["CASH", "CHEQUE", "TRANSFER"] as const;
export type Method = (typeof METHODS)[number];
export const isMethod = (value: unknown): value is Method => METHODS.some((method) => method === value);

/** A cheque is known by its number; other money may do without a reference. */
export const lacksNumber = ({ method, reference }: { method: Method; reference: string }): boolean =>
  method === "CHEQUE" && !reference.trim();

/** How money came or went; a method that the app doesn't know is shown as the server names it. */
export function useMethodWord() {
  const t = useT("syndics.home.method");
  return (method: string) => (isMethod(method) ? t(method) : method);
}
