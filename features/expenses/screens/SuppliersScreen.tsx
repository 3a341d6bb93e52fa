/*
 * Lists payees with what each was paid this year, and offers adding a supplier and exporting the
 * list. The settled search drives both the list and the export. The yearly amounts come from a
 * second read built on the rows already loaded, and are matched to each row by the payee's id.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { type DecimalString, formatPhone } from "@/core/format";
import { inLine, useMoney, useT } from "@/core/messages";
import { supplierFormHref, useWorkRecords } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { usePartTitle } from "@/shell/kits/list/total";
import { moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { activePayees, type PayeeListItem, usePayeeSpending, usePayees } from "../data/payees";
import { CallableRow } from "../parts/CallableRow";

/** The suppliers that the residence works with, and what each was paid this year. */
export function SuppliersScreen() {
  const t = useT("mobile.suppliers");
  const words = useT("mobile.corrections.supplier");
  const title = useT("syndics.nav")("suppliers");
  const router = useRouter();
  const mayAdd = useCan()("payees.create");
  const menuButton = useMenuButton();
  const search = useSearch();
  const payees = usePayees(search.settled);
  // Depends on the rows above, so the amounts can arrive later than the names. Until a payee's
  // amount is there, the lookup gives undefined and the row is drawn without a value.
  const spending = usePayeeSpending(payees.rows);
  const rowsTitle = usePartTitle(t("thisYear"));
  // The export sends the current search along with the format and language, and not the rows on
  // screen, so it does not depend on how far the list has been loaded. The search fields are
  // spread last and would win over format or lang if they ever shared a name.
  const exported = useListExport(
    (format, lang) =>
      api.get("/payees/export/", { query: { format, lang, ...activePayees(search.settled) } }),
    title,
  );
  const add = () => router.push(supplierFormHref());
  // Exporting is offered to everybody who reaches this list; only adding hangs on payees.create.
  // The same right and the same add function serve the floating button, so the two ways in stay in
  // step.
  const menu = moves(mayAdd && { key: "add", label: words("add"), icon: "add", run: add }, {
    key: "export",
    label: words("export"),
    icon: "share",
    run: exported.open,
  });
  return (
    <ListFrame
      title={title}
      header={moves(menuButton(words("menu"), title, menu))}
      busy={exported.busy}
      list={payees}
      rows={payees.rows}
      rowsTitle={rowsTitle}
      renderRow={(payee) => <SupplierRow payee={payee} spent={spending.get(payee.id)} />}
      search={{ ...search, placeholder: t("search") }}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "construction", title: t("empty"), body: t("emptyBody") }}
      fab={mayAdd && { icon: "add", label: words("add"), onPress: add, testID: "add-supplier" }}
      testID="suppliers"
    />
  );
}

/**
 * An amount of "0.00" is a non-empty string and is therefore shown as an amount, whereas undefined
 * leaves the value out. The contact name and the phone are both optional in the subtitle.
 */
function SupplierRow({ payee, spent }: { payee: PayeeListItem; spent: DecimalString | undefined }) {
  const t = useT("mobile.suppliers");
  const money = useMoney();
  const { openSupplier } = useWorkRecords();
  const { id, name, contact_name, phone } = payee;
  return (
    <CallableRow
      name={name}
      phone={phone}
      words={{ open: t("open"), call: t("call") }}
      subtitle={inLine(contact_name, phone && formatPhone(phone))}
      value={spent && money.full(spent)}
      valueNote={t("thisYear")}
      onPress={() => openSupplier(id)}
      testID={`supplier-${id}`}
    />
  );
}
