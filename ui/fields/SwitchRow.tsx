import { View } from "react-native";
import { Switch } from "../controls/Switch";
import { Row } from "../lists/Row";
import type { IconName } from "../theme/icons";
import { FieldError } from "./FieldError";

type Props = {
  name: string;
  label: string;
  /** What being on means. */
  help?: string;
  icon?: IconName;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  error?: string;
  testID?: string;
};

/** One thing that is on or off. It is as wide as the screen: a section holds it, not a group of fields. */
export function SwitchRow({ name, label, help, icon, value, onChange, disabled, error, testID }: Props) {
  return (
    <View>
      <Row
        icon={icon}
        title={label}
        subtitle={help}
        wholeSubtitle
        trailing={
          <Switch label={label} value={value} onValueChange={onChange} disabled={disabled} testID={testID} />
        }
      />
      <FieldError name={name} error={error} />
    </View>
  );
}
