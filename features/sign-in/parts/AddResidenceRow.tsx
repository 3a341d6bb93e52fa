import { View } from "react-native";
import { useT } from "@/core/messages";
import { Icon, Row, Section, useTheme } from "@/ui";
import { AVATAR_SIZE } from "./ResidenceRow";

/** The way to one more residence, under those that the account has. */
export function AddResidenceRow({ onPress }: { onPress: (() => void) | undefined }) {
  const t = useT("syndics.auth.addResidence");
  const { colors } = useTheme();
  return (
    <Section footer={t("description")}>
      <Row
        leading={
          // In line with the avatars above.
          <View style={{ width: AVATAR_SIZE, alignItems: "center" }}>
            <Icon name="add" color={colors.brand} />
          </View>
        }
        title={t("title")}
        onPress={onPress}
        testID="add-residence"
      />
    </Section>
  );
}
