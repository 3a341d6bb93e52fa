type Empty = null | undefined | "";

/** A new record is sent without the fields that were left empty. */
export const filled = <Values extends object>(values: Values) =>
  Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== null && value !== undefined && value !== ""),
  ) as { [Field in keyof Values]?: Exclude<Values[Field], Empty> };
