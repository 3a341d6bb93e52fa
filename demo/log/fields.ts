/*
 * Turns a record into facts that people can read, and two sets of facts into the changes that a
 * line of the log shows. `knownOf` keeps the fields that have a label in `FIELDS` and passes their
 * values through `told`, which writes codes, lists and linked records as words. `changesBetween`
 * then compares what was known before with what is known after. Facts must be taken on both sides
 * of a write, because nothing here remembers an earlier state. `labelOf` and `nameOf` also serve
 * lines that are built without such a comparison.
 */
import { formatDate } from "@/core/format";
import { isRecord, isText, member } from "@/core/guards";
import { isDay } from "../world/days";
import type { Change, Told } from "../world/history";
import { COMMA, type Words } from "../world/words";
import { CODES } from "./codes";
import type { CodedField, FieldName } from "./records";

/** An amount, one of the server's codes, what is on from the start, what is told one by one, or what is not repeated. */
type How = "money" | "code" | "on" | "each" | "hidden";

/**
 * Without a third part the value is told as it is: a text unchanged, a number as text, a linked
 * record by its name.
 */
type Label = readonly [fr: string, ar: string, how?: How];
/**
 * Here the third part is required. A field whose type is a set of codes therefore does not compile
 * until it is marked "code", and its raw code cannot slip into the log by oversight.
 */
type Coded = readonly [fr: string, ar: string, how: "code"];

