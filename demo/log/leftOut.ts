// The language is the receipt's.
const MONEY = [
  "countedOn",
  "deposit",
  "language",
  "receipt",
  "receiptWhenCashed",
  "replacedBy",
  "replaces",
] as const;

const FIELDS = {
  payments: MONEY,
  contributions: MONEY,
  "cash-deposits": ["items"],
  expenses: ["replacedBy", "replaces"],
  "payee-refunds": ["creditNote", "expense"],
  withdrawals: ["slip"],
  // Its place is one among the units, nowhere that people go.
  units: ["joinedIn", "ledger", "opening", "ownAmounts", "place"],
  "unit-types": ["changes"],
  owners: ["units"],
  board: ["avatarKey", "owner", "staff"],
  categories: ["isGiven"],
  contracts: ["next"],
  repairs: ["notes", "number"],
  assemblies: ["invitationsOutdated", "invitationsProducedAt", "lines", "papers", "plan", "sheets"],
  announcements: ["prints", "revisions", "seen"],
  documents: ["filed", "versions"],
  team: [
    ...["avatarKey", "changedAt", "lastSignedInAt", "passwordChangedAt", "secondStepSince", "waitingUntil"],
  ],
  reminder: ["changed"],
  tickets: ["answer", "events", "follows", "messages", "number", "openedBy", "requester", "requesterId"],
} as const;

/** Who did something, and when, is told by each line of the log itself. */
type OfLine =
  "id" | "inSupportSession" | `${"cancelled" | "created" | "recorded" | "reported"}${"At" | "By"}`;

export type LeftOut<Kind> =
  OfLine | (Kind extends keyof typeof FIELDS ? (typeof FIELDS)[Kind][number] : never);

/** Fields that the log leaves out, by kind of record: it tells them otherwise, or nobody has chosen them. */
export const LEFT_OUT: Readonly<Record<string, readonly string[]>> = FIELDS;
