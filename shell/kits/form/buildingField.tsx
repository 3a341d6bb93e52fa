import { MenuPicker } from "@/ui";
import { useMe } from "../../me";
import { useBuildingOptions, WHOLE_RESIDENCE } from "../buildings";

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
export function BuildingField({ whole, choose, open = false, value, ...field }: Props) {
  const { data: me } = useMe();
  const mayAll = open || me?.all_buildings;
  const options = useBuildingOptions(mayAll && { key: WHOLE_RESIDENCE, label: whole }, value);
  return options.length > 0 && <MenuPicker {...field} value={value} placeholder={choose} options={options} />;
}
