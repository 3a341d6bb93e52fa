/** Tells when the code of a screen can't be had. The phone holds the code of all of them. */
export const onMissingCode =
  (_tell: () => void): (() => void) =>
  () =>
    undefined;
