import { useT } from "@/core/messages";
import { Chip, showMenu } from "@/ui";

type Props<Key extends string> = {
  /** What the filter is about; the chip says it while nothing is chosen, and its menu is titled with it. */
  word: string;
  /** The choice of no filter, first in the menu; absent where one of the options is always on. */
  all?: string;
  /** What the chip says while nothing is chosen, where that is not the filter's word. */
  idle?: string;
  options: readonly { key: Key; label: string }[];
  value: Key | null;
  onChange: (value: Key | null) => void;
  testID?: string;
};

/** One filter of a list, as a chip with a menu. Without anything to choose there is none. */
export function FilterChip<Key extends string>(props: Props<Key>) {
  const { word, all, idle = word, options, value, onChange, testID } = props;
  const cancel = useT("mobile.actions")("cancel");
  if (!options.length) return null;
  const choose = (key: Key | null) => () => onChange(key);
  const open = () =>
    showMenu(
      word,
      [
        ...(all ? [{ label: all, run: choose(null) }] : []),
        ...options.map(({ key, label }) => ({ label, run: choose(key) })),
      ],
      cancel,
    );
  const label = options.find(({ key }) => key === value)?.label ?? idle;
  return <Chip label={label} dropdown selected={value !== null} onPress={open} testID={testID} />;
}

/** A filter that is set, and goes with a press. */
export function SetFilter({ label, onClear }: { label: string; onClear: () => void }) {
  return <Chip label={label} icon="close" selected onPress={onClear} />;
}
