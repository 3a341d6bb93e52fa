/*
 * Shows the temporary password of a member who has just been created, with a foot that leads on to
 * the member's page or closes the screen. Both ways out go through `secret`, as does the news that
 * the password was copied, so that one object follows what became of it.
 */
import { Stack } from "expo-router";
import { useT } from "@/core/messages";
import { staffHref } from "@/shell/addresses";
import { FormFrame } from "@/shell/frames";
import { FootSummary } from "@/shell/kits/form";
import type { SecretOnce } from "@/shell/kits/record/secret";
import { Button } from "@/ui";
import type { CreatedMember } from "../data/staff";
import { PasswordOnce } from "./PasswordOnce";

type Props = { member: CreatedMember; secret: SecretOnce<CreatedMember> };

/** The new member's first password. It is handed over in person: nobody can look it up again. */
export function CreatedStaff({ member, secret }: Props) {
  const t = useT("syndics.team.create.done");
  const done = useT("mobile.office")("done");
  // Serves twice: as the screen's title, and as the second argument of `goOn` when the member's
  // page is opened.
  const title = t("title", { name: member.display_name });
  // The header gets neither the native back button nor a left one of its own, which leaves the two
  // buttons in the foot as the visible ways out.
  return (
    <FormFrame
      foot={
        <>
          <FootSummary tone="success" lines={[t("description"), t("handOver")]} />
          <Button label={t("open")} onPress={() => secret.goOn(staffHref(member.id), title)} testID="open" />
          <Button variant="plain" label={done} onPress={secret.close} testID="done" />
        </>
      }
      testID="staff-created"
    >
      <Stack.Screen
        options={{
          title,
          headerBackVisible: false,
          headerLeft: () => null,
        }}
      />
      <PasswordOnce
        password={member.temporary_password}
        expiresAt={member.temporary_password_expires_at}
        onKept={secret.kept}
      />
    </FormFrame>
  );
}
