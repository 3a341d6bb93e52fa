/*
 * Looks up owners while the user types a phone number or an identity card, and lists those that
 * match. The text lives in local state; lookupBody makes a request body of it, and usePreview runs
 * the request and returns data or an error. A tap on a match opens that owner's record under the
 * "more" tab.
 */
import { useState } from "react";
import { api, useErrorText } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { ownerHref, useGoOn } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { CodeField } from "@/shell/kits/form/fields";
import { usePreview } from "@/shell/kits/form/preview";
import { Avatar, FieldGroup, Row, Section, StateView } from "@/ui";
import { lookupBody } from "../data/ownerDraft";
import { ownerFacts } from "../parts/OwnerListRow";

/** Finds the owner who has a phone number or an identity card. */
export function OwnerLookupSheet() {
  const t = useT("mobile.setup.lookup");
  const errorText = useErrorText();
  const goOn = useGoOn();
  const [text, setText] = useState("");
  const { data, error } = usePreview(lookupBody(text), {
    queryKey: keys.owners.lookup(),
    // One page of ten is the most that is shown, as the sheet has no way to load more. The signal
    // is passed on so that a request can be aborted.
    read: (body, signal) =>
      api.post("/owners/lookup/", { body, query: { page_size: 10 }, signal, needs: "results" }),
    sent: false,
  });
  // The error shows only while there is no data, so matches that are still at hand are not
  // replaced by a failure. With data, either "none" or the list appears, and before the first
  // answer there is neither.
  return (
    <SheetFrame title={t("title")} body={t("body")} testID="owner-lookup-sheet">
      <FieldGroup>
        <CodeField
          label={t("label")}
          placeholder={t("placeholder")}
          value={text}
          onChangeText={setText}
          autoFocus
          maxLength={30}
          testID="lookup"
        />
      </FieldGroup>
      {error && !data && <StateView icon="error" title={errorText(error)} />}
      {data && !data.results.length && <StateView icon="search" title={t("none")} />}
      {data && data.results.length > 0 && (
        <Section title={t("found")}>
          {data.results.map((owner) => (
            <Row
              key={owner.id}
              leading={<Avatar name={owner.name} size={36} />}
              title={owner.name}
              subtitle={ownerFacts(owner)}
              onPress={() => goOn(ownerHref("more", owner.id))}
              testID={`found-${owner.id}`}
            />
          ))}
        </Section>
      )}
    </SheetFrame>
  );
}
