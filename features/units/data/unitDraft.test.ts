/*
 * Checks how the form of a unit turns into what is sent, and back. One group builds the body of a
 * new unit, another opens a stored record as a draft, changes a field and expects just the
 * difference. The rest covers which fields keep the form from being sent, the choices offered for
 * a type, and the main contact among the owners. The cases share one stored record and small
 * builders for valid drafts and owners.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import type { OpeningHistoryRow } from "./opening";
import {
  addingOwner,
  createUnitBody,
  emptyUnit,
  patchUnitBody,
  sizeOf,
  type UnitDraft,
  type UnitOwnerEntry,
  unitDraftOf,
  unitIssues,
  withMain,
  withOwn,
  withoutOwner,
} from "./unitDraft";
import type { UnitRecord } from "./units";

/**
 * RENTED keeps the tenant's name and phone in the body, and a changeable opening lets a patch
 * carry it. A case that needs otherwise spreads this record and replaces that part.
 */
const stored: UnitRecord = {
  id: "u1",
  reference: "A12",
  is_active: true,
  building: { id: "b1", name: "A" },
  unit_type: { id: "t1", name: "Appartement" },
  floor: "3",
  size_m2: "84.50",
  land_title_number: "41/C",
  occupancy: "RENTED",
  occupant_name: "Samir",
  occupant_phone: "0600000000",
  attached_to: null,
  attached_units: [],
  attached_unit_count: 0,
  opening: { creation: "EXISTED", starting_value: "-1250.50", changeable: true },
};
const CHARGE = { key: "k", kind: "CHARGE", year: "2024", date: "", amount: "", note: "" } as const;
const entry = (key: string, isMain = false): UnitOwnerEntry => ({
  key,
  ownerId: key,
  newOwner: null,
  name: key,
  isMain,
});
/**
 * A draft without issues: a type, a reference and one main owner. The blanks around the reference
 * show that it is trimmed on its way out.
 */
const valid = (fields: Partial<UnitDraft> = {}): UnitDraft => ({
  ...emptyUnit({ unitTypeId: "t1" }),
  reference: " A12 ",
  owners: [entry("o1", true)],
  ...fields,
});

// Null means no size was given, undefined that the text can't be read as one. Zeros past the
// second decimal are dropped, so "84,500" is 84.50, while "12,345" would lose a digit and is
// refused.
test.each([
  ["", null],
  ["  ", null],
  ["84,5", "84.50"],
  ["12,3400", "12.34"],
  ["84,500", "84.50"],
  ["12,345", undefined],
  ["-5", undefined],
])("the size %p reads as %p", (text, size) => {
  expect(sizeOf(text)).toBe(size);
});

describe("a new unit is sent", () => {
  test("without what was left empty", () => {
    // `toEqual` passes over keys that are undefined, so `attached_to_id` and the two opening
    // values may be present without a value.
    expect(createUnitBody(valid(), false)).toEqual({
      reference: "A12",
      unit_type_id: "t1",
      creation: "NEW",
      owners: [{ owner_id: "o1", is_main_contact: true }],
    });
  });

  test("with its tenant only when it is rented", () => {
    const tenant = { occupantName: "Samir", occupantPhone: "06" };
    // The draft keeps what was typed about a tenant when the use changes. The body blanks it
    // unless the use is RENTED, and a new unit then leaves the blanks out.
    expect(createUnitBody(valid({ use: "RENTED", ...tenant }), false)).toMatchObject({
      occupant_name: "Samir",
    });
    expect(createUnitBody(valid({ use: "EMPTY", ...tenant }), false)).not.toHaveProperty("occupant_name");
  });

  test("with a new owner, and the user's word that nobody is entered twice", () => {
    const nadia = { kind: "PERSON", name: "Nadia" } as const;
    const owners = [{ ...entry("new-1", true), ownerId: null, newOwner: nadia }];
    expect(createUnitBody(valid({ owners }), false).owners).toEqual([
      { new_owner: nadia, is_main_contact: true },
    ]);
    // The confirmation goes inside each new owner. Until it is given it is undefined, which the
    // comparison above ignores.
    expect(createUnitBody(valid({ owners }), true).owners).toEqual([
      { new_owner: { ...nadia, confirm_duplicate: true }, is_main_contact: true },
    ]);
  });

  test("with the balance that it starts from", () => {
    // The side is still "owes" here, and a start of nothing must not come out as "-0.00".
    const body = createUnitBody(valid({ creation: "EXISTED", startAmount: "0" }), false);
    expect(body).toMatchObject({ creation: "EXISTED", starting_value: "0.00" });
  });
});

test("the form of a stored unit holds every text that is known of it", () => {
  // The id is left out because the body doesn't carry it. The size makes the full round trip:
  // "84.50" is opened as "84,50" and sent as "84.50" again.
  const texts = Object.entries(stored).filter(([name, value]) => typeof value === "string" && name !== "id");
  expect(createUnitBody(unitDraftOf(stored), false)).toMatchObject(Object.fromEntries(texts));
});

