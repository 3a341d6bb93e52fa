import { useRouter } from "expo-router";
import { View } from "react-native";
import { useT } from "@/core/messages";
import { filterHref } from "@/shell/addresses";
import { type Move, useMoveMenu } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import { Chip, ChipRow, CountBadge, IconButton, showMenu } from "@/ui";
import { useBuildings } from "../data/buildings";
import { type FilterList, filterCount, type UnitFilters, useUnitFilters } from "../data/filters";
import { useUnitTypeChoices } from "../data/unitTypes";

/** The filters of one of the two lists of units, and everything that shows or changes them. */
export function useListTools(list: FilterList, actions: readonly Move[]) {
  const t = useT("mobile.setup.filter");
  const router = useRouter();
  const openMenu = useMoveMenu();
  const seesAccounts = useCan()("charges.see");
  const filters = useUnitFilters((state) => state[list]);
  const set = useUnitFilters((state) => state.set);
  const change = (part: Partial<UnitFilters>) => set(list, { ...filters, ...part });
  const count = filterCount(filters);

  const building = useChoice(useBuildings().data?.results, filters.building, {
    word: t("building"),
    all: t("allBuildings"),
    choose: (id) => change({ building: id }),
  });
  const type = useChoice(useUnitTypeChoices().data?.results, filters.unitType, {
    word: t("type"),
    all: t("allTypes"),
    choose: (id) => change({ unitType: id }),
  });

  // The units tab shows building and type as dropdowns beside its views, which only those who see the accounts
  // have; the others see them here, so that no filter works in secret.
  const dropdowns = list === "units" && seesAccounts;
  const chips = [
    !dropdowns && filters.building && { label: building.label, clear: () => change({ building: null }) },
    !dropdowns && filters.unitType && { label: type.label, clear: () => change({ unitType: null }) },
    filters.owes !== "all" && {
      label: t(filters.owes === "OWES" ? "owesYes" : "owesNo"),
      clear: () => change({ owes: "all" }),
    },
  ].filter((chip) => !!chip);

  const more = actions.length > 0 && (
    <IconButton
      icon="moreVert"
      label={t("more")}
      onPress={() => openMenu(t("more"), actions)}
      testID="list-more"
    />
  );
  return {
    filters,
    more,
    buttons: (
      <View style={{ flexDirection: "row" }}>
        <CountBadge count={count}>
          <IconButton
            icon="filter"
            label={count ? t("buttonCount", { count }) : t("button")}
            onPress={() => router.push(filterHref(list))}
            testID="list-filter"
          />
        </CountBadge>
        {more}
      </View>
    ),
    chips: chips.length > 0 && (
      <ChipRow>
        {chips.map(({ label, clear }) => (
          <Chip key={label} label={label} icon="close" selected onPress={clear} />
        ))}
      </ChipRow>
    ),
    dropdowns: (
      <>
        {building.dropdown}
        {type.dropdown}
      </>
    ),
  };
}

type Choice = { id: string; name: string };
type Words = { word: string; all: string; choose: (id: string | null) => void };

/** One filter as a dropdown: its own word, or what it is set to. Without anything to choose there is no dropdown. */
function useChoice(choices: readonly Choice[] = [], chosen: string | null, { word, all, choose }: Words) {
  const actions = useT("mobile.actions");
  const label = choices.find(({ id }) => id === chosen)?.name ?? word;
  const open = () =>
    showMenu(
      word,
      [
        { label: all, run: () => choose(null) },
        ...choices.map(({ id, name }) => ({ label: name, run: () => choose(id) })),
      ],
      actions("cancel"),
    );
  return {
    label,
    dropdown: choices.length > 0 && <Chip label={label} dropdown selected={!!chosen} onPress={open} />,
  };
}