/** How people call what is known of a record. A field that is neither here nor in `leftOut` does not compile. */
const FIELDS: Readonly<Record<string, Label>> = {
  name: ["Nom", "الاسم"],
  nameAr: ["Nom en arabe", "الاسم بالعربية"],
  title: ["Titre", "العنوان"],
  subject: ["Objet", "الموضوع"],
  reference: ["Référence", "المرجع"],
  unit: ["Lot", "الوحدة"],
  amount: ["Montant", "المبلغ", "money"],
  toCash: ["Montant à encaisser", "مبلغ في انتظار الصرف", "money"],
  from_year: ["À partir de l’année", "ابتداء من سنة"],
  reason: ["Raison", "السبب"],
  cancelReason: ["Raison de l’annulation", "سبب الإلغاء"],

  method: ["Façon de payer", "طريقة الأداء", "code"],
  bank: ["Banque", "البنك"],
  chequeDate: ["Date du chèque", "تاريخ الشيك"],
  receivedOn: ["Reçu le", "تاريخ التوصل"],
  cashedOn: ["Encaissé le", "تاريخ الصرف"],
  bankFee: ["Frais de banque", "مصاريف بنكية", "money"],
  paidBy: ["Apporté par", "أُحضر من طرف"],
  receivedBy: ["Reçu par", "التوصل من طرف"],
  paidOn: ["Payé le", "تاريخ الأداء"],
  paidTo: ["Payé à", "المستفيد"],
  refundedOn: ["Remboursé le", "تاريخ الإرجاع"],
  depositedOn: ["Déposé le", "يوم الإيداع"],
  bankReference: ["Bordereau", "ورقة الإيداع"],
  withdrawnOn: ["Retiré le", "تاريخ السحب"],
  asOf: ["À la date du", "بتاريخ"],
  payee: ["Fournisseur", "المورد"],
  worker: ["Employé", "العامل"],
  category: ["Catégorie", "الصنف", "code"],
  invoice: ["Facture", "الفاتورة"],
  description: ["Description", "الوصف"],
  collection: ["Collecte", "عملية الجمع"],
  proofs: ["Justificatifs", "الوثائق المثبتة"],
  suggestedAmount: ["Montant proposé", "المبلغ المقترح", "money"],
  isOpen: ["Ouverte", "مفتوحة", "on"],

  building: ["Immeuble", "العمارة"],
  type: ["Type de lot", "نوع الوحدة"],
  floor: ["Étage", "الطابق"],
  sizeM2: ["Superficie (m²)", "المساحة (م²)"],
  landTitle: ["Titre foncier", "الرسم العقاري"],
  occupancy: ["Occupation", "الإشغال", "code"],
  occupantName: ["Occupant", "الساكن"],
  occupantPhone: ["Téléphone de l’occupant", "هاتف الساكن"],
  attachedTo: ["Rattaché à", "ملحقة بـ"],
  owners: ["Copropriétaires", "الملاك"],
  balance: ["Solde", "الرصيد", "money"],
  yearlyAmount: ["Montant annuel", "المبلغ السنوي", "money"],
  isActive: ["Actif", "نشط", "on"],
  floors: ["Nombre d’étages", "عدد الطوابق"],
  address: ["Adresse", "العنوان"],

  kind: ["Nature", "النوع", "code"],
  contactPerson: ["Personne à contacter", "شخص الاتصال"],
  contactName: ["Contact", "جهة الاتصال"],
  phone: ["Téléphone", "الهاتف"],
  secondPhone: ["Deuxième téléphone", "الهاتف الثاني"],
  email: ["E-mail", "البريد الإلكتروني"],
  idCardNumber: ["Carte d’identité", "بطاقة التعريف", "hidden"],
  ice: ["ICE", "ICE"],
  rc: ["RC", "السجل التجاري"],
  rcNumber: ["RC", "السجل التجاري"],
  taxId: ["Identifiant fiscal", "التعريف الضريبي"],
  bankName: ["Banque", "البنك"],
  rib: ["RIB", "رقم الحساب", "hidden"],
  livesAbroad: ["Vit à l’étranger", "السكن بالخارج"],
  city: ["Ville", "المدينة"],
  isEmployer: ["Envoie du personnel", "يرسل عمالا"],
  job: ["Fonction", "المهمة"],
  company: ["Employeur", "المشغّل"],
  monthlySalary: ["Salaire mensuel", "الأجر الشهري", "money"],
  startedOn: ["Depuis le", "منذ"],
  endedOn: ["Jusqu’au", "إلى غاية"],

  startsOn: ["Début", "البداية"],
  endsOn: ["Fin", "النهاية"],
  autoRenews: ["Renouvellement automatique", "التجديد التلقائي"],
  termMonths: ["Durée du renouvellement (mois)", "مدة التجديد (شهور)"],
  noticeDays: ["Préavis (jours)", "الإشعار (أيام)"],
  period: ["Périodicité", "الدورية", "code"],
  endedEarlyOn: ["Résilié le", "تاريخ الفسخ"],
  endReason: ["Motif de la résiliation", "سبب الفسخ"],
  files: ["Fichiers", "الملفات"],
  location: ["Emplacement", "المكان"],
  brand: ["Marque", "العلامة"],
  model: ["Modèle", "الطراز"],
  serialNumber: ["Numéro de série", "الرقم التسلسلي"],
  installedOn: ["Installé le", "تاريخ التركيب"],
  maintainer: ["Entretenu par", "الصيانة من طرف"],
  intervalMonths: ["Mois entre deux visites", "الشهور بين زيارتين"],
  nextOn: ["Prochaine visite", "الزيارة المقبلة"],
  visits: ["Visite d’entretien", "زيارة الصيانة", "each"],
  switchedOff: ["Motif du retrait", "سبب الإخراج من الخدمة"],
  status: ["État", "الحالة", "code"],
  isUrgent: ["Urgent", "مستعجل"],
  urgent: ["Urgent", "مستعجل"],
  equipment: ["Équipement", "التجهيز"],
  reportedOn: ["Signalé le", "تاريخ التبليغ"],
  repairedOn: ["Réparé le", "تاريخ الإصلاح"],
  repairer: ["Réparé par", "الإصلاح من طرف"],
  expenses: ["Dépenses liées", "المصاريف المرتبطة"],

  date: ["Date", "التاريخ"],
  time: ["Heure", "الساعة"],
  place: ["Lieu", "المكان"],
  yearShown: ["Année présentée", "السنة المعروضة"],
  agenda: ["Ordre du jour", "جدول الأعمال"],
  decisions: ["Décisions", "القرارات"],
  minutes: ["Procès-verbaux", "المحاضر"],
  planned: ["Total prévu pour l’année", "المجموع المتوقع للسنة", "money"],
  shown: ["Montré aux copropriétaires", "ظاهرة للملاك"],
  removed: ["Motif du retrait", "سبب الإزالة"],
  title_fr: ["Titre en français", "العنوان بالفرنسية"],
  title_ar: ["Titre en arabe", "العنوان بالعربية"],
  body_fr: ["Texte en français", "النص بالفرنسية"],
  body_ar: ["Texte en arabe", "النص بالعربية"],
  isImportant: ["Importante", "مهم"],
  showUntil: ["Affichée jusqu’au", "يُعرض إلى غاية"],
  withdrawn: ["Motif du retrait", "سبب السحب"],
  position: ["Poste", "المنصب"],
  note: ["Note", "ملاحظة"],

  language: ["Langue", "اللغة", "code"],
  permissions: ["Droits", "الصلاحيات", "code"],
  codes: ["Droits", "الصلاحيات", "code"],
  buildings: ["Immeubles", "العمارات"],
  isAdmin: ["Administrateur", "مدير السنديك"],
  secondStep: ["Deuxième étape", "الخطوة الثانية"],
  value: ["Valeur", "القيمة", "code"],
  intervalDays: ["Jours entre deux relances", "الأيام بين تذكيرين"],
  minimumDebt: ["Dette minimale", "الحد الأدنى للدين", "money"],

  name_ar: ["Nom en arabe", "الاسم بالعربية"],
  address_ar: ["Adresse en arabe", "العنوان بالعربية"],
  city_ar: ["Ville en arabe", "المدينة بالعربية"],
  phone_secondary: ["Deuxième téléphone", "الهاتف الثاني"],
  bank_name: ["Banque", "البنك"],
  account_holder: ["Titulaire du compte", "صاحب الحساب"],
  swift_bic: ["Code SWIFT", "رمز SWIFT"],
  manager_kind: ["Gestionnaire", "المسيّر", "code"],
  manager_name: ["Nom du gestionnaire", "اسم المسيّر"],
  manager_name_ar: ["Nom du gestionnaire en arabe", "اسم المسيّر بالعربية"],
  manager_ice: ["ICE du gestionnaire", "ICE المسيّر"],
  manager_rc: ["RC du gestionnaire", "السجل التجاري للمسيّر"],
  logo: ["Logo", "الشعار"],
  chosenLogo: ["Logo choisi", "الشعار المختار"],
  legal_name: ["Facturé à", "الفوترة باسم"],
  tax_id: ["Identifiant fiscal", "التعريف الضريبي"],
  billing_address: ["Adresse de facturation", "عنوان الفوترة"],
  billing_email: ["E-mail de facturation", "بريد الفوترة"],
  billing_phone: ["Téléphone de facturation", "هاتف الفوترة"],
} satisfies Record<Exclude<FieldName, CodedField> | "from_year", Label> & Record<CodedField, Coded>;

