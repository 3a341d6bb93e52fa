import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate } from "@/shell/kits/form";
import { useMe } from "@/shell/me";
import { RenewCodes } from "../parts/RenewCodes";
import { TurnOffSecondStep } from "../parts/TurnOffSecondStep";
import { TurnOnSecondStep } from "../parts/TurnOnSecondStep";

/** The code that signing in asks for after the password: turned on, off, or given new recovery codes. */
export function SecondStepScreen() {
  const t = useT("syndics.account.security");
  const { mode } = useParams("mode");
  const me = useMe();
  if (mode === "off") return <TurnOffSecondStep />;
  if (mode === "codes") return <RenewCodes />;
  return (
    <FormGate title={t("secondStep.title")} read={me}>
      {({ second_step_on }) => <TurnOnSecondStep isOn={second_step_on} />}
    </FormGate>
  );
}
