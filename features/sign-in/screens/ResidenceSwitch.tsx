/*
 * A sheet that lists the account's residences and switches to the one that is pressed. ReadGate
 * stands between the query and the rows, while an error of the switch itself is shown above it, so
 * the list stays in view. During a switch neither the rows nor the way to add a residence can be
 * pressed.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { officeFormHref } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { Banner, metrics, Section, spacing } from "@/ui";
import { useResidences, useSwitchResidence } from "../data/residences";
import { AddResidenceRow } from "../parts/AddResidenceRow";
import { ResidenceRow } from "../parts/ResidenceRow";

export function ResidenceSwitch() {
  const t = useT("mobile.residenceSwitch");
  const errorText = useErrorText();
  const router = useRouter();
  // Until this is loaded `me` is undefined and the way to add a residence stays hidden. Later it
  // shows for a syndic admin outside a support session.
  const { data: me } = useMe();
  const residences = useResidences();
  const change = useSwitchResidence();
  // The variables outlive a failed switch; isPending frees the rows again.
  const chosen = change.isPending ? change.variables : undefined;
  // The order matters: the sheet is closed first and the form then opened. The other way round,
  // `back` would take away the form just opened.
  const add = () => {
    router.back();
    router.push(officeFormHref("residence-new"));
  };
  return (
    <SheetFrame title={t("title")} testID="residence-switch">
      {change.error && (
        <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md }}>
          <Banner boxed tone="destructive" icon="error" message={errorText(change.error)} />
        </View>
      )}
      <ReadGate read={residences} skeletons={2}>
        {({ results }) => (
          <Section>
            {results.map((residence) => (
              <ResidenceRow
                key={residence.syndic_id}
                residence={residence}
                chosen={chosen}
                onChoose={change.mutate}
              />
            ))}
          </Section>
        )}
      </ReadGate>
      {me?.is_syndic_admin && !me.is_support_session && (
        <AddResidenceRow onPress={chosen ? undefined : add} />
      )}
    </SheetFrame>
  );
}
