/*
 * Lets a form choose who is paid and hands the choice back through the shared picks before going
 * back. The settled search text drives the list, and the same text decides whether adding a
 * supplier is offered. An added supplier takes the same way out as a pressed row, so the waiting
 * form sees no difference between the two.
 */
import { useState } from "react";
import { isUnanswered, useErrorText } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { type PickedPayee, tellPicked } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { useCan } from "@/shell/me";
import { Avatar, Row, SegmentedControl } from "@/ui";
import {
  missingSupplier,
  type PayeeChoice,
  pickerSearch,
  useAddSupplier,
  usePayeeChoices,
} from "../data/payeePicks";

/**
 * The offer to add travels as a row of its own; its kind tells the renderer which of the two to
 * draw.
 */
type Item = PayeeChoice | { kind: "ADD"; id: string; name: string };

/** Who is paid: a supplier, or a worker where the form accepts one. A supplier that is missing is added by name. */
export function PayeePickerScreen() {
  const t = useT("mobile.payeePicker");
  const goBack = useGoBack();
  const can = useCan();
  const errorText = useErrorText();
  // Both are needed: the form must ask for workers with "1", and the user must have the right to
  // see them. Otherwise the kind stays at suppliers, as the switch isn't drawn.
  const offersWorkers = useParams("workers").workers === "1" && can("payees.see");

  const [kind, setKind] = useState<PickedPayee["kind"]>("PAYEE");
  const search = useSearch();
  const sought = pickerSearch(search.settled);
  const list = usePayeeChoices(kind, sought);
  const adding = useAddSupplier();

  // Only these three fields are passed on, so a row's detail stays out of the form's draft.
  const pick = ({ kind, id, name }: PickedPayee) => {
    tellPicked("payee", { kind, id, name });
    goBack();
  };
  const add = (wanted: string) => {
    // A second press during the request would otherwise add the same name twice.
    if (adding.isPending) return;
    adding.mutate(wanted, {
      // The server's id and name are picked, not the text that was typed.
      onSuccess: ({ id, name }) => pick({ kind: "PAYEE", id, name }),
      onError: (error) =>
        showDialog({
          // Without an answer it may well be there: the list tells.
          ...(isUnanswered(error)
            ? { title: errorText(error) }
            : { title: t("addFailed"), message: errorText(error) }),
          buttons: [{ label: t("ok") }],
        }),
    });
  };

  // Workers are never offered for adding, and suppliers only with the right to create them. The
  // result is the name to add, or something falsy when there is nothing to offer.
  const missing = kind === "PAYEE" && can("payees.create") && missingSupplier(list, sought);
  // The offer stands before the rows found. Keys carry the kind, so "ADD-add" can't clash with a
  // payee's key.
  const items: Item[] = missing ? [{ kind: "ADD", id: "add", name: missing }, ...list.rows] : list.rows;

  return (
    <ListFrame
      title={t("title")}
      list={list}
      sections={[{ key: "choices", data: items }]}
      keyOf={(item) => `${item.kind}-${item.id}`}
      renderRow={(item) =>
        item.kind === "ADD" ? (
          <Row
            icon="add"
            title={t("add", { name: item.name })}
            subtitle={adding.isPending ? t("adding") : undefined}
            onPress={() => add(item.name)}
            testID="add-supplier"
          />
        ) : (
          <Row
            leading={<Avatar name={item.name} size={40} />}
            title={item.name}
            subtitle={item.detail || undefined}
            onPress={() => pick(item)}
            testID={`pick-${item.id}`}
          />
        )
      }
      search={{ ...search, placeholder: t("search") }}
      head={
        offersWorkers && (
          <SegmentedControl
            segments={[
              { key: "PAYEE", label: t("suppliers") },
              { key: "WORKER", label: t("workers") },
            ]}
            value={kind}
            onChange={setKind}
          />
        )
      }
      firstUse={{ icon: "search", title: t(kind === "WORKER" ? "noWorker" : "none") }}
      testID="payee-picker"
    />
  );
}
