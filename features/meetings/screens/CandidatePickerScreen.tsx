/*
 * Lets the user search owners and staff in one list and pick a person for a board seat. The
 * address may ask for one side only, to link a second record to somebody picked before. Two reads
 * are merged into rows and shaped into one list result for ListFrame. A tap sends the pick through
 * tellPicked and closes the screen, so the form behind learns of it there and not from a return
 * value.
 */
import { inLine, inList, useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { type PickedBoardPerson, tellPicked } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { useSearch } from "@/shell/kits/list/search";
import { permitted } from "@/shell/kits/read";
import { Avatar, Row } from "@/ui";
import { useBoardCandidates } from "../data/board";
import { type CandidateRow, mergeCandidates, whoOfRow } from "../data/mandates";

type Link = "OWNER" | "STAFF";

/**
 * Anything but the two known words counts as no link, which makes the screen an ordinary picker
 * with both sides.
 */
const linkOf = (asked: string): Link | undefined =>
  asked === "OWNER" || asked === "STAFF" ? asked : undefined;

/** Who may hold a seat on the board; or, to link the two, the other record of somebody who is picked already. */
export function CandidatePickerScreen() {
  const t = useT("syndics.board.form");
  const noneFound = { icon: "search", title: useT("mobile.setup.mandate")("noneFound") } as const;
  const link = linkOf(useParams("link").link);
  const titles = { OWNER: t("people.linkOwner"), STAFF: t("people.linkStaff") };
  const search = useSearch();
  const candidates = useCandidates(link, search.settled);
  return (
    <ListFrame
      title={link ? titles[link] : t("person")}
      list={candidates}
      rows={candidates.rows}
      keyOf={keyOf}
      renderRow={(row) => <CandidateListRow row={row} link={link} />}
      search={{ ...search, placeholder: t("searchPerson") }}
      noMatch={() => noneFound}
      firstUse={noneFound}
      skeletons={5}
      testID="candidates"
    />
  );
}

const keyOf = ({ key }: CandidateRow) => key;

/** Owners and staff in one list. What one read brought is shown, also when the other failed. */
function useCandidates(link: Link | undefined, search: string) {
  // A side that isn't asked for may be known from the picker that was open before.
  const sides = [
    permitted(useBoardCandidates("OWNER", search, link !== "STAFF")),
    permitted(useBoardCandidates("STAFF", search, link !== "OWNER")),
  ] as const;
  // Both sides are merged, also one that is switched off, since it may still hold data. Hence a
  // row in link mode can carry both records, and pickOf has to drop the one that wasn't asked for.
  const [owners, staff] = sides;
  const rows = mergeCandidates(owners.data?.results ?? [], staff.data?.results ?? []);
  // Loading, failure and reading again are judged by the enabled sides alone; a side that is off
  // would otherwise keep the list waiting.
  const asked = sides.filter(({ isEnabled }) => isEnabled);
  // Empty counts as read only when each enabled side has brought data. If owners fail and staff
  // bring nobody, data stays undefined and the error can show instead of "none found". If staff
  // bring two people, those two are shown.
  const isRead = rows.length > 0 || asked.every(({ data }) => data);
  // An error is held back while an enabled side is still loading, because that side may yet bring
  // rows.
  return wholeList({
    data: isRead ? { results: rows } : undefined,
    error: asked.some(({ isLoading }) => isLoading) ? null : asked.find(({ error }) => error)?.error,
    isRefetching: asked.some(({ isRefetching }) => isRefetching),
    refetch: () => Promise.all(asked.map(({ refetch }) => refetch())),
  });
}

/**
 * Without a link the pick carries what whoOfRow finds on both sides. With one, the other side is
 * null and link is true: for "STAFF" the result is owner null, the staff record and link true.
 */
function pickOf(row: CandidateRow, link: Link | undefined): PickedBoardPerson {
  const { owner, staff } = whoOfRow(row);
  if (!link) return { owner, staff, link: false };
  return link === "OWNER" ? { owner, staff: null, link: true } : { owner: null, staff, link: true };
}

function CandidateListRow({ row, link }: { row: CandidateRow; link: Link | undefined }) {
  const t = useT("syndics.board.form");
  const goBack = useGoBack();
  const { owner, staff } = row;
  const person = owner ?? staff;
  // A row with neither record has no name to show, so it is left out.
  if (!person) return null;
  const who = whoOfRow(row);
  const units = owner?.units ?? [];
  return (
    <Row
      leading={<Avatar name={person.name} avatarKey={person.avatar_key} size={36} />}
      title={person.name}
      subtitle={inLine(
        who.owner && (units.length ? t("people.ownerOf", { units: inList(...units) }) : t("people.owner")),
        who.staff && t("people.staff"),
        (owner?.seated || staff?.seated) && t("seated"),
      )}
      onPress={() => {
        // The pick is told before the screen closes.
        tellPicked("board", pickOf(row, link));
        goBack();
      }}
      testID={`candidate-${row.key}`}
    />
  );
}
