/** The two languages of the interface. Arabic is written from right to left. */
export type Language = "fr" | "ar";

/** An amount or quantity as decimal text with a dot: "1234.50", "-12.00". Money is never a float. */
export type DecimalString = string;

/** A calendar day without time or zone: "2025-03-01". */
export type IsoDay = string;

/** A point in time with its offset: "2025-03-01T09:30:00Z". */
export type IsoInstant = string;

/** A signed balance in words: negative is what the owner owes, positive was paid in advance. */
export type BalanceState = "owes" | "advance" | "zero";

export type DateMode = "numeric" | "long" | "month" | "weekday";
