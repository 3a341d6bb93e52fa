import { useContact } from "../../addresses";
import { type Move, moves } from "./moves";

/** The ways to reach somebody by phone, in the words of their record. */
export function useCallMoves(
  phone: string | null | undefined,
  words: (key: "call" | "whatsapp") => string,
): Move[] {
  const contact = useContact();
  if (!phone) return [];
  return moves(
    { key: "call", label: words("call"), icon: "call", run: () => contact.call(phone) },
    { key: "whatsapp", label: words("whatsapp"), icon: "whatsapp", run: () => contact.whatsapp(phone) },
  );
}
