/*
 * Packs the residence's records into one zip: a workbook for each book, plus the stored files of
 * its documents. Headings and codes are put into the chosen language, while names, references and
 * descriptions stay as recorded. The list of documents and the files themselves take their paths
 * from the same helper, so a path in the workbook leads to its file in the zip.
 */
import type { Language } from "@/core/format";
import { CODES } from "../log/codes";
import { documentsOf, type FiledDocument } from "../world/documents";
import { expensesOf, paidName } from "../world/expenses";
import { inOrder, type LineKind } from "../world/ledger";
import { dirhams } from "../world/money";
import { moneyBook, receiptNumber } from "../world/moneyIn";
import { ownersOf, unitsOf } from "../world/units";
import { COMMA, nameIn, type Words } from "../world/words";
import type { World } from "../world/world";
import { type Cell, xlsx } from "./xlsx";
import { zip } from "./zip";

/**
 * Using satisfies keeps the exact keys, so a sheet that asks for an unknown column doesn't
 * compile, while each entry must still have both languages.
 */
const COLUMNS = {
  unit: { fr: "Lot", ar: "الوحدة" },
  building: { fr: "Immeuble", ar: "العمارة" },
  type: { fr: "Type de lot", ar: "نوع الوحدة" },
  floor: { fr: "Étage", ar: "الطابق" },
  owners: { fr: "Copropriétaires", ar: "الملاك" },
  state: { fr: "État", ar: "الحالة" },
  balance: { fr: "Solde", ar: "الرصيد" },
  name: { fr: "Nom", ar: "الاسم" },
  phone: { fr: "Téléphone", ar: "الهاتف" },
  secondPhone: { fr: "Deuxième téléphone", ar: "الهاتف الثاني" },
  email: { fr: "E-mail", ar: "البريد الإلكتروني" },
  address: { fr: "Adresse", ar: "العنوان" },
  units: { fr: "Lots", ar: "الوحدات" },
  date: { fr: "Date", ar: "التاريخ" },
  movement: { fr: "Mouvement", ar: "الحركة" },
  year: { fr: "Année", ar: "السنة" },
  reason: { fr: "Raison", ar: "السبب" },
  amount: { fr: "Montant", ar: "المبلغ" },
  method: { fr: "Façon de payer", ar: "طريقة الأداء" },
  reference: { fr: "Référence", ar: "المرجع" },
  receipt: { fr: "Reçu", ar: "الوصل" },
  collection: { fr: "Collecte", ar: "عملية الجمع" },
  category: { fr: "Catégorie", ar: "الصنف" },
  payee: { fr: "Payé à", ar: "المستفيد" },
  description: { fr: "Description", ar: "الوصف" },
  title: { fr: "Titre", ar: "العنوان" },
  file: { fr: "Fichier", ar: "الملف" },
} satisfies Record<string, Words>;

/**
 * YEAR has a plain label here because the year stands in a column of its own.
 */
const MOVEMENTS: Record<LineKind, Words> = {
  YEAR: { fr: "Charges de l’année", ar: "واجبات السنة" },
  STARTING_VALUE: { fr: "Solde de départ", ar: "الرصيد الافتتاحي" },
  PAYMENT: { fr: "Paiement", ar: "أداء" },
  CORRECTION: { fr: "Correction", ar: "تصحيح" },
  FEE: { fr: "Frais de banque", ar: "مصاريف بنكية" },
  REFUND: { fr: "Remboursement", ar: "استرجاع" },
};

const ACTIVE = { fr: "Actif", ar: "نشطة" };
const OFF = { fr: "Désactivé", ar: "معطلة" };
const FILED = { fr: "Classé", ar: "محفوظة" };
/**
 * Removed documents that are still listed go into the archive like the others, files included;
 * only this state sets them apart.
 */
const IN_TRASH = { fr: "Dans la corbeille", ar: "في السلة" };

/** Where the archive keeps each version of a document. Two may have the same name. */
const filesOf = ({ id, versions }: FiledDocument) =>
  versions.map(({ number, file }) => ({
    path: `documents/${id}-${number} ${file.name.replace(/[\\/:*?"<>|]/g, "-")}`,
    file,
  }));

