/*
 * Tells who accepted a document of terms, or lets the user accept it. `Acceptance` decides by
 * early returns whose order counts: an acceptance already given is told to whoever looks, and only
 * a user with the right, outside a support session, gets as far as `Accept`. There the switch must
 * be ticked before the button sends the document's id.
 */
import { useState } from "react";
import { View } from "react-native";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useMoment, useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { useCan, useMe } from "@/shell/me";
import { refreshBilling } from "@/shell/refresh";
import { Button, metrics, SwitchRow, spacing, Text } from "@/ui";
import type { LegalDocument } from "../data/terms";

type Props = { document: LegalDocument };

/** Who accepted the terms for the residence, or the way to do so. */
export function Acceptance({ document }: Props) {
  const t = useT("syndics.subscription.terms");
  const moment = useMoment();
  const { data: me } = useMe();
  const mayAccept = useCan()("subscription.change");
  const { accepted, accepted_at: at, accepted_by: name, acceptance_required } = document;
  if (accepted)
    return <Told text={t("acceptedBy", { date: at ? moment.full(at) : "—", name: name ?? "" })} />;
  // Nothing is shown until the user is known, as the next line has to read `is_support_session`
  // before the form may appear.
  if (!acceptance_required || !me) return null;
  // Comes before the check of the right, so that a support session is turned away even if it has
  // that right.
  if (me.is_support_session) return <Told text={t("notInSupport")} />;
  if (!mayAccept) return <Told text={t("notAllowed")} />;
  return <Accept document={document} />;
}

const Told = ({ text }: { text: string }) => (
  <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md }}>
    {text}
  </Text>
);

function Accept({ document: { document_id } }: Props) {
  const t = useT("syndics.subscription.terms");
  const { busy, send } = useWrite(refreshBilling, useT("mobile.office"));
  // `useState` keeps one and the same function for as long as this is mounted. A new one at each
  // render would lose whatever it holds between two presses.
  const [once] = useState(answeredOnce);
  const [ticked, setTicked] = useState(false);
  const accept = () =>
    send({
      call: () => once({ document_id }, (request) => api.post("/legal/accept/", request)),
      done: t("done"),
    });
  return (
    <View>
      <SwitchRow
        name="terms-tick"
        label={t("confirm")}
        value={ticked}
        onChange={setTicked}
        disabled={busy}
        testID="terms-tick"
      />
      <View style={{ paddingHorizontal: metrics.screenMargin }}>
        <Button
          icon="checkCircle"
          label={t("accept")}
          busy={busy}
          disabled={!ticked}
          onPress={() => void accept()}
          testID="terms-accept"
        />
      </View>
    </View>
  );
}
