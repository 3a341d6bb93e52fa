/*
 * Previews what starting the residence will charge and carries out the start. StartSection decides
 * whether there is anything to show and handles the read; Start draws the figures and asks for
 * confirmation. Units without an amount are listed so that they can be opened and completed, and
 * they keep the button disabled until the list is empty.
 */
import { useState } from "react";
import { View } from "react-native";
import { formatNumber } from "@/core/format";
import { useLanguage, useMoney, useT } from "@/core/messages";
import { useUnitRecords } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import type { Again } from "@/shell/kits/again";
import { InSteps } from "@/shell/kits/list/inSteps";
import { againOf, ReadGate } from "@/shell/kits/read";
import { useCan, useMe } from "@/shell/me";
import { refreshStarted } from "@/shell/refresh";
import { Button, metrics, Row, Section, SummaryBlock, spacing, Text } from "@/ui";
import { type ResidenceStart, residenceStarter, useResidenceStart, waitingOf } from "../data/start";

/** What starting the residence will charge, and the start itself. Nothing once the residence has started. */
export function StartSection() {
  const t = useT("syndics.residenceStart");
  const { data: me } = useMe();
  // Two conditions: the right to see charges over all buildings, and a residence for which
  // waitingOf still holds.
  const shown = useCan()({ code: "charges.see", allBuildings: true }) && waitingOf(me);
  const failed = useT("mobile.residence")("loadFailed");
  // A hook can't be skipped, so it is called before the early return and told through shown
  // whether the figures are wanted.
  const start = useResidenceStart(shown);
  if (!shown) return null;
  // Data that is there wins over the state of the read: the figures stay on screen, and what
  // againOf makes of the read goes along to the confirmation.
  if (start.data) return <Start start={start.data} again={againOf(start)} />;
  return (
    <Section title={t("title")}>
      <ReadGate read={start} failed={failed} skeletons={2}>
        {() => null}
      </ReadGate>
    </Section>
  );
}

/**
 * Seeing the figures and starting are separate rights: without charges.record over all buildings
 * the preview stays, a footer says why, and the button is absent.
 */
function Start({ start, again }: { start: ResidenceStart; again: Again | null }) {
  const { year, units_count, total_for_year, units_without_amount } = start;
  const t = useT("syndics.residenceStart");
  const words = useT("mobile.setup.start");
  const language = useLanguage();
  const money = useMoney();
  const { openUnit } = useUnitRecords();
  const can = useCan();
  const canStart = can({ code: "charges.record", allBuildings: true });
  const { busy, ask } = useWrite(refreshStarted, useT("mobile.residence"));
  // React calls residenceStarter once, as the initial state, and keeps the function it returns.
  // Calling it in the body instead would make a new starter at every render, also between two
  // tries.
  const [startResidence] = useState(residenceStarter);
  const number = (count: number) => formatNumber(count, language);
  // The total is formatted once and used both in the row and in the confirmation, so the two can't
  // differ.
  const total = money.full(total_for_year);

  // The body is put together from the figures of this render, as paragraphs parted by an empty
  // line.
  const confirm = () =>
    ask({
      // It says how much all owners will owe, for good.
      restsOn: again,
      title: t("confirm.title"),
      body: [
        t("confirm.charged", { year, count: units_count, n: number(units_count), total }),
        words("confirm", { year }),
        t("confirm.everyYear"),
        t("confirm.later"),
        t("confirm.final"),
      ].join("\n\n"),
      keep: t("confirm.cancel"),
      submit: t("confirm.start"),
      call: startResidence,
      // The year and the count here are those of the answer, hiding the outer names on purpose:
      // the closing words tell what was charged, not what the preview expected.
      done: ({ year, units_charged }) =>
        t("confirm.done", { year, count: units_charged, n: number(units_charged) }),
    });

  // The footer takes the first reason that applies: no units, then no right. The warning names the
  // year before as well, so a start in 2026 speaks of 2025.
  return (
    <>
      <Section
        title={t("title")}
        footer={units_count === 0 ? t("noUnits") : canStart ? undefined : t("noRight")}
      >
        <Text
          tone="secondary"
          style={{ paddingHorizontal: metrics.screenMargin, paddingBottom: spacing.xs }}
          testID="residence-start"
        >
          {t("description", { year })}
        </Text>
        {/* One year is charged, and no other later: what is missing from before is missing for good. */}
        <SummaryBlock tone="warning" lines={[words("opening", { year, before: year - 1 })]} />
        <Row icon="units" title={t("units")} value={number(units_count)} />
        <Row icon="cash" title={t("total", { year })} value={total} />
      </Section>
      {units_without_amount.length > 0 && (
        <Section title={t("missing", { year, count: units_without_amount.length })}>
          <InSteps items={units_without_amount}>
            {({ id, reference }) => (
              <Row
                key={id}
                icon="warning"
                title={reference}
                onPress={can("units.see") ? () => openUnit(id) : undefined}
                testID={`start-missing-${id}`}
              />
            )}
          </InSteps>
        </Section>
      )}
      {canStart && (
        <View style={{ paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.md }}>
          <Button
            icon="start"
            label={t("start")}
            busy={busy}
            disabled={units_count === 0 || units_without_amount.length > 0}
            onPress={confirm}
            testID="residence-start-button"
          />
        </View>
      )}
    </>
  );
}