/** All that the residence has recorded: a workbook for each book, and its documents as they are. */
export function wholeArchive(world: World, language: Language): Uint8Array {
  const say = (words: Words) => words[language];
  // A code that CODES doesn't know is shown as it is, so no record is lost for want of a
  // translation.
  const code = (wanted: string) => say(CODES[wanted] ?? { fr: wanted, ar: wanted });
  // Column names and row cells are matched by position alone, and the types can't check it.
  // Whoever adds, drops or moves a column must do the same in the rows of that sheet.
  const sheet = (columns: readonly (keyof typeof COLUMNS)[], rows: readonly (readonly Cell[])[]) =>
    xlsx([columns.map((column) => say(COLUMNS[column])), ...rows], language === "ar");
  // Units are read once for the list of lots and the accounts, so both describe the same set.
  const units = unitsOf(world);
  const documents = documentsOf(world);

  // Document paths begin with a folder, so they can't replace a workbook. Id and version number
  // come before the name: version 2 of document 7, called a/b.pdf, becomes documents/7-2 a-b.pdf.
  // The bytes of each file are made while this object is built, so the whole archive is in memory
  // at once.
  return zip({
    "lots.xlsx": sheet(
      ["unit", "building", "type", "floor", "owners", "state", "balance"],
      units.map((unit) => [
        unit.reference,
        unit.building?.name ?? "",
        nameIn(language, unit.type),
        unit.floor,
        unit.owners.map(({ name }) => name).join(say(COMMA)),
        say(unit.isActive ? ACTIVE : OFF),
        dirhams(unit.ledger.balance),
      ]),
    ),
    "coproprietaires.xlsx": sheet(
      ["name", "phone", "secondPhone", "email", "address", "units"],
      ownersOf(world).map((owner) => [
        owner.name,
        owner.phone ?? "",
        owner.secondPhone ?? "",
        owner.email ?? "",
        owner.address ?? "",
        owner.units.map(({ reference }) => reference).join(say(COMMA)),
      ]),
    ),
    "comptes.xlsx": sheet(
      ["unit", "date", "movement", "year", "reason", "amount", "balance"],
      units.flatMap(({ reference, ledger }) => {
        // Starts again at zero for each unit; declared outside flatMap, it would carry one unit's
        // debt into the next.
        let balance = 0;
        // The running balance makes sense only when lines are taken in ledger order.
        return inOrder(ledger).map(({ date, kind, year, reason, amount }) => {
          // The sum is kept in the ledger's own unit and turned into dirhams only for the cell, so
          // rounding can't build up from row to row.
          balance += amount;
          // These seven cells follow the seven column names above, in the same order. A line
          // without a year gets an empty cell.
          return [
            reference,
            date,
            say(MOVEMENTS[kind]),
            year ?? "",
            reason,
            dirhams(amount),
            dirhams(balance),
          ];
        });
      }),
    ),
    "paiements.xlsx": sheet(
      ["date", "unit", "owners", "collection", "method", "reference", "receipt", "amount", "state", "reason"],
      moneyBook(world).all.map((each) => [
        each.receivedOn,
        each.unit.reference,
        each.unit.owners[0]?.name ?? each.paidBy,
        each.collection?.name ?? "",
        code(each.method),
        each.reference,
        each.receipt ? receiptNumber(each.receipt) : "",
        dirhams(each.amount),
        code(each.status),
        each.cancelReason ?? "",
      ]),
    ),
    "depenses.xlsx": sheet(
      [
        ...(["date", "category", "payee", "description", "building", "collection"] as const),
        ...(["method", "reference", "amount", "state", "reason"] as const),
      ],
      expensesOf(world).map((each) => [
        each.paidOn,
        nameIn(language, each.category),
        paidName(each),
        each.description,
        each.building?.name ?? "",
        each.collection?.name ?? "",
        code(each.method),
        each.reference,
        dirhams(each.amount),
        code(each.status),
        each.cancelReason ?? "",
      ]),
    ),
    "documents.xlsx": sheet(
      ["title", "category", "date", "building", "unit", "state", "file"],
      documents.flatMap((each) =>
        filesOf(each).map(({ path }) => [
          each.title,
          code(each.category),
          each.date ?? "",
          each.building?.name ?? "",
          each.unit?.reference ?? "",
          say(each.removed ? IN_TRASH : FILED),
          path,
        ]),
      ),
    ),
    ...Object.fromEntries(
      documents.flatMap((each) => filesOf(each).map(({ path, file }) => [path, file.bytes()])),
    ),
  });
}
