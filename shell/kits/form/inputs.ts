/** How some things are typed: `<TextField label={t("phone")} {...form.field("phone")} {...PHONE} />`. */
export const PHONE = { keyboardType: "phone-pad", direction: "ltr" } as const;
export const EMAIL = {
  keyboardType: "email-address",
  autoCapitalize: "none",
  autoCorrect: false,
  direction: "ltr",
} as const;
export const CODE = { autoCapitalize: "characters", autoCorrect: false, direction: "ltr" } as const;
