/*
 * Shows the switch for the short menu, locked for anyone without the right to change the residence
 * and disabled while a change is under way.
 */
import { useT } from "@/core/messages";
import { useCan, useChangeSimpleMode, useSimpleMode } from "@/shell/me";
import { Section, SwitchRow } from "@/ui";

/** The short menu for small residences: on or off for everybody. */
export function SimpleModeSection() {
  const t = useT("mobile.simple");
  const mayChange = useCan()("residence.change");
  const isSimple = useSimpleMode();
  // `wanted` overrides the saved mode, even when it is false, hence `??` and not `||`.
  const { busy, wanted, change } = useChangeSimpleMode();
  return (
    <Section title={t("settingTitle")} footer={t("settingBody")}>
      <SwitchRow
        name="simple"
        icon="switch"
        label={t(isSimple ? "settingOn" : "settingOff")}
        spoken={t("settingTitle")}
        value={wanted ?? isSimple}
        onChange={change}
        locked={!mayChange}
        disabled={busy}
        testID="residence-simple-switch"
      />
    </Section>
  );
}
