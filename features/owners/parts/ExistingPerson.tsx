import { useRouter } from "expo-router";
import { useState } from "react";
import { View } from "react-native";
import { useT } from "@/core/messages";
import { existingPersonHref } from "@/shell/addresses";
import { type PersonSeed, useOnPicked } from "@/shell/kits/form/picks";
import { Banner, metrics, PickerField, spacing } from "@/ui";
import type { PersonRole } from "../data/people";

type Props = {
  /** What the form makes of the person. */
  adding: PersonRole;
  onPick: (person: PersonSeed) => void;
};

/** Fills the form of a new role from somebody whom the residence already knows. It stands in a `FieldGroup`. */
export function ExistingPersonField({ adding, onPick }: Props) {
  const t = useT("syndics.people.existing");
  const router = useRouter();
  const [name, setName] = useState("");
  useOnPicked("existing", (person) => {
    setName(person.name);
    onPick(person);
  });
  return (
    <PickerField
      label={t("label")}
      placeholder={t("search")}
      supporting={t("hint")}
      value={name}
      onPress={() => router.push(existingPersonHref(adding))}
      testID="existing-person"
    />
  );
}

/** Says whose name and phone stand in a form that opened with them. */
export function SeededNote({ name }: { name: string }) {
  const t = useT("syndics.people");
  return (
    <View style={{ marginHorizontal: metrics.screenMargin, marginTop: spacing.md }}>
      <Banner icon="info" message={t("seeded", { name })} boxed />
    </View>
  );
}
