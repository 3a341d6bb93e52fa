/*
 * Lists the invitations of an assembly, with views, search and a choice of several rows. The view
 * and the settled search text feed the read of the lines, and the choice works on what that read
 * brings. From the choice, the bar hands the picked ids to the delivery sheet, which notes them in
 * one go. The papers to print sit in a fold above the rows and give way while somebody searches or
 * chooses.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useRouter } from "expo-router";
import { useState } from "react";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { deliveryHref, useParams } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { ChoiceBar, ChooseAll, useChoice, useChoiceButton, useIsChoosing } from "@/shell/kits/list/choice";
import { Fold } from "@/shell/kits/list/fold";
import { useSearch } from "@/shell/kits/list/search";
import { CountedViews } from "@/shell/kits/list/views";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Button, Section } from "@/ui";
import { type AssemblyCounts, useAssembly } from "../data/assemblies";
import { useLetGo } from "../data/delivery";
import {
  countsOf,
  handOver,
  INVITATION_VIEWS,
  type InvitationView,
  invitationChoice,
  useInvitationLines,
} from "../data/lines";
import { InvitationFiles, invitationsWanted } from "../parts/InvitationFiles";
import { InvitationRow, useInvitationMoves } from "../parts/InvitationRow";
import { OutdatedInvitations } from "../parts/OutdatedInvitations";
import { useAssemblyWrite } from "../parts/useAssemblyWrite";

/**
 * Ties each view to the counter shown on it. Because of satisfies, a view without an entry or a
 * counter that doesn't exist fails the type check.
 */
const COUNTS = { all: "count", notGiven: "not_given", given: "given" } as const satisfies Record<
  InvitationView,
  keyof AssemblyCounts
>;

/** The invitations of an assembly: made on paper, then handed over one by one, with a trace of each. */
export function InvitationsScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies.invitations");
  const meetings = useT("mobile.meetings");
  const router = useRouter();
  const mayChange = useCan()("assemblies.change");
  const [view, setView] = useState<InvitationView>("all");
  const search = useSearch();
  const assembly = useAssembly(id);
  // Reads by the settled text, not by each key stroke. The fold below looks at search.text
  // instead, so it goes away with the first letter.
  const lines = useInvitationLines(id, view, search.settled);
  const choice = useChoice(lines, invitationChoice);
  const client = useQueryClient();
  // Takes the same choice that handOver gets below.
  useLetGo(choice);
  const isChoosing = useIsChoosing(choice);
  const choose = useChoiceButton(choice, {
    start: meetings("choose"),
    stop: useT("mobile.actions")("cancel"),
  });
  // Prepared once for the screen; movesOf then gives the moves of each row.
  const movesOf = useInvitationMoves(id, useAssemblyWrite());
  const readAgain = useReadAgain(keys.assembly.of(id));
  // These are the figures per view from the summary, whereas count below belongs to the list as it
  // is read now and heads the rows during a search.
  const counts = countsOf(lines.summary);
  const { count } = lines;
  // The assembly is passed as needs, apart from the list. The parts that use its data wait for it
  // one by one. The button that starts a choice is there only for those who may change assemblies.
  return (
    <ListFrame
      title={useT("syndics.assemblies.frame")("tabs.invitations")}
      header={moves(mayChange && choose)}
      needs={assembly}
      notFound={useT("mobile.assemblies")("notFound")}
      list={lines}
      rows={lines.rows}
      // Else the views tell it.
      rowsTitle={search.settled ? t("count", { count, n: count }) : undefined}
      keyOf={invitationChoice.keyOf}
      renderRow={(line) => <InvitationRow line={line} choice={choice} can={movesOf(line)} />}
      top={assembly.data && <OutdatedInvitations assembly={assembly.data} />}
      search={{ ...search, placeholder: t("search.placeholder") }}
      tools={
        <CountedViews
          words={meetings}
          views={INVITATION_VIEWS.map((key) => ({
            key,
            label: t(`views.${key}`),
            count: counts[COUNTS[key]],
          }))}
          value={view}
          onChange={setView}
        />
      }
      head={
        <>
          {/* Whoever looks for a line or chooses some needs the rows at hand. */}
          {assembly.data && !isChoosing && !search.text && (
            <Fold
              icon="print"
              title={meetings("invitationPapers")}
              wanted={invitationsWanted(assembly.data)}
              testID="papers"
            >
              <InvitationFiles assembly={assembly.data} />
            </Fold>
          )}
          <ChooseAll choice={choice} all={meetings("chooseAll")} none={meetings("chooseNone")} />
        </>
      }
      foot={<Section footer={t("note")} />}
      onRefresh={() => void readAgain()}
      explainFailure
      noMatch={() => ({ title: t("noMatch") })}
      noneInView={view !== "all" && { icon: "mail", title: t("noMatch") }}
      firstUse={{ icon: "mail", title: t("empty") }}
      bar={
        <ChoiceBar choice={choice}>
          {({ rows }) => {
            // Cut to the limit of the choice before anything uses it. Were the limit 2 with three
            // rows chosen, the label would say 2 and the first two ids would go on.
            const ids = rows.slice(0, choice.limit).map(invitationChoice.keyOf);
            // The label counts ids, not rows, so it tells how many will really be opened.
            return (
              <Button
                label={meetings("noteChosen", { count: ids.length })}
                onPress={() => {
                  // The same ids go to handOver and into the address, so both must come from this
                  // one array. The handover is made before the sheet opens.
                  handOver(client, id, ids, choice);
                  router.push(deliveryHref(id, ids));
                }}
                testID="note-chosen"
              />
            );
          }}
        </ChoiceBar>
      }
      testID="invitations"
    />
  );
}
