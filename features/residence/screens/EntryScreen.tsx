/*
 * Reads one entry of the activity log by the id in the address and sets it out as a record.
 * RecordScreen holds the read and calls its child with the entry once it is there; the parts below
 * fetch nothing and only draw what they are given. The entry's raw changes pass through changesOf
 * first, which yields the list that the last section shows.
 */
import { View } from "react-native";
import { inLine, labelled, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { metrics, Row, Section, spacing, Text } from "@/ui";
import { type ActivityChange, type ActivityEntry, changesOf, useActivityEntry } from "../data/activity";
import { useCategoryWords } from "../parts/useActivityWords";

/** One thing that was done, with the fields that it changed. */
export function EntryScreen() {
  const title = useT("syndics.activity")("entry.title");
  const entry = useActivityEntry(useParams("id").id);
  return (
    <RecordScreen read={entry} title={title} notFound={title} testID="entry">
      {(read) => (
        <>
          <Head entry={read} />
          <About entry={read} />
          <Changes changes={changesOf(read.changes)} />
        </>
      )}
    </RecordScreen>
  );
}

type Props = { entry: ActivityEntry };

/**
 * An entry without a summary renders null there, which takes no space and leaves no gap under the
 * action.
 */
function Head({ entry: { category, action_label: action, summary } }: Props) {
  const categoryWords = useCategoryWords();
  return (
    <View
      style={{
        gap: spacing.xxs,
        paddingHorizontal: metrics.screenMargin,
        paddingTop: metrics.screenMargin,
      }}
    >
      <Text variant="footnote" tone="secondary">
        {categoryWords(category)}
      </Text>
      <Text variant="title" accessibilityRole="header">
        {action}
      </Text>
      {summary ? <Text tone="secondary">{summary}</Text> : null}
    </View>
  );
}

function About({ entry }: Props) {
  const t = useT("syndics.activity");
  const moment = useMoment();
  // Either can be missing, and its fact stays in the list all the same: without a target the
  // record shows a dash, and without a support session the words say that there was none.
  const { target, support_session: visit } = entry;
  return (
    <Facts
      list={[
        [t("entry.when"), moment.full(entry.occurred_at)],
        [t("column.who"), entry.actor.label],
        [t("entry.action"), entry.action_label],
        [t("entry.record"), target ? inLine(target.type_label, target.label) : "—"],
        [
          t("entry.session"),
          visit ? t("entry.withSession", { name: visit.staff_first_name }) : t("entry.noSession"),
        ],
      ]}
    />
  );
}

/**
 * The section is drawn for an empty list too, with one row saying that nothing changed, so its
 * footer still has something to explain.
 */
function Changes({ changes }: { changes: readonly ActivityChange[] }) {
  const t = useT("syndics.activity.entry");
  const fromTo = useT("mobile.setup.changes");
  // Hidden is looked at first, so neither value of such a change reaches the screen. Otherwise a
  // side that is null or undefined gets the word for empty: before null and after 5 reads as a
  // change from empty to 5.
  const words = ({ before, after, hidden }: ActivityChange) =>
    hidden
      ? t("hidden")
      : fromTo("fromTo", {
          from: labelled(t("before"), before ?? t("empty")),
          to: labelled(t("after"), after ?? t("empty")),
        });
  // The key joins the label with the words, so two changes under one label stay apart as long as
  // their values differ.
  return (
    <Section title={t("changes")} footer={t("description")}>
      {changes.map((change) => (
        <Row
          key={`${change.label} ${words(change)}`}
          title={change.label}
          subtitle={words(change)}
          wholeSubtitle
        />
      ))}
      {!changes.length && <Row title={t("noChanges")} titleTone="secondary" />}
    </Section>
  );
}
