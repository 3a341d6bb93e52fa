/*
 * Shows one contract from top to bottom, beginning with whatever calls for a decision. The screen
 * holds a single read and a single write; the moves are made from both and appear in the header
 * menu as well as in the row of buttons. The record keeps one set of uploads for its button and
 * its list of files. Only the warning depends on today's date, which it compares with the last day
 * to act.
 */
import { daysBetween } from "@/core/format/days";
import { inLine, useDate, useT } from "@/core/messages";
import { useParams, useWorkRecords } from "@/shell/addresses";
import type { Uploads } from "@/shell/files";
import { RecordScreen } from "@/shell/kits/record";
import { type Move, MoveButtons, moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan, useToday } from "@/shell/me";
import { Banner } from "@/ui";
import { statusTone } from "../data/contractFilters";
import { CONTRACT_FILES_MAX, type Contract, useContract } from "../data/contracts";
import { ContractChain, NextContract } from "../parts/ContractChain";
import { ContractFacts } from "../parts/ContractFacts";
import { ContractFiles, useContractFiles } from "../parts/ContractFiles";
import { useLastDay } from "../parts/ContractRow";
import { StateHead } from "../parts/StateHead";
import { type ContractWrite, useContractMoves, useContractWrite } from "../parts/useContractMoves";

/** One service contract: what needs a decision, its terms and papers, and the contracts before and after it. */
export function ContractScreen() {
  const { id } = useParams("id");
  const more = useT("syndics.contracts.detail")("more");
  const notFound = useT("mobile.upkeep.contract")("notFound");
  const menuButton = useMenuButton();
  // Shared by the moves and the files of the contract, so that `busy` covers the writes of both.
  const write = useContractWrite();
  const read = useContract(id);
  const movesOf = useContractMoves(write, read);
  return (
    <RecordScreen
      read={read}
      title={({ title }) => title}
      notFound={notFound}
      header={(contract) => moves(menuButton(more, contract.title, movesOf(contract)))}
      busy={write.busy}
      testID="contract"
    >
      {(contract) => <ContractRecord contract={contract} list={movesOf(contract)} write={write} />}
    </RecordScreen>
  );
}

type Props = { contract: Contract };

function ContractRecord({ contract, list, write }: Props & { list: Move[]; write: ContractWrite }) {
  // Kept here and not in the list of files, because the button that picks a file stands in another
  // part. Both must see the same uploads for the limit to hold.
  const uploads = useContractFiles(contract.id);
  return (
    <>
      <Warning contract={contract} />
      <Head contract={contract} />
      <Buttons contract={contract} list={list} busy={write.busy} uploads={uploads} />
      <NextContract contract={contract} />
      <ContractFacts contract={contract} />
      <ContractFiles contract={contract} write={write} uploads={uploads} />
      <ContractChain contract={contract} />
    </>
  );
}

/** That notice must be given soon, or that the contract was ended before its time. */
function Warning({ contract }: Props) {
  const t = useT("syndics.contracts.detail");
  const passed = useT("mobile.upkeep.contract");
  const date = useDate();
  const today = useToday();
  const lastDay = useLastDay();
  const { status, payee, current_term_end: end, last_day_to_act: last } = contract;
  const { ended_early_on: endedOn, end_reason: reason } = contract;
  // An early end is looked at first, so such a contract tells when and why it ended and never
  // shows a deadline. Without a reason the title stands alone, with no dash after it.
  if (endedOn) {
    const told = t("ended.title", { date: date(endedOn, "long") });
    return <Banner icon="info" message={reason ? `${told} — ${reason}` : told} />;
  }
  // Being about to end is not enough: without a last day to act there is nothing to count towards,
  // and no banner is shown.
  if (status !== "ENDING_SOON" || !last) return null;
  // Days still left, below zero once the last day has passed. Three days before, this is 3 and the
  // banner counts them; on the day itself it is 0 and still reads as coming soon; one day later it
  // is -1 and the words change to those for a missed day.
  const left = daysBetween(today, last);
  // A contract may have no end of term, and then a dash takes the place of the date in the
  // sentence.
  const about = { payee: payee.name, end: end ? date(end, "long") : "—" };
  const lines =
    left < 0
      ? [lastDay(last), passed("passed", about)]
      : [t("soon.title", { date: date(last, "long"), count: left }), t("soon.description", about)];
  return <Banner tone="warning" icon="warning" message={lines.join("\n")} />;
}

function Head({ contract: { status, title, payee, reference } }: Props) {
  const statusWord = useT("syndics.contracts.status");
  return (
    <StateHead
      title={title}
      line={inLine(payee.name, reference)}
      state={statusWord(status)}
      tone={statusTone(status)}
      testID="contract-status"
    />
  );
}

/** What is done most; the rest is in the menu. */
function Buttons({
  contract,
  list,
  busy,
  uploads,
}: Props & { list: Move[]; busy: boolean; uploads: Uploads }) {
  const t = useT("mobile.upkeep.contract");
  // This guards the button for files only. Renewing and editing are already absent from `list`
  // when they are not allowed.
  const mayChange = useCan()("payees.change");
  const { openSupplier } = useWorkRecords();
  // Uploads in hand are added to the files already stored, so the button disappears as soon as the
  // two together reach the limit.
  const isFull = contract.files.length + uploads.uploads.length >= CONTRACT_FILES_MAX;
  // `find` gives undefined for a move that the contract does not offer, and the next button then
  // moves up. The supplier's button has no condition, so the row is never empty.
  const buttons = moves(
    list.find(({ key }) => key === "renew"),
    list.find(({ key }) => key === "edit"),
    mayChange && !isFull && { key: "file", icon: "attach", label: t("file"), run: () => uploads.choose() },
    { key: "payee", icon: "construction", label: t("payee"), run: () => openSupplier(contract.payee.id) },
  );
  // Until the contract is read again, it still offers what was just done.
  return <MoveButtons list={buttons} primary={buttons[0]?.key === "renew"} busy={busy} />;
}
