/*
 * Shows one month as a grid of days and reports the day that is pressed. The month in view is the
 * only state, and the arrows move it without touching the chosen day, which belongs to the caller.
 * Dates stay ISO text throughout, so months are matched by their first seven characters and limits
 * are checked by comparing strings.
 */
import { useState } from "react";
import { View, type ViewStyle } from "react-native";
import { formatDate, type IsoDay, type Language } from "@/core/format";
import { addDays, addMonths, monthTitle } from "@/core/format/days";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

/**
 * The two plain keys, year and month, name the arrows that go back.
 */
const MOVES = {
  fr: {
    year: "Année précédente",
    month: "Mois précédent",
    nextMonth: "Mois suivant",
    nextYear: "Année suivante",
  },
  ar: { year: "السنة السابقة", month: "الشهر السابق", nextMonth: "الشهر التالي", nextYear: "السنة التالية" },
};

/**
 * Both limits are themselves allowed. Text order equals date order here, and the defaults work as
 * bare years: "0000" sorts before "2024-05-17", and "9999" after it.
 */
type Props = { day: IsoDay; min?: IsoDay; max?: IsoDay; onChange: (day: IsoDay) => void };

/** One month of days, weeks from Monday; the outer arrows move by a year. */
export function CalendarMonth({ day, min = "0000", max = "9999", onChange }: Props) {
  const { language } = useTheme();
  // Read from the chosen day on the first render only: 2024-05-17 opens the month at 2024-05-01.
  // After that, only the arrows change it.
  const [first, setFirst] = useState(`${day.slice(0, 7)}-01`);
  const words = MOVES[language];
  // Counting from the first of a month avoids days that the target month lacks, such as a 31st in
  // April.
  const move = (months: number) => setFirst(addMonths(first, months));
  // Steps back to the Monday on or before the first. 2024-05-01 is a Wednesday, weekday 2, so the
  // grid begins at 2024-04-29.
  const monday = addDays(first, -weekdayOf(first));
  // Six whole weeks, since a month of 31 days that begins on a Sunday needs 6 + 31 = 37 cells. The
  // fixed count also gives every month the same number of rows.
  const days = Array.from({ length: 42 }, (_, index) => addDays(monday, index));
  return (
    <View>
      <View style={{ flexDirection: "row", alignItems: "center" }}>
        <Arrow label={words.year} back double onPress={() => move(-12)} />
        <Arrow label={words.month} back onPress={() => move(-1)} />
        <Text variant="button" align="center" style={{ flex: 1 }} testID="calendar-month">
          {monthTitle(first, language)}
        </Text>
        <Arrow label={words.nextMonth} onPress={() => move(1)} />
        <Arrow label={words.nextYear} double onPress={() => move(12)} />
      </View>
      <View style={GRID}>
        {days.slice(0, 7).map((date) => (
          <Text key={date} variant="footnote" tone="secondary" align="center" style={CELL} aria-hidden>
            {dayLetter(date, language)}
          </Text>
        ))}
        {days.map((date) =>
          date.slice(0, 7) === first.slice(0, 7) ? (
            <Day
              key={date}
              date={date}
              selected={date === day}
              disabled={date < min || date > max}
              onPress={() => onChange(date)}
            />
          ) : (
            <View key={date} style={CELL} />
          ),
        )}
      </View>
    </View>
  );
}

/**
 * The full date with its weekday is the spoken label, as the bare number in the disc wouldn't tell
 * the month. Number drops the leading zero: "05" shows as 5.
 */
function Day(props: { date: IsoDay; selected: boolean; disabled: boolean; onPress: () => void }) {
  const { date, selected, disabled, onPress } = props;
  const { colors, language } = useTheme();
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={formatDate(date, language, "weekday")}
      aria-selected={selected}
      testID={`day-${date}`}
      style={[CELL, disabled && { opacity: 0.35 }]}
    >
      <View style={[DISC, selected && { backgroundColor: colors.brand }]}>
        <Text variant="subhead" tabular style={selected && { color: colors.brandForeground }}>
          {Number(date.slice(8))}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * One chevron serves both directions, turned half round for the way back. When doubled, the second
 * overlaps the first by 12 of its 20 points, and both turn together as one row.
 */
function Arrow(props: { label: string; back?: boolean; double?: boolean; onPress: () => void }) {
  const { label, back = false, double = false, onPress } = props;
  const { colors } = useTheme();
  const turn = back && { transform: [{ rotate: "180deg" }] };
  return (
    <Touchable onPress={onPress} accessibilityLabel={label} spread style={ARROW}>
      <View style={[{ flexDirection: "row" }, turn]}>
        <Icon name="chevron" size={20} color={colors.textSecondary} />
        {double && (
          <Icon name="chevron" size={20} color={colors.textSecondary} style={{ marginStart: -12 }} />
        )}
      </View>
    </Touchable>
  );
}

/** Monday is 0. */
const weekdayOf = (day: IsoDay) => (new Date(`${day}T00:00:00Z`).getUTCDay() + 6) % 7;

/** The weekday's first letter; Arabic days all begin with the article. */
const dayLetter = (day: IsoDay, language: Language) =>
  formatDate(day, language, "weekday").replace(/^ال/, "").charAt(0).toUpperCase();

const GRID: ViewStyle = { flexDirection: "row", flexWrap: "wrap" };
/**
 * A seventh of the width, so that the wrapping grid breaks after each Sunday. Letters, days and
 * the blanks of neighbouring months all use it, which keeps the columns aligned.
 */
const CELL: ViewStyle = {
  width: `${100 / 7}%`,
  minHeight: 44,
  alignItems: "center",
  justifyContent: "center",
  borderRadius: 8,
};
/**
 * Smaller than the cell, so the mark of the chosen day stays a circle while the whole cell takes
 * the press.
 */
const DISC: ViewStyle = {
  width: 36,
  height: 36,
  borderRadius: 18,
  alignItems: "center",
  justifyContent: "center",
};
const ARROW: ViewStyle = { width: 44, height: 48, alignItems: "center", justifyContent: "center" };
