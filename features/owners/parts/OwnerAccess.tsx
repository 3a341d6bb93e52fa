/*
 * Shows the state of an owner's access to the app, their last sign-in if there was one, and the
 * next step. The step depends on the state and on the user's rights, and opens a sheet for that
 * action. Switching off is a separate row with its own conditions, which leads to a page that asks
 * for a reason.
 */
import { useRouter } from "expo-router";
import { dayIn } from "@/core/format";
import { useDate, useT } from "@/core/messages";
import { ownerAccessHref, setupReasonHref } from "@/shell/addresses";
import { useCan, useZone } from "@/shell/me";
import { Row, Section } from "@/ui";
import { accessActionOf, accessCanBeSwitchedOff } from "../data/access";
import type { OwnerRecord } from "../data/owners";

/** How far an owner is with the co-owners' own app, and what comes next. */
export function OwnerAccess({ owner }: { owner: OwnerRecord }) {
  const t = useT("mobile.owner");
  const router = useRouter();
  const can = useCan();
  const date = useDate();
  const zone = useZone();
  const { id, email, access_state: state, access } = owner;
  const action = accessActionOf(state, can);
  const seen = access?.last_signed_in_at;
  // An action without an email leaves only the footer that says so, with no row to press. Without
  // an action, both the footer and the row are absent.
  return (
    <Section title={t("access")} footer={action ? t(email ? "accessHandOver" : "accessNoEmail") : undefined}>
      <Row
        title={t("accessState", { state })}
        subtitle={seen && t("lastSignIn", { date: date(dayIn(seen, zone)) })}
        testID="access-state"
      />
      {action && email && (
        <Row
          icon="key"
          title={t(`accessAction.${action}`)}
          onPress={() => router.push(ownerAccessHref(id, action))}
          testID="access-action"
        />
      )}
      <AccessOffRow owner={owner} />
    </Section>
  );
}

function AccessOffRow({ owner: { id, access_state: state } }: { owner: OwnerRecord }) {
  const t = useT("mobile.setup.ownerActions");
  const router = useRouter();
  const mayChange = useCan()("owners.change");
  // Both conditions must hold: the right to change owners, and a state that can be switched off.
  if (!mayChange || !accessCanBeSwitchedOff(state)) return null;
  return (
    <Row
      icon="personOff"
      destructive
      title={t("accessOff")}
      onPress={() => router.push(setupReasonHref("access-off", id))}
      testID="access-off"
    />
  );
}
