import { type ComponentProps, type ReactNode, useState } from "react";
import { ScrollView } from "react-native";
import { useOnline } from "@/core/boot";
import {
  Button,
  metrics,
  SummaryBlock,
  spacing,
  useCramped,
  useFieldsOnScreen,
  useShowFault,
  useSmallFrame,
} from "@/ui";
import { summaryOf, type Told } from "./summary";

type Block = Pick<ComponentProps<typeof SummaryBlock>, "tone" | "lines"> & {
  /** What matters most of it, while somebody types on a small phone. */
  brief?: string;
};

type Said = Block & { testID?: string };

type Sending = {
  submit(way?: string): void;
  /** Sends although the server had a doubt. */
  insist?: () => void;
  sending: boolean;
  /** The way that is being sent, for a form that has several. */
  way?: string;
  /** The way whose answer was lost. */
  repeats?: string;
  /** What the form holds is saved already. */
  recorded?: boolean;
  saved: boolean;
  told: Told;
};

export type FootProps = {
  form: Sending;
  submit: string;
  destructive?: boolean;
  disabled?: boolean;
  /** Sending hands the draft to another form: it needs no connection. */
  local?: boolean;
  /** A text advises; a block says what sending will do, and stays in sight. A refusal takes its place. */
  hint?: string | Block;
  /** Said when no answer came, in place of the general text. */
  noAnswer?: string;
  /** What is recorded already when the rest of the work was refused. */
  partly?: string;
  /** Said when what is wrong stands under the fields. */
  faulty?: string;
  /** Other buttons, under the one that sends: `<SendButton way="publish" …/>`. */
  more?: ReactNode;
};

/** What pins under every form: a hint or why it was refused, then the button that sends. */
export function FormFoot({
  form,
  submit,
  destructive,
  disabled,
  local,
  hint,
  noAnswer,
  partly,
  faulty,
  more,
}: FootProps) {
  const onScreen = useFieldsOnScreen();
  const said = summaryOf(form.told, onScreen, { noAnswer, faulty, partly });
  const effect: Block | undefined = typeof hint === "string" ? { tone: "info", lines: [hint] } : hint;
  const { doubt, inDoubt, isNews } = form.told;
  // Whoever may be recording something twice, or over a colleague's figures, needs to see what it would do.
  const isForetold = !said || ((inDoubt || isNews) && typeof hint !== "string");
  return (
    <>
      <Summaries
        blocks={[
          ...(said ? [{ ...said, testID: "refusal" }] : []),
          ...(effect && isForetold ? [{ ...effect, testID: "effect" }] : []),
        ]}
      />
      {doubt && form.insist && (
        <Button
          label={doubt.anyway}
          variant="secondary"
          disabled={form.sending}
          onPress={form.insist}
          testID="anyway"
        />
      )}
      <SendButton
        form={form}
        label={submit}
        variant={destructive ? "destructive" : "main"}
        disabled={disabled}
        local={local}
      />
      {more}
    </>
  );
}

/** What a foot says over its buttons, as wide as they are. */
export function FootSummary(block: Said) {
  return <Summaries blocks={[block]} />;
}

/** One under the other. They scroll together where the foot has no more room: apart, each would show half a line. */
function Summaries({ blocks }: { blocks: readonly Said[] }) {
  const cramped = useCramped();
  const small = useSmallFrame();
  const shown = blocks.filter(({ lines }) => lines.length);
  if (!shown.length) return null;
  return (
    <ScrollView
      style={[SUMMARY, { marginTop: cramped ? -spacing.xxs : small ? -spacing.xs : -spacing.md }]}
      nestedScrollEnabled
    >
      {shown.map(({ tone, lines, brief, testID }) => (
        <SummaryBlock
          key={testID ?? tone}
          tone={tone}
          lines={cramped && brief ? [brief] : lines}
          brief={cramped}
          small={small}
          testID={testID}
        />
      ))}
    </ScrollView>
  );
}

const SUMMARY = { flexGrow: 0, marginHorizontal: -metrics.screenMargin };

type SendButtonProps<Way extends string> = Pick<
  ComponentProps<typeof Button>,
  "label" | "variant" | "disabled"
> & {
  form: Pick<Sending, "sending" | "way" | "repeats" | "recorded" | "saved"> & { submit: (way?: Way) => void };
  /** Which way the form is sent; the main one unless told otherwise. */
  way?: Way;
  local?: boolean;
};

/** Sends the form one way. While any is on its way, all wait. */
export function SendButton<Way extends string>({
  form,
  way,
  disabled,
  local = false,
  ...button
}: SendButtonProps<Way>) {
  const online = useOnline();
  const [presses, setPresses] = useState(0);
  useShowFault(presses, form.sending);
  const press = () => {
    setPresses(presses + 1);
    form.submit(way);
  };
  const isThis = form.sending && (form.way ?? "submit") === (way ?? "submit");
  // What is saved already can still be pressed, though nothing is left to change: the form closes then.
  const isAsked = isThis || form.repeats === (way ?? "submit") || (form.recorded && !way);
  return (
    <Button
      {...button}
      busy={isThis}
      disabled={(!online && !local) || form.saved || (disabled && !isAsked) || (form.sending && !isThis)}
      onPress={press}
      testID={way ?? "submit"}
    />
  );
}
