/*
 * Shows the terms, the privacy text or the list of sub-processors, by the tab chosen. The legal
 * documents are read once for the screen, and termsOf or privacyOf picks the one to show from the
 * results. Sub-processors have a read of their own, which starts when their tab is drawn.
 */
import { useState } from "react";
import { labelled, useDate, useT } from "@/core/messages";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { Row, SegmentedControl, StateView } from "@/ui";
import { privacyOf, type SubProcessor, termsOf, useLegalDocuments, useSubProcessors } from "../data/terms";
import { LegalText } from "../parts/LegalText";

/**
 * Gives the order of the tabs, their text keys and the type of the state. A name added here needs
 * a text under tabs and a branch of its own below, or it would show the privacy text.
 */
const TABS = ["terms", "privacy", "subProcessors"] as const;

/** What binds the residence to the vendor, and whom the vendor works with. */
export function TermsScreen() {
  const t = useT("syndics.subscription.terms");
  // The type is spelled out because "terms" alone would be taken as any string, which the tabs do
  // not accept.
  const [tab, setTab] = useState<(typeof TABS)[number]>("terms");
  const documents = useLegalDocuments();
  return (
    <AppScreen onRefresh={() => void documents.refetch()} testID="terms">
      <Header title={t("title")} />
      <SegmentedControl
        look="tabs"
        value={tab}
        onChange={setTab}
        segments={TABS.map((key) => ({ key, label: t(`tabs.${key}`) }))}
        testID="terms-tab"
      />
      <ReadGate read={documents} skeletons={6}>
        {({ results }) => {
          // This stands inside the gate of the documents, so the list is drawn only once they have
          // been read.
          if (tab === "subProcessors") return <SubProcessors />;
          // Either pick may come back empty, in which case the screen says that there is no
          // document.
          const document = tab === "terms" ? termsOf(results) : privacyOf(results);
          // What was ticked for one document is no consent to another.
          if (document) return <LegalText key={document.document_id} document={document} />;
          return <StateView icon="document" title={t("none")} />;
        }}
      </ReadGate>
    </AppScreen>
  );
}

/**
 * A component of its own, so that its hook runs only while this tab is open. Companies are keyed
 * by name, which must therefore be unique in the list.
 */
function SubProcessors() {
  const t = useT("syndics.subscription.terms.subProcessors");
  return (
    <ReadGate read={useSubProcessors()} skeletons={4}>
      {({ results }) =>
        results.length ? (
          results.map((company) => <Company key={company.name} company={company} />)
        ) : (
          <StateView icon="info" title={t("empty")} />
        )
      }
    </ReadGate>
  );
}

function Company({ company }: { company: SubProcessor }) {
  const t = useT("syndics.subscription.terms.subProcessors");
  const date = useDate();
  // One fact to a line: they are joined by line breaks, and wholeSubtitle lets the row show all
  // four.
  const facts = [
    labelled(t("purpose"), company.purpose),
    labelled(t("country"), company.country),
    labelled(t("data"), company.data_categories),
    labelled(t("since"), date(company.added_on, "long")),
  ];
  return <Row title={company.name} subtitle={facts.join("\n")} wholeSubtitle />;
}
