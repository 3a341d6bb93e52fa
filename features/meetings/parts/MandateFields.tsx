/*
 * Holds the form fields for a mandate: who has the seat and which position it is. Both can send
 * the reader to another screen. A person comes back through the "board" pick and is written into
 * the draft, where owner and staff are two entries shown as one field. A new position is named on
 * a sheet, which this field opens without changing its own value.
 */
import { useRouter } from "expo-router";
import type { ComponentProps } from "react";
import { inLine, useT } from "@/core/messages";
import { boardPersonHref, nameSheetHref } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { optionOf } from "@/shell/kits/form/options";
import { useOnPicked } from "@/shell/kits/form/picks";
import { FieldGroup, MenuPicker, PickerField, Row, Section } from "@/ui";
import type { BoardMember } from "../data/board";
import type { BoardDraft } from "../data/mandates";

/** Who holds the seat: an owner, a member of the staff, or one person who is both. */
export function SeatHolderFields({ form }: { form: FormOf<BoardDraft> }) {
  const t = useT("syndics.board.form");
  const router = useRouter();
  const { owner, staff } = form.draft;
  const [ownerField, staffField] = [form.field("owner"), form.field("staff")];
  // One field for both: a colleague may have changed either.
  const changed = staffField.theirs && !ownerField.theirs?.value ? staffField : ownerField;
  // A plain pick replaces both entries, so an earlier link is gone. A pick made as a link writes
  // one and keeps the other: with owner A in the draft, linking colleague B changes only staff,
  // and the seat then holds A and B as one person.
  useOnPicked("board", ({ link, owner, staff }) => {
    if (!link) form.change({ owner, staff });
    else form.change(owner ? { owner } : { staff });
  });
  // The owner's field supplies the common props, and those written after the spread replace its
  // own. With both set the owner's name is shown. Unlinking clears staff, so the owner keeps the
  // seat.
  return (
    <>
      <FieldGroup>
        <PickerField
          {...ownerField}
          error={changed.error}
          theirs={changed.theirs}
          label={t("person")}
          placeholder={t("pick")}
          value={owner ?? staff}
          supporting={inLine(owner && t("people.owner"), staff && t("people.staff"))}
          onPress={() => router.push(boardPersonHref())}
        />
      </FieldGroup>
      {owner && staff ? (
        <Section footer={t("people.linked", { owner: owner.name, staff: staff.name })}>
          <Row
            icon="close"
            title={t("people.unlink")}
            onPress={() => form.change({ staff: null })}
            testID="unlink"
          />
        </Section>
      ) : (
        (owner || staff) && (
          <Row
            icon="people"
            title={t(owner ? "people.linkStaff" : "people.linkOwner")}
            onPress={() => router.push(boardPersonHref(owner ? "STAFF" : "OWNER"))}
            testID="link"
          />
        )
      )}
    </>
  );
}

type PositionProps = Omit<ComponentProps<typeof MenuPicker<string>>, "label" | "options"> & {
  positions: readonly BoardMember["position"][];
};

/**
 * It shares the list of options with the keys of the positions, so it must differ from all of
 * them.
 */
const NEW = "new";

/** A position of the board; one that is missing can be added on the way. */
export function PositionField({ positions, onChange, ...field }: PositionProps) {
  const t = useT("mobile.setup.mandate");
  const router = useRouter();
  // Choosing the entry for a new position opens the sheet and doesn't reach the caller's onChange,
  // so the form never holds this key as a position.
  return (
    <MenuPicker
      {...field}
      label={t("positionLabel")}
      placeholder={t("positionPlaceholder")}
      options={[...positions.map(optionOf), { key: NEW, label: t("newPosition"), icon: "add" }]}
      onChange={(key) => (key === NEW ? router.push(nameSheetHref("position-new")) : onChange(key))}
    />
  );
}