describe("a stored unit is sent", () => {
  const draft = unitDraftOf(stored);

  test("not at all when nothing changed", () => {
    expect(patchUnitBody(stored, draft)).toEqual({});
  });

  // Facts are compared one by one, but an opening goes out whole, so `creation` comes along with a
  // new amount. The draft holds the amount without a sign and the side apart: 900 owed is
  // "-900.00", and moving 1250,50 to the advance side just drops the minus.
  test.each<[string, Partial<UnitDraft>, object]>([
    ["another floor", { floor: " 4 " }, { floor: "4" }],
    ["no building any more", { buildingId: "none" }, { building_id: null }],
    ["no size any more", { size: "" }, { size_m2: null }],
    ["no longer rented", { use: "NONE" }, { occupancy: null, occupant_name: "", occupant_phone: "" }],
    ["another start", { startAmount: "900" }, { creation: "EXISTED", starting_value: "-900.00" }],
    ["an advance at the start", { startSide: "advance" }, { creation: "EXISTED", starting_value: "1250.50" }],
    ["no past after all", { creation: "NEW" }, { creation: "NEW" }],
  ])("with %s", (_case, change, body) => {
    expect(patchUnitBody(stored, { ...draft, ...change })).toEqual(body);
  });

  test("without its opening once the books are closed to it", () => {
    // The draft does differ from the record here; `changeable` alone holds the opening back.
    const closed = { ...stored, opening: { ...stored.opening, changeable: false } } as UnitRecord;
    expect(patchUnitBody(closed, { ...draft, startAmount: "900" })).toEqual({});
  });

  test("with the whole past when one row of it changed", () => {
    const opening = { creation: "HISTORY", starting_value: null, changeable: true } as const;
    const unit = { ...stored, opening };
    const past: OpeningHistoryRow[] = [
      { id: "h1", kind: "CHARGE", year: 2023, date: null, amount: "1000.00", note: "" },
    ];
    const open = unitDraftOf(unit, past);
    // The same past has to be given to the draft and to the patch. Without it the stored side
    // would have no rows, and an untouched history would look changed.
    expect(patchUnitBody(unit, open, past)).toEqual({});
    // The space between thousands is accepted: "1 100" is sent as "1100.00".
    const history = open.history.map((row) => ({ ...row, amount: "1 100" }));
    expect(patchUnitBody(unit, { ...open, history }, past)).toEqual({
      creation: "HISTORY",
      opening_history: [{ kind: "CHARGE", year: 2023, amount: "1100.00" }],
    });
  });
});

// The side is read from the minus sign, which "0.00" doesn't have.
test("a start of nothing opens on the side of those who owe nothing", () => {
  const opening = { creation: "EXISTED", starting_value: "0.00", changeable: true } as const;
  expect(unitDraftOf({ ...stored, opening })).toMatchObject({ startSide: "advance", startAmount: "0,00" });
});

/**
 * `String` stands in for both sets of words, so each issue is the name of its message. Just the
 * fields that have one are listed.
 */
const wrongIn = (draft: UnitDraft, unit?: Pick<UnitRecord, "opening">) =>
  wrongFields(unitIssues(draft, String, String, unit));
/**
 * Without an opening, neither the starting amount nor the history is checked.
 */
const CLOSED = { opening: null };

test("only a new unit needs owners, and one whose opening can't change any more is not asked for it", () => {
  const wrong = { ...emptyUnit(), size: "-5", creation: "EXISTED" } as const;
  const facts = ["reference", "unitTypeId", "size"];
  // The order counts, as the fields are expected from top to bottom of the form. The empty amount
  // is wrong because EXISTED needs a starting value.
  expect(wrongIn(wrong)).toEqual([...facts, "owners", "startAmount"]);
  expect(wrongIn(wrong, CLOSED)).toEqual(facts);
  const opening = { creation: "EXISTED", starting_value: "0.00", changeable: true } as const;
  // Owners are asked for when no unit is given, the amount also for a stored one whose opening is
  // changeable.
  expect(wrongIn(wrong, { opening })).toEqual([...facts, "startAmount"]);
  expect(wrongIn(valid())).toEqual([]);
});

test("a past with an amount that could mean two things is not sent", () => {
  // "1.500" could be one and a half or fifteen hundred, so the whole history is marked; "1500"
  // reads one way.
  const past = (amount: string) => valid({ creation: "HISTORY", history: [{ ...CHARGE, amount }] });
  expect(wrongIn(past("1.500"))).toEqual(["history"]);
  expect(wrongIn(past("1500"))).toEqual([]);
  expect(wrongIn(past("1.500"), CLOSED)).toEqual([]);
});

test("a unit keeps its type among the choices after that was switched off", () => {
  const [home, office] = ["Appartement", "Bureau"].map((name) => ({ key: name, label: name }));
  const offered = home ? [home] : [];
  // A type that is missing from the choices is put in front of them; one that is there already
  // isn't repeated.
  expect(withOwn(offered, { id: "Bureau", name: "Bureau" })).toEqual([office, home]);
  expect(withOwn(offered, { id: "Appartement", name: "Appartement" })).toEqual([home]);
  expect(withOwn(offered, null)).toEqual([home]);
});

describe("the owners of a new unit", () => {
  const three = [entry("a", true), entry("b"), entry("c")];
  const mains = (entries: UnitOwnerEntry[]) => entries.filter(({ isMain }) => isMain).map(({ key }) => key);

  test("have one main contact, whoever comes and goes", () => {
    expect(mains(addingOwner([], entry("a")))).toEqual(["a"]);
    // "d" arrives marked as main but loses the mark, because the list already has owners.
    expect(mains(addingOwner(three, entry("d", true)))).toEqual(["a"]);
    expect(mains(withMain(three, "c"))).toEqual(["c"]);
    // "b" takes over as the first of those who stay. When "c" goes, "a" is still there and nothing
    // moves.
    expect(mains(withoutOwner(three, "a"))).toEqual(["b"]);
    expect(mains(withoutOwner(three, "c"))).toEqual(["a"]);
    expect(withoutOwner([entry("a", true)], "a")).toEqual([]);
  });

  test("are never entered twice", () => {
    // Owners are told apart by `key`, so a second "b" leaves the list as it was.
    expect(addingOwner(three, entry("b"))).toHaveLength(3);
  });
});
