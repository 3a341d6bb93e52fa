/*
 * Lists the owners held in a unit draft and lets them be added, removed or made the main one.
 * Nothing is kept here: the list lives in form.draft.owners, and each change goes through
 * changeOwners. Adding is a round trip, as the last row pushes the owner picker and the choice
 * comes back through useOnPicked.
 */
import { useRouter } from "expo-router";
import { inLine, useT } from "@/core/messages";
import { ownerPickHref, useGivenTab } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { useOnPicked } from "@/shell/kits/form/picks";
import { moves, useMoveMenu } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Avatar, FieldError, Row, Section } from "@/ui";
import { addingOwner, type UnitDraft, type UnitOwnerEntry, withMain, withoutOwner } from "../data/unitDraft";

/** The owners of a unit that is being created: known ones, and new ones who are saved with it. */
export function DraftOwners({ form }: { form: FormOf<UnitDraft> }) {
  const t = useT("mobile.setup.unit");
  const router = useRouter();
  const can = useCan();
  const openMenu = useMoveMenu();
  const tab = useGivenTab("units");
  const { draft, set, field } = form;
  // Each change is worked out from the draft as it stands when set applies it, not from the one of
  // this render. The rest of the draft is carried over untouched.
  const changeOwners = (next: (owners: readonly UnitOwnerEntry[]) => UnitOwnerEntry[]) =>
    set((now) => ({ ...now, owners: next(now.owners) }));
  // A picked owner comes in with isMain false, whatever the picker sent; addingOwner gets the
  // whole list along with the new entry.
  useOnPicked("owner", (owner) => changeOwners((owners) => addingOwner(owners, { ...owner, isMain: false })));
  const movesOf = ({ key, isMain }: UnitOwnerEntry) =>
    moves(
      !isMain && {
        key: "main",
        label: t("makeMain"),
        icon: "check",
        run: () => changeOwners((owners) => withMain(owners, key)),
      },
      {
        key: "remove",
        label: t("removeOwner"),
        icon: "personOff",
        tone: "destructive",
        // The key names the owner rather than a place in the list, which may have shifted since
        // the menu was opened.
        run: () => changeOwners((owners) => withoutOwner(owners, key)),
      },
    );
  return (
    <Section footer={t("ownersHelp")}>
      {draft.owners.map((owner) => (
        <Row
          key={owner.key}
          leading={<Avatar name={owner.name} size={40} />}
          title={owner.name}
          subtitle={inLine(t(owner.isMain ? "main" : "coOwner"), !!owner.newOwner && t("newOwner"))}
          onPress={() => openMenu(owner.name, movesOf(owner))}
          testID={`draft-${owner.key}`}
        />
      ))}
      {can("owners.see") || can("owners.create") ? (
        <Row
          icon="personAdd"
          title={t("addOwner")}
          onPress={() => router.push(ownerPickHref(tab))}
          testID="add-owner"
        />
      ) : (
        <Row title={t("ownersNoRight")} />
      )}
      <FieldError name="owners" error={field("owners").error} />
    </Section>
  );
}
