import { useT } from "@/core/messages";
import { useCan, useChangeSimpleMode, useSimpleMode } from "@/shell/me";
import { Row, Section, Switch } from "@/ui";

/** The short menu for small residences: on or off for everybody. */
export function SimpleModeSection() {
  const t = useT("mobile.simple");
  const mayChange = useCan()("residence.change");
  const isSimple = useSimpleMode();
  const { busy, wanted, change } = useChangeSimpleMode();
  return (
    <Section title={t("settingTitle")} footer={t("settingBody")}>
      <Row
        icon="switch"
        title={t(isSimple ? "settingOn" : "settingOff")}
        testID="residence-simple-mode"
        trailing={
          <Switch
            label={t("settingTitle")}
            value={wanted ?? isSimple}
            onValueChange={change}
            locked={!mayChange}
            disabled={busy}
            testID="residence-simple-switch"
          />
        }
      />
    </Section>
  );
}
