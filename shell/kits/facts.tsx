import type { ComponentProps } from "react";
import { Row, Section } from "@/ui";

type Props = Omit<ComponentProps<typeof Section>, "children" | "action"> & {
  /** What each fact is called, and what it says. One that says nothing takes no room. */
  list: readonly (readonly [label: string, value: string | null | undefined | false])[];
};

/** What a record says, line by line. Numbers and references come as left-to-right runs. */
export function Facts({ list, ...section }: Props) {
  return (
    <Section {...section}>
      {list.map(([label, value]) =>
        value ? <Row key={label} title={label} value={value} valueTone="default" ltrValue={false} /> : null,
      )}
    </Section>
  );
}
