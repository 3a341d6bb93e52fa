import { useMe } from "@/shell/me";
import { MenuPicker } from "@/ui";
import { useBuildings, WHOLE_RESIDENCE } from "../data/buildings";

type Props = {
  name: string;
  label: string;
  /** The choice of no building in particular. */
  whole: string;
  /** Stands there in its place until somebody who works in some buildings only has chosen one. */
  choose?: string;
  /** The whole residence can be chosen also by who works in some buildings only. */
  open?: boolean;
  value: string;
  onChange: (building: string) => void;
  error?: string;
  testID?: string;
};

/** A building of the residence, or the whole of it. A residence without buildings has nothing to choose. */
export function BuildingField({ whole, choose = "", open = false, value, ...field }: Props) {
  const buildings = useBuildings().data?.results ?? [];
  const { data: me } = useMe();
  if (!buildings.length) return null;
  const mayAll = open || me?.all_buildings;
  const everywhere = { key: WHOLE_RESIDENCE, label: mayAll ? whole : choose };
  const options = [
    ...(mayAll || (choose && value === WHOLE_RESIDENCE) ? [everywhere] : []),
    ...buildings.map(({ id, name }) => ({ key: id, label: name })),
  ];
  return <MenuPicker {...field} value={value} options={options} />;
}
