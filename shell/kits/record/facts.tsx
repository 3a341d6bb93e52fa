import type { ComponentProps } from "react";
import { byItself } from "@/core/messages";
import { Row, Section } from "@/ui";

type Fact = readonly [label: string, value: string | null | undefined | false, onPress?: () => void];

type Props = ComponentProps<typeof Section> & {
  /** What each fact is called, what it says, and where it leads. One that says nothing takes no room. */
  list: readonly Fact[];
};

/**
 * What a record says, line by line. Numbers and references come as left-to-right runs; rows of another kind, such
 * as a long note, follow as children. Without anything to say there is no section.
 */
export function Facts({ list, children, ...section }: Props) {
  if (!children && !list.some(([, value]) => value)) return null;
  return (
    <Section {...section}>
      {list.map(
        ([label, value, onPress]) =>
          value && (
            <Row
              key={label}
              title={label}
              titleTone="secondary"
              value={byItself(value)}
              valueTone={onPress ? "brand" : "default"}
              ltrValue={false}
              onPress={onPress}
            />
          ),
      )}
      {children}
    </Section>
  );
}