/** What is told one by one has its own id behind the field's name. */
const aboutField = (field: string) => FIELDS[field.split(" ")[0] ?? ""];

/**
 * Takes the key of a fact as well as a plain field name: "visits visit-2-1" is looked up as
 * "visits". A name that is not in the table stands for itself in both languages.
 */
export function labelOf(field: string): Words {
  const [fr, ar] = aboutField(field) ?? [field, field];
  return { fr, ar };
}

/**
 * Besides being shown, these two serve as values to compare with: `changesBetween` recognises the
 * expected state of a new record by them.
 */
const YES: Words = { fr: "Oui", ar: "نعم" };
const NO: Words = { fr: "Non", ar: "لا" };

/**
 * Tells a text in two languages from a record. Both are objects, but only a record has to be
 * reduced to a name.
 */
const isWords = (value: unknown): value is Words => isRecord(value) && isText(value.fr) && isText(value.ar);

/** What a record goes by, the first that it has. */
const NAMES = [
  ...["name", "title", "title_fr", "subject", "text", "unit", "payee", "worker", "reference"],
  "legal_name",
  ...["bankReference", "withdrawnOn", "depositedOn", "reason", "fileName", "file"],
];

/**
 * The order of `NAMES` decides: a record with both a title and a reference goes by its title. A
 * field that is empty is passed over. The value found may itself be a record, such as the unit of
 * a payment, and is then named in the same way through `told`, so a chain of names has to end
 * somewhere.
 */
export function nameOf(record: object): Told {
  for (const field of NAMES) {
    const name = told(member(record, field));
    if (name === null) continue;
    // An Arabic name is joined only to a plain text. Without one, the same name serves both
    // languages.
    const inArabic = member(record, "nameAr") || member(record, "name_ar") || member(record, "title_ar");
    return isText(name) && isText(inArabic) ? { fr: name, ar: inArabic } : name;
  }
  // A record without any of these fields has no name, and is told like an empty field when another
  // record links to it.
  return null;
}

