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

/** One thing that is on or off. It is as wide as the screen: a section holds it, not a group of fields. */
export function SwitchRow({ name, label, supporting, icon, onChange, error, ...state }: Props) {
  return (
    <View>
      <Row
        icon={icon}
        title={label}
        subtitle={supporting}
        wholeSubtitle
        trailing={
          <Switch
            label={label}
            value={state.value}
            onValueChange={onChange}
            disabled={state.disabled}
            locked={state.locked}
            alarming={state.alarming}
            testID={state.testID}
          />
        }
      />
      <FieldError name={name} error={error} />
    </View>
  );
}
