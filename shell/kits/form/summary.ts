/** Something wrong, with the field of the form that it belongs to, if there is one. */
type Problem = { field?: string; message: string };

/** All that a form knows of why it was not sent, or not taken. */
export type Told = {
  /** What has to come first: a file that is still on its way, or a look at what a colleague changed. */
  waits?: string;
  /** What the form goes by has changed: what sending would do now stands beside that. */
  isNews?: boolean;
  /** Nothing was changed that could be saved. */
  unchanged?: string;
  /** The server takes it for something it has already. */
  doubt?: { lines: readonly string[]; anyway: string };
  /** Why the last send failed. */
  refusal?: string;
  /** No answer came, and sending now asks for it again. */
  isLost?: boolean;
  /** It was asked for again, and the server is still at work. */
  isAtWork?: boolean;
  /** No answer came, and the form holds something else by now: that, in a few words. */
  inDoubt?: string;
  /** What the draft itself lacks. */
  issues?: readonly Problem[];
  /** What the server refuses, field by field. */
  refusals?: readonly Problem[];
};

/**
 * What the foot of a form says, so that no refusal stays silent: whatever no field on screen shows, and the reason of
 * the refusal when none of them does.
 */
export function summaryOf(
  told: Told,
  onScreen: readonly string[],
  words: { noAnswer?: string; faulty?: string; partly?: string },
) {
  const { waits, unchanged, doubt, refusal, isLost, isAtWork, inDoubt, issues = [], refusals = [] } = told;
  const isShown = ({ field }: Problem) => field !== undefined && onScreen.includes(field);
  const elsewhere = [...issues, ...refusals].filter((problem) => !isShown(problem));
  const reason = refusals.some(isShown) ? words.faulty : isLost ? (words.noAnswer ?? refusal) : refusal;
  const said = [
    refusal && words.partly,
    refusal && reason,
    isAtWork && refusal,
    ...elsewhere.map(({ message }) => message),
  ];
  // Two fields may lack the same.
  const lines = [...new Set(said.filter((line): line is string => !!line))];
  if (lines.length && inDoubt) return { tone: "warning" as const, lines, brief: inDoubt };
  if (lines.length) return { tone: "destructive" as const, lines };
  if (waits) return { tone: "warning" as const, lines: [waits] };
  if (doubt) return { tone: "warning" as const, lines: doubt.lines };
  return unchanged ? { tone: "info" as const, lines: [unchanged] } : null;
}
