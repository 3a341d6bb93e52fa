/*
 * Shows one unit type with its yearly amount, its changes, its spread over the buildings and its
 * history. The type itself is read by the screen and gates the page, while the amounts are a
 * second read inside the content, so the rest can stand while they load or fail. The header menu
 * takes its moves from useSeeUnits and useTypeMoves, and the move for the amount is a button in
 * the page instead.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { useMoney, useT } from "@/core/messages";
import { amountFormHref, useGoBack, useParams } from "@/shell/addresses";
import { HistorySection } from "@/shell/files";
import { useCounted } from "@/shell/kits/list/total";
import { PartlyLoaded } from "@/shell/kits/read";
import { RecordScreen } from "@/shell/kits/record";
import { MoveButtons, moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { HeroAmount, HeroSlot, metrics, Row, Section, SkeletonHero, spacing, Text } from "@/ui";
import { type UnitTypeAmounts, type UnitTypeRecord, useTypeAmounts, useUnitType } from "../data/unitTypes";
import { AmountChanges, AmountFigures } from "../parts/TypeAmounts";
import { useSeeUnits } from "../parts/useSeeUnits";
import { useTypeMoves } from "../parts/useTypeMoves";

/** A type of units: what it pays a year, since when, and where its units are. */
export function UnitTypeScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.setup.type");
  const menuButton = useMenuButton();
  const seeUnits = useSeeUnits();
  const read = useUnitType(id);
  // Going back is handed over as the step after deletion, since this screen would otherwise stay
  // on a type that is gone. Only change is taken, because Content builds its own amount button.
  const { change } = useTypeMoves(useGoBack(), read);
  // A refresh names two keys, the type and its history, because the page shows both.
  const readAgain = useReadAgain(keys.unitType.of(id), keys.history.of("unit-types", id));
  return (
    <RecordScreen
      read={read}
      title={({ display_name }) => display_name}
      notFound={t("notFound")}
      header={(type) =>
        moves(
          menuButton(
            t("more"),
            type.display_name,
            moves(seeUnits(type.unit_count, { unitType: type.id }), ...change(type)),
          ),
        )
      }
      onRefresh={() => void readAgain()}
      testID="unit-type"
    >
      {(type) => <Content type={type} />}
    </RecordScreen>
  );
}

/**
 * The notice for a switched-off type comes first, and such a type gets no amount button. The
 * figures and the list of changes appear only once the amounts have arrived.
 */
function Content({ type }: { type: UnitTypeRecord }) {
  const t = useT("mobile.setup.type");
  const setAmount = useT("syndics.unitTypes")("setAmount");
  const history = useT("mobile.setup.history")("title");
  const router = useRouter();
  // Asks for the right over all buildings, not just some; the same answer also decides whether
  // planned changes may be withdrawn.
  const mayChange = useCan()({ code: "amounts.change", allBuildings: true });
  // Below, data is checked before the error, so figures already loaded stay in sight if a later
  // read fails. The error shows only when there are none.
  const { data: amounts, error, refetch } = useTypeAmounts(type.id);
  // Until the amounts arrive, the type's own figure decides the button's label; after that the
  // amounts win, even where the two differ.
  const isMissing = amounts ? amounts.amount_this_year === null : type.amount_this_year === null;
  return (
    <>
      {!type.is_active && (
        <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
          {t("switchedOff")}
        </Text>
      )}
      {amounts ? (
        <AmountHero amounts={amounts} unitCount={type.unit_count} />
      ) : error ? (
        <PartlyLoaded error={error} onRetry={() => void refetch()} />
      ) : (
        <HeroSlot>
          <SkeletonHero />
        </HeroSlot>
      )}
      <MoveButtons
        list={moves(
          mayChange &&
            type.is_active && {
              key: "amount",
              icon: "edit",
              label: isMissing ? setAmount : t("change"),
              run: () => router.push(amountFormHref(type.id)),
            },
        )}
      />
      {amounts && <AmountFigures amounts={amounts} />}
      {amounts && <AmountChanges typeId={type.id} changes={amounts.changes} mayWithdraw={mayChange} />}
      <Places places={type.buildings ?? []} />
      <HistorySection record="unit-types" id={type.id} title={history} />
    </>
  );
}

/**
 * The line under the figure has room for one thing: a coming change if there is one, otherwise the
 * number of units.
 */
function AmountHero({ amounts, unitCount }: { amounts: UnitTypeAmounts; unitCount: number }) {
  const t = useT("mobile.setup.type");
  const money = useMoney();
  const counted = useCounted();
  const { current_year, amount_this_year: amount, amount_next_year: next } = amounts;
  // An amount of 1200 followed by 1500 counts as a change, 1200 followed by 1200 does not. If this
  // year has no amount and next year has 1500, the figure is a dash and the line below still
  // announces 1500.
  const changes = next !== null && next !== amount;
  return (
    <HeroSlot>
      <HeroAmount
        label={t("amountYear", { year: String(current_year) })}
        amount={amount === null ? "—" : money.figure(amount)}
        currency={money.currency}
        context={
          changes
            ? t("nextYear", { year: String(current_year + 1), amount: money.full(next) })
            : counted(unitCount, t("units", { count: unitCount }))
        }
      />
    </HeroSlot>
  );
}

/** How its units spread over the buildings. */
function Places({ places }: { places: NonNullable<UnitTypeRecord["buildings"]> }) {
  const t = useT("mobile.setup.type");
  // A type without units in any listed place gets no section. Further down, the fallback key
  // "none" is unique only as long as a single entry has no building.
  if (!places.length) return null;
  return (
    <Section title={t("byBuilding")}>
      {places.map(({ building, unit_count }) => (
        <Row
          key={building?.id ?? "none"}
          icon="domain"
          title={building?.name ?? t("noBuilding")}
          value={t("units", { count: unit_count })}
          ltrValue={false}
        />
      ))}
    </Section>
  );
}
