/*
 * Shows one collection as a list screen, with the collection's head above and its contributions as
 * the rows. The id from the address drives both reads, and the frame gets the contributions as its
 * list and the collection as what that list needs. The moves for a row are worked out in the
 * screen and handed down, so the row only puts them into words and passes them to its menu.
 */
import { keys } from "@/core/api/keys";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { stillThere } from "@/shell/kits/read";
import { MoveRow } from "@/shell/kits/record/moves";
import { useReadAgain } from "@/shell/refresh";
import { useCollection } from "../data/collections";
import { type ContributionRecord, useContributions } from "../data/contributions";
import { isCancelled, isWaiting } from "../data/payments";
import { CollectionHead } from "../parts/CollectionHead";
import { useContributionMoves } from "../parts/useContributionMoves";

/** One collection: its account, what it paid for, and who gave. */
export function CollectionScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.collections");
  const collection = useCollection(id);
  const contributions = useContributions(id);
  const movesOf = useContributionMoves(id);
  // Pulling down reads these four again together. A key left out would keep its old figures beside
  // fresh ones, such as a new contribution above an account that doesn't count it yet.
  const readAgain = useReadAgain(
    keys.collections.one(id),
    keys.collections.account(id),
    keys.collections.expenses(id),
    keys.collections.contributions(id),
  );
  // There may be no data yet: the title is then an empty string and the head is left out.
  const { data } = stillThere(collection);
  return (
    <ListFrame
      title={data?.name ?? ""}
      list={contributions}
      needs={collection}
      notFound={t("notFound")}
      rows={contributions.rows}
      rowsTitle={t("list")}
      renderRow={(contribution) => (
        <ContributionRow contribution={contribution} moves={movesOf(contribution)} />
      )}
      head={data && <CollectionHead collection={data} />}
      ofBuildings
      firstUse={{ icon: "contribution", title: t("none"), body: t("noneBody") }}
      skeletons={4}
      onRefresh={() => void readAgain()}
      testID="collection-record"
    />
  );
}

type RowProps = {
  contribution: ContributionRecord;
  /**
   * Derived from the hook: the outer type is the function it returns, the inner one what that
   * function gives for a single contribution.
   */
  moves: ReturnType<ReturnType<typeof useContributionMoves>>;
};

function ContributionRow({ contribution, moves: { title, list } }: RowProps) {
  const t = useT("mobile.collections");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  // An empty `paid_by` counts as missing, just like null: the main contact is named instead, and a
  // dash if there is none either.
  const { unit, paid_by, main_contact_name, method, receipt, received_on, amount } = contribution;
  const cancelled = isCancelled(contribution);
  // Cancelled wins over waiting. With neither this is `false`, which the row turns into
  // `undefined`.
  const note = cancelled ? t("cancelled") : isWaiting(contribution) && t("waiting");
  return (
    <MoveRow
      title={inLine(unit.reference, paid_by || main_contact_name || "—")}
      subtitle={inLine(methodWord(method), receipt?.number, date(received_on))}
      value={money.full(amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={note || undefined}
      menuTitle={title}
      list={list}
      testID={`contribution-${contribution.id}`}
    />
  );
}
