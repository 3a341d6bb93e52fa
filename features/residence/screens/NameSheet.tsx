/*
 * One sheet serves four cases, told apart by the kind in the address: a building or a board
 * position, each new or existing. The edit kinds first read their record through Edit and then
 * mount the form with it; the new kinds mount the same form with nothing. What the form was given
 * decides its starting draft, its texts and whether it sends a PATCH or a POST. Both forms draw
 * themselves through NamePage.
 */
import type { ComponentProps, ReactNode } from "react";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import type { BuildingFacts } from "@/features/buildings/data/buildings";
import { useParams } from "@/shell/addresses";
import { bareName } from "@/shell/kits/buildingNames";
import { useBuilding } from "@/shell/kits/buildings";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import type { Read } from "@/shell/kits/read";
import { refreshBuildings, refreshSetup } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import type { BoardPosition, PositionBody } from "../data/board";
import { floorsOf, isNameKind, type NameSheetKind, usePosition } from "../data/names";

/** A building of the residence or a position on its board, new or to be changed. */
export function NameSheet() {
  const { kind: asked, id } = useParams("kind", "id");
  // A kind that isn't known opens the form for a new building, so a wrong address still leads to
  // something usable.
  const kind = isNameKind(asked) ? asked : "building-new";
  if (kind === "building-edit") return <EditBuilding id={id} />;
  if (kind === "position-edit") return <EditPosition id={id} />;
  // The edit kinds have returned by now, so only the two new ones are left to tell apart.
  return kind === "position-new" ? <PositionForm /> : <BuildingForm />;
}

type PageProps = Pick<ComponentProps<typeof SheetPage>, "form"> & {
  kind: NameSheetKind;
  children: ReactNode;
};

/**
 * The texts are looked up by kind, as in title.building-edit. A kind added to NameSheetKind needs
 * a title, a body and a submit text, and the forms' notices look up a saved one in the same way.
 */
function NamePage({ kind, form, children }: PageProps) {
  const t = useT("mobile.setup.name");
  return (
    <SheetPage
      title={t(`title.${kind}`)}
      body={t(`body.${kind}`)}
      form={form}
      submit={t(`submit.${kind}`)}
      testID="name-sheet"
    >
      <FieldGroup>{children}</FieldGroup>
    </SheetPage>
  );
}

type EditProps<T> = { kind: NameSheetKind; read: Read<T>; children: (record: T) => ReactNode };

/**
 * T ties the read to the child, so each form receives the type of record that its own read
 * returns.
 */
function Edit<T>({ kind, read, children }: EditProps<T>) {
  const t = useT("mobile.setup.name");
  // A read that failed or is switched off has nothing on its way, so it gets the kind's own title.
  // Comparing with false lets a read that leaves isEnabled undefined count as enabled.
  const isLoading = !read.error && read.isEnabled !== false;
  return (
    <SheetGate title={t(isLoading ? "loading" : `title.${kind}`)} read={read}>
      {children}
    </SheetGate>
  );
}

function EditBuilding({ id }: { id: string }) {
  return (
    <Edit kind="building-edit" read={useBuilding(id)}>
      {(building) => <BuildingForm id={id} building={building} />}
    </Edit>
  );
}

/**
 * EditBuilding passes id and building together, and a new building has neither. The id alone
 * chooses the texts and the request; the building only fills the draft.
 */
function BuildingForm({ id, building }: { id?: string; building?: BuildingFacts }) {
  const t = useT("mobile.setup.name");
  const kind = id ? "building-edit" : "building-new";
  // The fields hold text, so the floors become a string. Only null or undefined gives an empty
  // field: 4 starts as "4", and 0 is kept as "0".
  const start = {
    name: building?.name ?? "",
    address: building?.address ?? "",
    floors: String(building?.floors ?? ""),
  };
  const edit = useDraft(start, { edits: !!id });
  const name = edit.draft.name.trim();
  // Undefined means that the text can't be taken as a number of floors, which raises the issue
  // below. Any other result raises none.
  const floors = floorsOf(edit.draft.floors);
  const form = useForm(edit, {
    issues: { name: !name && t("nameMissing"), floors: floors === undefined && t("floorsWrong") },
    body: (): BuildingFacts => ({ name, address: edit.draft.address.trim(), floors: floors ?? null }),
    send: (body, idempotencyKey) =>
      id
        ? api.patch("/buildings/{building_id}/", { path: { building_id: id }, body, idempotencyKey })
        : api.post("/buildings/", { body, idempotencyKey }),
    refresh: refreshBuildings,
    // The notice passes the name through bareName, while the request carries it as typed, trimmed
    // at both ends.
    notice: () => t(`saved.${kind}`, { name: bareName(name) }),
  });
  return (
    <NamePage kind={kind} form={form}>
      <TextField
        label={t("name")}
        placeholder={t("placeholder.building")}
        {...form.field("name")}
        maxLength={100}
      />
      <TextField label={t("address")} {...form.field("address")} maxLength={300} />
      <TextField
        label={t("floors")}
        supporting={t("floorsHelp")}
        {...form.field("floors")}
        keyboardType="number-pad"
        maxLength={3}
      />
    </NamePage>
  );
}

function EditPosition({ id }: { id: string }) {
  return (
    <Edit kind="position-edit" read={usePosition(id)}>
      {(position) => <PositionForm position={position} />}
    </Edit>
  );
}

/**
 * The position carries its own id, so unlike the building's form this one needs no separate id to
 * know that it is editing.
 */
function PositionForm({ position }: { position?: BoardPosition }) {
  const t = useT("mobile.setup.name");
  const kind = position ? "position-edit" : "position-new";
  const start = { nameFr: position?.name_fr ?? "", nameAr: position?.name_ar ?? "" };
  const edit = useDraft(start, { edits: !!position, groups: [["nameFr", "nameAr"]] });
  const name = edit.draft.nameFr.trim();
  // The draft spells its fields differently from the request, so names lists the outside names
  // that belong to nameFr. Only the French name is required.
  const form = useForm(edit, {
    issues: { nameFr: !name && t("nameMissing") },
    names: { nameFr: ["name_fr", "name"] },
    // The Arabic name raises no issue of its own, so it may go out empty.
    body: (): PositionBody => ({ name_fr: name, name_ar: edit.draft.nameAr.trim() }),
    send: (body, idempotencyKey) =>
      position
        ? api.patch("/board/positions/{position_id}/", {
            path: { position_id: position.id },
            body,
            idempotencyKey,
          })
        : api.post("/board/positions/", { body, idempotencyKey }),
    refresh: refreshSetup,
    notice: () => t(`saved.${kind}`, { name }),
  });
  return (
    <NamePage kind={kind} form={form}>
      <TextField
        label={t("nameFr")}
        placeholder={t("placeholder.position")}
        {...form.field("nameFr")}
        maxLength={80}
      />
      <TextField label={t("nameAr")} {...form.field("nameAr")} direction="rtl" maxLength={80} />
    </NamePage>
  );
}
