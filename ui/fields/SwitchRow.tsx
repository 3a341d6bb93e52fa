import { View } from "react-native";
import { Switch } from "../controls/Switch";
import { Row } from "../lists/Row";
import type { IconName } from "../theme/icons";
import { FieldError } from "./FieldError";

type Props = {
  name: string;
  label: string;
  /** What being on means. */
  supporting?: string;
  /** Read out in place of the label, where that needs what stands around it. */
  spoken?: string;
  icon?: IconName;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  locked?: boolean;
  /** Being on raises an alarm. */
  alarming?: boolean;
  error?: string;
  testID?: string;
};

/**
 * One thing that is on or off; a press on its words turns it, too. It is as wide as the screen: a section holds it,
 * not a group of fields.
 */
export function SwitchRow({
  name,
  label,
  supporting,
  spoken = label,
  icon,
  onChange,
  error,
  ...state
}: Props) {
  const { value, disabled, locked } = state;
  return (
    <View>
      <Row
        icon={icon}
        title={label}
        subtitle={supporting}
        wholeSubtitle
        silent
        onPress={disabled || locked ? undefined : () => onChange(!value)}
        trailing={
          <Switch
            {...state}
            label={[spoken, supporting, error].filter(Boolean).join(", ")}
            onValueChange={onChange}
          />
        }
      />
      <FieldError name={name} error={error} />
    </View>
  );
}
