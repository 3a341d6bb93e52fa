/*
 * Draws the top of a unit's follow-up page from one arrears record: banners for what stands in the
 * way, then the address, the contact, the debt and the buttons. Both components get the record
 * from their caller and read nothing about the unit themselves; the hooks bring only wording,
 * money format, permissions and actions. Recording and noting hand the unit's id on to the
 * reminder actions, so nothing is saved here.
 */
import { View } from "react-native";
import { formatPhone } from "@/core/format";
import { inLine, useMoney, useT } from "@/core/messages";
import { useReminderActions } from "@/shell/addresses";
import { useCallMoves } from "@/shell/kits/record/callMoves";
import { MoveButtons, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Banner, HeroAmount, Joined, metrics, spacing } from "@/ui";
import { owes, type UnitArrears } from "../data/arrears";
import { useReminderWords } from "../data/words";

/** What stands in the way of a reminder. */
export function FollowUpBanners({ unit, main_contact, debt }: UnitArrears) {
  // The three tests are independent of each other, so a switched-off unit without a contact shows
  // two banners at once. They only inform: no button is held back here.
  const t = useT("mobile.followUp");
  return (
    <>
      {!unit.is_active && <Banner tone="warning" icon="warning" message={t("switchedOff")} />}
      {!main_contact && <Banner tone="warning" icon="warning" message={t("noContact")} />}
      {!owes(debt) && <Banner icon="info" message={t("owesNothing")} />}
    </>
  );
}

/** Which unit it is, whom to speak to, what it owes, and the first things to do about it. */
export function FollowUpHead({ arrears }: { arrears: UnitArrears }) {
  const t = useT("mobile.followUp");
  const money = useMoney();
  const words = useReminderWords();
  // Both writing buttons need this permission. Recording also needs a debt, whereas a note can be
  // written for a unit that owes nothing.
  const mayRecord = useCan()("reminders.record");
  const { record, note } = useReminderActions();
  // The years are mentioned only from two upward: 1 adds nothing to the line under the debt, 3
  // adds the text with a count of 3.
  const { unit, main_contact: contact, debt, unpaid_years } = arrears;
  // Undefined for a unit without a contact. The call moves are asked for all the same, because a
  // hook has to run on every render.
  const phone = contact?.phone;
  const calls = useCallMoves(phone, t);
  return (
    <>
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs, gap: spacing.xxs }}>
        <Joined
          text={inLine(
            unit.building?.name ?? t("noBuilding"),
            unit.unit_type,
            unit.floor && t("floor", { floor: unit.floor }),
            unit.attached_to && t("attachedTo", { reference: unit.attached_to }),
          )}
        />
        {contact && (
          <Joined
            variant="body"
            tone="default"
            text={inLine(
              contact.name,
              contact.contact_person && t("attention", { name: contact.contact_person }),
              phone && formatPhone(phone),
              contact.lives_abroad && t("abroad"),
            )}
          />
        )}
        <HeroAmount
          label={t("debt")}
          amount={money.figure(debt)}
          currency={money.currency}
          tone={owes(debt) ? "destructive" : "default"}
          context={inLine(
            words.oldest(arrears.oldest_unpaid),
            unpaid_years > 1 && t("unpaidYears", { count: unpaid_years }),
          )}
        />
      </View>
      <MoveButtons
        list={moves(
          ...calls,
          mayRecord &&
            owes(debt) && { key: "record", label: t("record"), icon: "success", run: () => record(unit.id) },
          mayRecord && { key: "note", label: t("writeNote"), icon: "note", run: () => note(unit.id) },
        )}
      />
    </>
  );
}
