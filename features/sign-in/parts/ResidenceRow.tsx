import { ActivityIndicator } from "react-native";
import { inLine, useT } from "@/core/messages";
import type { ResidenceChoice } from "@/core/session";
import { Icon, ResidencePicture, Row, useTheme } from "@/ui";

export const AVATAR_SIZE = 36;

type Props = {
  residence: ResidenceChoice;
  /** Nothing can be chosen while a choice is on its way. */
  chosen: string | undefined;
  onChoose: (syndicId: string) => void;
  /** Said of a residence that can't be entered now. */
  unavailable?: string;
};

export function ResidenceRow({ residence, chosen, onChoose, unavailable }: Props) {
  const t = useT("mobile.chooseResidence");
  const tSwitch = useT("mobile.residenceSwitch");
  const { colors } = useTheme();
  const { syndic_id, name, city, active_units, can_enter, is_current } = residence;
  return (
    <Row
      leading={<ResidencePicture size={AVATAR_SIZE} />}
      title={name}
      subtitle={inLine(city, t("units", { count: active_units }))}
      value={can_enter ? undefined : unavailable}
      ltrValue={false}
      // Within the row, whose label then tells which residence is open.
      valueBadge={
        chosen === syndic_id ? (
          <ActivityIndicator color={colors.brand} />
        ) : (
          is_current && <Icon name="check" color={colors.brand} />
        )
      }
      onPress={can_enter && !is_current && !chosen ? () => onChoose(syndic_id) : undefined}
      accessibilityLabel={is_current ? `${name}, ${tSwitch("current")}` : undefined}
      testID={`residence-${syndic_id}`}
    />
  );
}
