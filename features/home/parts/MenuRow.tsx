/*
 * Draws a menu entry as a row that pushes the entry's address when pressed; without a count above
 * zero the value stays empty.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { Row } from "@/ui";
import type { MenuEntry } from "../data/menu";

/** One place of the More menu; a count says what waits there. */
export function MenuRow({ entry: { key, icon, href }, count = 0 }: { entry: MenuEntry; count?: number }) {
  const nav = useT("syndics.nav");
  // Titles only refunds and contracts; every other key is looked up in the nav messages.
  const more = useT("mobile.more");
  const router = useRouter();
  return (
    <Row
      icon={icon}
      title={key === "refunds" || key === "contracts" ? more(key) : nav(key)}
      value={count > 0 ? String(count) : null}
      valueTone="brand"
      onPress={() => router.push(href)}
      testID={`more-${key}`}
    />
  );
}
