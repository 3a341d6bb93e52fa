import type { ComponentProps } from "react";
import { useT } from "@/core/messages";
import { EMAIL } from "@/shell/kits/form/inputs";
import { TextField } from "@/ui";

/** An address reads from left to right in Arabic too. */
export function EmailField(props: Omit<ComponentProps<typeof TextField>, "label">) {
  const t = useT("mobile.signIn");
  return (
    <TextField
      label={t("email")}
      placeholder={t("emailPlaceholder")}
      {...EMAIL}
      spellCheck={false}
      {...props}
    />
  );
}
