/*
 * Shows one switch for each group of notifications, telling whether it also comes by e-mail, and
 * saves a change as soon as a switch is turned. The list is read through `useEmailPreferences`;
 * `useSwitch` sends the change and puts the server's answer in the query cache. Nothing is
 * switched ahead of that answer.
 */
import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { FailedRow } from "@/shell/kits/read";
import type { MeRecord } from "@/shell/me";
import { Row, Section, SwitchRow } from "@/ui";
import { EMAIL_GROUPS, type EmailPreference, useEmailPreferences } from "../data/account";

/**
 * Widened to plain strings so that `indexOf` accepts a group name that isn't in the list.
 */
const ORDER: readonly string[] = EMAIL_GROUPS;
/**
 * A group that isn't in the list gets -1 and so sorts ahead of the known ones, which start at 0.
 */
const placeOf = ({ event_group }: EmailPreference) => ORDER.indexOf(event_group);

/** Which notifications also come by e-mail. */
export function EmailCopies({ me }: { me: MeRecord }) {
  const t = useT("syndics.account.profile.emails");
  const words = useT("mobile.myAccount");
  const { data, error, refetch } = useEmailPreferences();
  const { busy, change } = useSwitch();
  const footer = [me.email && words("copiesTo", { email: me.email }), t("description"), t("inApp")];
  // The results are copied before sorting because `sort` works in place and would otherwise
  // reorder the array held by the query.
  return (
    <Section title={t("title")} footer={footer.filter(Boolean).join(" ")}>
      {!data && (error ? <FailedRow error={error} onRetry={refetch} /> : <Row title={words("loading")} />)}
      {[...(data?.results ?? [])]
        .sort((a, b) => placeOf(a) - placeOf(b))
        .map(({ event_group, has_optional_email: optional, email_enabled }) => {
          // Finding the group in the known list also narrows its type for the message keys. An
          // unknown group shows its raw name and, if its e-mail is optional, no description.
          const group = EMAIL_GROUPS.find((known) => known === event_group);
          const title = group ? t(`group.${group}.title`) : event_group;
          return (
            <SwitchRow
              key={event_group}
              name={event_group}
              label={title}
              supporting={optional ? group && t(`group.${group}.description`) : t("always")}
              value={!optional || email_enabled}
              locked={!optional}
              disabled={busy}
              onChange={(on) => change({ event_group, email_enabled: on })}
              testID={`copy-${event_group}`}
            />
          );
        })}
    </Section>
  );
}

/** The switch moves once the server has answered, and shows what it says. */
function useSwitch() {
  const words = useT("mobile.myAccount");
  const client = useQueryClient();
  const { refetch } = useEmailPreferences();
  // The refresh does nothing here, as `change` writes the answer to the cache itself.
  const { busy, send } = useWrite(async () => undefined, "notice");
  const change = (preference: Pick<EmailPreference, "event_group" | "email_enabled">) =>
    void send({
      call: async () => {
        // Only the switch that was turned is sent, though the endpoint takes a list.
        const body = { preferences: [preference] };
        const sent = api.put("/notifications/preferences/", { body, needs: "results" });
        // The answer holds them all; without one they may have changed all the same.
        const answer = await sent.catch((error) => {
          void refetch();
          // Throwing again lets `send` see the failure. Without it the catch would yield
          // undefined, which would go to the cache as if it were the answer.
          throw error;
        });
        client.setQueryData(keys.account.preferences(), answer);
      },
      done: words("copiesSaved"),
    });
  return { busy, change };
}