/**
 * Writes a list once for each language, because the comma, the names and the dates differ between
 * them. Days are formatted here since they vanish into a longer text; a day that stands alone
 * leaves `told` as it came. An empty list gives null, so that taking away the last item reads as a
 * field that became empty.
 */
const joined = (values: readonly Told[]): Told => {
  const inside = (language: keyof Words) =>
    values
      .map((value) => (isWords(value) ? value[language] : value))
      .map((value) => (isText(value) && isDay(value) ? formatDate(value, language) : value))
      .join(COMMA[language]);
  return values.length ? { fr: inside("fr"), ar: inside("ar") } : null;
};

/**
 * Brings any value to a form that can be shown and compared. The order of the tests matters: lists
 * and texts in two languages are objects too, and must be met before `nameOf` takes what remains.
 */
function told(value: unknown, how?: How): Told {
  // An empty text counts as nothing, so a field that goes from null to "" has not changed. Zero
  // and false are values and are told.
  if (value === null || value === undefined || value === "") return null;
  if (typeof value === "boolean") return value ? YES : NO;
  // Money stays a number, to be told apart from a text; other numbers become text, so 45 days is
  // "45".
  if (typeof value === "number") return how === "money" ? value : String(value);
  // A code that has no words in `CODES` is shown as it is.
  if (isText(value)) return (how === "code" && CODES[value]) || value;
  // The items inherit `how`, which is what turns a list of rights into words one by one.
  if (Array.isArray(value)) return joined(value.map((each) => told(each, how)));
  return isWords(value) ? value : typeof value === "object" ? nameOf(value) : null;
}

/** What was known of a record at a moment, by field. */
export type Facts = ReadonlyMap<string, Told>;

/**
 * Stands for a record that did not exist yet, or exists no more. Its size of zero is what
 * `changesBetween` goes by.
 */
export const NOTHING: Facts = new Map();

/** Money that was cancelled has left the books: its amount is gone. */
export function knownOf(record: object, leftOut: readonly string[] = []): Facts {
  const entries = Object.entries(record).filter(([name]) => !leftOut.includes(name));
  // Any reason other than null counts. Once the amount is dropped, comparing with the facts from
  // before gives a change from the amount to nothing, the same as `wentOut` tells for the past.
  const isCancelled = entries.some(([name, value]) => name === "cancelReason" && value !== null);
  return new Map(
    entries
      .filter(([name]) => Object.hasOwn(FIELDS, name) && !(isCancelled && name === "amount"))
      .flatMap(([name, value]): [string, Told][] => {
        // A field told one by one gives a fact for each item, with the item's id in its key. When
        // one visit of three gets a new note, only that visit appears as a change. The items must
        // have the shape `{ id, all }`.
        const how = FIELDS[name]?.[2];
        if (how !== "each" || !Array.isArray(value)) return [[name, told(value, how)]];
        return value.map((item) => [`${name} ${member(item, "id")}`, told(member(item, "all"))]);
      }),
  );
}

/**
 * Words are built anew each time facts are taken, so they are compared by content. The comparison
 * is of text and depends on `fr` coming before `ar` on both sides.
 */
const isSame = (one: Told, other: Told) => JSON.stringify(one) === JSON.stringify(other);

/** The fields that are not what they were. */
export function changesBetween(before: Facts, after: Facts): Change[] {
  const isNew = !before.size;
  // Fields known now come first, in the order of the record; those that are gone follow. The set
  // keeps a field known on both sides from being told twice.
  return [...new Set([...after.keys(), ...before.keys()])].flatMap((name): Change[] => {
    const how = aboutField(name)?.[2];
    const [was, is] = [before.get(name) ?? null, after.get(name) ?? null];
    // A new record does not repeat what goes without saying. With `isActive`, which is on from the
    // start, Yes is passed over and No is told; with `livesAbroad` it is the other way round. On a
    // record that existed before, both directions are told.
    const isExpected = isNew && isSame(is, how === "on" ? YES : NO);
    if (isSame(was, is) || isExpected) return [];
    const label = labelOf(name);
    // For a hidden field neither value leaves this function; the log learns only that there was a
    // change.
    return [how === "hidden" ? { label, changed: true } : { label, before: was, after: is }];
  });
}
