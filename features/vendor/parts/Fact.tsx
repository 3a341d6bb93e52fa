import type { ComponentProps } from "react";
import { Row } from "@/ui";

/** One line of the account with the vendor: its value outweighs its name. */
export const Fact = (props: Omit<ComponentProps<typeof Row>, "icon" | "titleTone">) => (
  <Row valueTone="default" {...props} titleTone="secondary" />
);
