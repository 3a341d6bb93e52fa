import { useState } from "react";
import { Image } from "react-native";
import { useT } from "@/core/messages";
import { photoAllowed } from "@/shell/files";
import type { ResidenceProfile } from "../data/profile";
import { PlaceholderLogo } from "./PlaceholderLogo";

/** The logo that papers print; until there is one, or where it can't be shown, the built-in one. */
export function ResidenceLogo({ profile }: { profile: ResidenceProfile }) {
  const t = useT("syndics.residenceDetails.logo");
  const [failed, setFailed] = useState<string>();
  const { logo_url: url, placeholder_logo, name, name_ar } = profile;
  if (!photoAllowed(url) || url === failed)
    return (
      <PlaceholderLogo
        logoKey={placeholder_logo}
        name={name || name_ar}
        size={80}
        testID="residence-placeholder"
      />
    );
  return (
    <Image
      source={{ uri: url }}
      onError={() => setFailed(url)}
      resizeMode="contain"
      accessibilityLabel={t("alt")}
      style={PAPER}
      testID="residence-logo"
    />
  );
}

/** A logo is made for white paper: on a dark ground its letters might not be seen. */
const PAPER = { width: 96, height: 96, borderRadius: 16, backgroundColor: "#FFFFFF" };
