/*
 * A text field for passwords, hidden until revealed and written left to right; the caller's props
 * win.
 */
import type { ComponentProps } from "react";
import { useT } from "@/core/messages";
import { TextField } from "@/ui";

export function PasswordField(props: ComponentProps<typeof TextField>) {
  const t = useT("mobile.signIn");
  return (
    <TextField secureTextEntry reveal={{ show: t("show"), hide: t("hide") }} direction="ltr" {...props} />
  );
}
