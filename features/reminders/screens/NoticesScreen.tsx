/*
 * Lists the notices with a search, and lets each one be shared or printed. The settled search text
 * drives the read, and one `usePaper` serves the whole list: the rows get its two actions, and the
 * frame shows when it is busy. Preparing a new batch is reached from the header and from both
 * empty states.
 */
import { useRouter } from "expo-router";
import { balanceState, unsigned } from "@/core/format";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { noticeBatchHref, useRecordTab } from "@/shell/addresses";
import { usePaper } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { type DueNotice, useNotices } from "../data/notices";

/** The notices of amounts due that were made, the latest first. */
export function NoticesScreen() {
  const t = useT("mobile.setup.notices");
  const router = useRouter();
  const tab = useRecordTab();
  const search = useSearch();
  const notices = useNotices(search.settled);
  const paper = usePaper();
  // No batch id is given here, unlike where a single batch is opened.
  const prepare = () => router.push(noticeBatchHref(tab));
  const batch = { label: t("batch"), onPress: prepare };
  return (
    <ListFrame
      title={t("title")}
      header={[{ key: "batch", icon: "checklist", label: t("batch"), run: prepare }]}
      busy={paper.busy !== null}
      list={notices}
      rows={notices.rows}
      renderRow={(notice) => <NoticeRow notice={notice} paper={paper} />}
      search={{ ...search, placeholder: t("search") }}
      noMatch={(query) => ({ icon: "document", title: t("none", { query }), action: batch })}
      firstUse={{ icon: "document", title: t("empty"), action: batch }}
      testID="notices"
    />
  );
}

/**
 * A row gets only the two actions; `busy` stays with the screen, which shows it once for the whole
 * list.
 */
type RowProps = { notice: DueNotice; paper: Pick<ReturnType<typeof usePaper>, "share" | "print"> };

function NoticeRow({ notice, paper: { share, print } }: RowProps) {
  const t = useT("mobile.setup.notices");
  const date = useDate();
  const { id, unit_reference: reference, as_of, language, produced_by, file } = notice;
  const title = t("file", { reference });
  // The source asks for a function that promises the id. Here the id came with the notice, so it
  // resolves without a request.
  const source = { kind: "file" as const, fileId: async () => file.id };
  return (
    <MoveRow
      title={reference}
      subtitle={inLine(
        t("asOf", { date: date(as_of) }),
        language === "ar" ? "العربية" : "Français",
        produced_by?.name,
      )}
      {...useStanding()(notice)}
      menuTitle={title}
      list={moves(
        { key: "share", label: t("share"), icon: "share", run: () => void share(source, title) },
        { key: "print", label: t("print"), icon: "print", run: () => void print(source, title) },
      )}
      testID={`notice-${id}`}
    />
  );
}

/** What the unit owed on that day, or had paid in advance. */
function useStanding() {
  const t = useT("mobile.setup.notices");
  const money = useMoney();
  // The hooks run in `useStanding` itself and this inner function is free of them, so the row can
  // call it with its notice while drawing.
  return ({ balance }: DueNotice) => {
    const state = balanceState(balance);
    // Words stand here in place of an amount, so the left-to-right setting is turned off and the
    // text can follow the direction of the language.
    if (state === "zero") return { value: t("nothing"), ltrValue: false };
    // The amount goes out without its sign, so the note and the tone must tell a debt from an
    // advance: two balances that differ only in sign show the same figure.
    return {
      value: money.full(unsigned(balance)),
      valueNote: t(state),
      valueTone: state === "owes" ? ("destructive" as const) : ("secondary" as const),
    };
  };
}
