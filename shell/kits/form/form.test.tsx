/*
 * Runs `useForm` over `useDraft` as hooks, with no screen drawn, and plays the server with mocks
 * whose answers are queued in the order of the presses. A test types through a field, presses,
 * waits until the answer has been shown, and then looks at the bodies and keys that went out, at
 * the words under the field and at the lines of the foot. Keys carry most of the meaning: the same
 * key repeats a request, a new one is new work. The first form makes a record and can be sent two
 * ways; the edits further down also read their record again between the press and the request.
 */
import { QueryClient, QueryClientProvider, queryOptions, useQuery } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { type ReactNode, useState } from "react";
import { ApiError, UNEXPECTED } from "@/core/api";
import { keys } from "@/core/api/keys";
import { showDialog } from "@/core/device/dialogs";
import { loadMessages } from "@/core/messages";
import { runResets } from "@/core/session/resets";
import { showNotice } from "@/ui";
import type { Question } from "../../question";
import { againOf } from "../read";
import { changesOf, useDraft } from "./draft";
import { way } from "./howToSend";
import { RecordAgain } from "./readFirst";
import { summaryOf } from "./summary";
import { useForm } from "./useForm";

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outside variables whose
 * names start with `mock`. The variable is read when `useRouter` is called, by which time it has
 * its value.
 */
const mockBack = jest.fn();
jest.mock("expo-router", () => ({ useRouter: () => ({ back: mockBack, canGoBack: () => true }) }));
jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));
jest.mock("@/core/device/haptics", () => ({ haptic: { success: jest.fn(), error: jest.fn() } }));
jest.mock("../../frames", () => ({}));
// Whatever else is imported from here is undefined. The two empty objects let a module read a
// property of them while it loads.
jest.mock("@/ui", () => ({ showNotice: jest.fn(), metrics: {}, spacing: {} }));

/**
 * `confirmed` is true or left out, so an unconfirmed body is just `{ amount }`.
 */
type Body = { amount: string; confirmed?: true };

/**
 * `more` is spread last, so it can replace the code or the message as well as add errors of
 * fields.
 */
const refusal = (status: number, more = {}) =>
  new ApiError({ status, code: "REFUSED", message: "Refusé.", requestId: "r1", ...more });
const lost = new ApiError({ status: 0, code: "NETWORK_ERROR" });
/**
 * `duplicate` and `exceeds` are recognised by identity (`===`) in the form that `open` makes.
 * Another `refusal(409)` with the same content therefore gets no question and no words of the
 * screen's own, and several tests count on that difference.
 */
const duplicate = refusal(409);
const exceeds = refusal(409, { code: "EXCEEDS" });

/**
 * The second argument is the key that goes out with the body.
 */
const send = jest.fn<Promise<{ id: string }>, [Body, string]>();
const publishIt = jest.fn<Promise<unknown>, [object, string]>();
const refresh = jest.fn<Promise<void>, [QueryClient]>(async () => {});

function Cache({ children }: { children: ReactNode }) {
  // The client is made once in the state, so a rerender keeps what was read. With an endless
  // `gcTime` the cache sets no timer for cleaning up, which could keep Jest waiting after the last
  // test.
  const [client] = useState(
    () =>
      new QueryClient({
        defaultOptions: {
          queries: { gcTime: Number.POSITIVE_INFINITY },
          mutations: { gcTime: Number.POSITIVE_INFINITY },
        },
      }),
  );
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}

type Member = { rights: readonly string[]; note: string };
/**
 * `seen` stands for a part of the record that the form takes no notice of: it can change without
 * the draft having anything to follow.
 */
const readMember = jest.fn<Promise<Member & { seen?: number }>, []>();
/**
 * Without retries a single rejected reading fails at once. Otherwise the query would wait and ask
 * again, and the mock's next answer would hide the failure.
 */
const member = queryOptions({ queryKey: keys.worker.of("1"), queryFn: readMember, retry: false });

/** As `FormGate` does, without anything drawn. */
function MemberGate({ children }: { children: ReactNode }) {
  // The form below is not drawn until the first reading is in. `RecordAgain` hands it the means to
  // read the record once more before it sends.
  const read = useQuery(member);
  return <RecordAgain value={againOf(read)}>{read.data && children}</RecordAgain>;
}

/** A form with one field; the server sees `amount` and, under another name, something that the form doesn't show. */
async function open({ stays = false, restsOn }: { stays?: boolean; restsOn?: () => Promise<boolean> } = {}) {
  // `start` is what the form is filled in with. A rerender with another value moves the draft
  // along as long as nothing differs from the start, since this draft is opened without `edits`.
  const form = await renderHook(
    (start: string) => {
      const edit = useDraft({ amount: start });
      const { amount } = edit.draft;
      // A second way to send, with an issue of its own: 6 is refused here, while the main way
      // takes it.
      const publish = way({
        issues: { amount: amount === "6" && "Jamais six." },
        body: () => ({ amount }),
        send: publishIt,
        refresh,
        stays,
      });
      return useForm(
        edit,
        {
          issues: { amount: !amount && "Écrivez un montant." },
          // The confirmation is spread in only when there is one, so overruling a refusal changes
          // the body and nothing else about the form.
          body: (confirmed): Body => ({ amount, ...(confirmed && { confirmed }) }),
          send,
          restsOn,
          refresh,
          notice: () => "Enregistré",
          stays,
          refusals: {
            TOO_MUCH: { field: "amount" },
            CLOSED: { field: "amount", words: "L’année est close." },
            TAKEN: { words: "Déjà pris." },
          },
          // Three answers are possible: words while the refused amount is still in the field, null
          // once it is another, which takes the refusal away, and undefined for errors that are
          // left to the general handling. Sent with 5, `exceeds` is worded at 5 and gone at 4.
          explain: (error, sent) =>
            error === exceeds ? (sent.amount === amount ? "Trop pour ce lot." : null) : undefined,
          overrule: (error) =>
            error === duplicate ? { title: "Deux fois ?", keep: "Non", submit: "Oui" } : null,
        },
        { publish },
      );
    },
    { wrapper: Cache, initialProps: "5" },
  );
  return {
    ...form,
    // `result.current` is read at each call, so an edit goes through the form as it was last drawn
    // and not through an older closure.
    type: (amount: string) => act(async () => form.result.current.field("amount").onChange(amount)),
    underAmount: () => form.result.current.field("amount").error,
    // `onScreen` names the fields that are drawn and can show their own error. `lines([])` asks
    // what the foot would say if none were, and a foot with nothing to say gives an empty list.
    lines: (onScreen = ["amount"]) => summaryOf(form.result.current.told, onScreen, {})?.lines ?? [],
    press: async () => {
      await act(async () => form.result.current.submit());
      await settled();
    },
  };
}

/** The answer is shown one turn of the event loop after it came. */
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve)));

/** Presses the button that overrules the refusal. */
async function confirm() {
  // Takes the last button of the last dialog. If no dialog was shown nothing is pressed, and the
  // test fails on what it expects to be sent.
  await act(async () => {
    const [{ buttons = [] } = {}] = jest.mocked(showDialog).mock.lastCall ?? [];
    buttons.at(-1)?.run?.();
  });
  await settled();
}

const sent = () => send.mock.calls.map(([body]) => body);
const keysSent = () => send.mock.calls.map(([, key]) => key);

beforeAll(() => loadMessages("fr"));
beforeEach(() => {
  // Clearing forgets the calls but keeps what a mock does, so `refresh` goes on resolving.
  jest.clearAllMocks();
  // `send` is reset as well: answers queued for one test and not used up would otherwise be given
  // to the next. Unless told otherwise it succeeds, which is how the last press of many tests
  // ends.
  send.mockReset().mockResolvedValue({ id: "1" });
});

test("the same body goes out with the same key, a changed one with a new key", async () => {
  send.mockRejectedValue(refusal(500));
  const { press, type } = await open();
  await press();
  await press();
  await type("6");
  await press();
  await type("5");
  await press();
  // The amounts sent are 5, 5, 6 and 5. The second shares the first key. The last has the first
  // body again but a third key, because the server did answer the first request; after a lost
  // answer the form would find back to the old key.
  const [first, again, changed, back] = keysSent();
  expect(again).toBe(first);
  expect(new Set([first, changed, back]).size).toBe(3);
});

test.each([
  ["an answer", lost],
  // A proxy gave up waiting for the server, which may have done the work.
  ["an answer of the server's own", new ApiError({ status: 504, code: UNEXPECTED })],
])("a request without %s goes out again as it was, its confirmation included", async (_what, lost) => {
  const { result, press, type } = await open();
  // Three answers for three requests: the first press brings up the question, the confirmed
  // request is lost, and so is its repetition. The confirmation has to survive the loss, or the
  // repeated body would differ from the one that may have been recorded.
  send.mockRejectedValueOnce(duplicate).mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  await press();
  await confirm();
  expect(refresh).toHaveBeenCalledTimes(1);
  await press();
  expect(sent()).toEqual([
    { amount: "5" },
    { amount: "5", confirmed: true },
    { amount: "5", confirmed: true },
  ]);
  expect(keysSent()[2]).toBe(keysSent()[1]);

  // What was confirmed was another amount.
  expect(result.current.repeats).toBe("submit");
  // A changed amount ends the repetition and drops the confirmation with it, so the fourth body is
  // `{ amount: "6" }` alone.
  await type("6");
  expect(result.current.repeats).toBeUndefined();
  await press();
  expect(sent()[3]).toEqual({ amount: "6" });
});

test("a request without an answer goes out again as it was, though what the form was filled in with has changed", async () => {
  const { press, rerender, result } = await open();
  send.mockRejectedValueOnce(lost);
  await press();
  // Nothing was typed, so the draft follows its new start from 5 to 6. The press still repeats the
  // lost request with 5 and its key: a start that moves is no decision of the user to send
  // something else.
  await rerender("6");
  expect(result.current.draft.amount).toBe("6");
  await press();
  expect(send.mock.calls[1]).toEqual(send.mock.calls[0]);
});

test("a refusal can be worded by the screen, and goes when what was typed makes it untrue", async () => {
  send.mockRejectedValue(exceeds);
  const { press, type, lines } = await open();
  await press();
  expect(lines()).toEqual(["Trop pour ce lot."]);
  await type("4");
  expect(lines()).toEqual([]);
  // A plain 400 gets undefined from `explain`, so the server's own message is told.
  send.mockRejectedValue(refusal(400));
  await press();
  expect(lines()).toEqual(["Refusé."]);
});

test("what was refused is asked for anew, but not what may have been done", async () => {
  const { result, press, lines } = await open();
  // The first 409 settles its request, and the second press gets a new key. That request is lost,
  // and neither the 429 nor the later 409 tells whether it was done, so the three presses after it
  // keep its key. The fifth one succeeds.
  send
    .mockRejectedValueOnce(refusal(409))
    .mockRejectedValueOnce(lost)
    .mockRejectedValueOnce(refusal(429))
    .mockRejectedValueOnce(refusal(409, { message: "Déjà en cours." }));
  for (let count = 0; count < 4; count++) await press();
  // The server is still at work on it.
  expect(lines()).toEqual(["Déjà en cours."]);
  // Though the last answer was a refusal, the lost request is still open, and pressing would
  // repeat it.
  expect(result.current).toMatchObject({ repeats: "submit", unanswered: true });
  await press();
  const [refused, unanswered, ...repeats] = keysSent();
  expect(repeats).toEqual([unanswered, unanswered, unanswered]);
  expect(refused).not.toBe(unanswered);
});

test.each([
  ["words of its own", exceeds],
  ["a question", duplicate],
])(
  "a lost request that is refused with %s is new work, as the refusal may be out of date",
  async (_what, known) => {
    // Unlike the plain 409 above, these refusals are known to the form through `explain` or
    // `overrule`. The second press still repeats the lost key. The third gets a new one, so that
    // the server judges it afresh instead of giving the same refusal again.
    const { press } = await open();
    send.mockRejectedValueOnce(lost).mockRejectedValueOnce(known);
    for (let count = 0; count < 3; count++) await press();
    const [unanswered, again, anew] = keysSent();
    expect(again).toBe(unanswered);
    expect(anew).not.toBe(unanswered);
  },
);

test("a lost request that the server has a doubt about then goes out confirmed", async () => {
  const { press } = await open();
  send.mockRejectedValueOnce(lost).mockRejectedValueOnce(duplicate);
  await press();
  await press();
  await confirm();
  // The repetition goes out unconfirmed, as the lost request was. `confirmed` comes in with the
  // answer to the question, not with the loss.
  expect(sent()).toEqual([{ amount: "5" }, { amount: "5" }, { amount: "5", confirmed: true }]);
});

test("a form that was changed after a lost answer says that it may be recorded, and finds back to it", async () => {
  const { result, press, type, lines } = await open();
  const maybe = expect.stringContaining("peut-être fait");
  send.mockRejectedValueOnce(lost).mockRejectedValueOnce(refusal(403));
  await press();
  // Right after the loss the foot has other words, since the same request can simply be repeated.
  // The warning that it may have been done comes when 7 is typed, which would be a second piece of
  // work.
  expect(lines()).not.toEqual([maybe]);
  await type("7");
  expect(lines()).toEqual([maybe]);
  await press();
  expect(lines()).toEqual(["Refusé."]);
  // The 403 was about 7 and settles nothing about 5. Going back to 5 therefore makes the press a
  // repetition again, with the first key.
  expect(result.current).toMatchObject({ repeats: undefined, unanswered: true });
  await type("5");
  expect(result.current.repeats).toBe("submit");
  await press();
  const [first, changed, back] = keysSent();
  expect(changed).not.toBe(first);
  expect(back).toBe(first);
});

describe("an edit whose answer was lost", () => {
  const record = { name: "Alami", phone: "0612", note: "" };
  type Values = typeof record;
  const patch = jest.fn<Promise<unknown>, [Partial<Values>, string]>();

  /** The record is read again after the press, as it stands by then. */
  async function lose(isWhole: boolean, after: Values) {
    // Opens an edit, changes name and phone, loses the answer and then draws the form with
    // `after`, as if the record had been read anew. `isWhole` decides whether the body is the
    // whole record or just the fields that differ.
    const form = await renderHook(
      (start: Values) => {
        const edit = useDraft(start, { edits: true });
        const { now, draft } = edit;
        // The body holds the trimmed name while the draft keeps it as typed, so a draft can differ
        // from its record with nothing left to send.
        const typed = { ...draft, name: draft.name.trim() };
        const body = () => (isWhole ? typed : changesOf(now, typed));
        return useForm<Values, Partial<Values>, unknown>(edit, {
          body,
          send: patch,
          refresh,
          unchanged: "Rien.",
        });
      },
      {
        // What was read is what the form is drawn with.
        wrapper: ({ children }) => (
          <Cache>
            <RecordAgain value={async () => true}>{children}</RecordAgain>
          </Cache>
        ),
        initialProps: record,
      },
    );
    const change = (fields: Partial<Values>) => act(async () => form.result.current.change(fields));
    const press = async () => {
      await act(async () => form.result.current.submit());
      // An edit reads its record before it sends, so more than one turn passes between the press
      // and the answer.
      for (let turn = 0; turn < 4; turn++) await settled();
    };
    // A test may call `lose` twice. The reset forgets the earlier calls, so that `mock.calls[0]`
    // is the lost request of this form.
    patch.mockReset().mockRejectedValueOnce(lost).mockResolvedValue({});
    await change({ name: "El Alami", phone: "0699" });
    await press();
    await form.rerender(after);
    return { ...form, change, press };
  }

  const done = { ...record, name: "El Alami", phone: "0699" };
  // The number counts all requests, the lost one included. With 1, the second press finds the
  // typed values in the record and sends nothing more; with 2, it repeats the request. A note
  // added by a colleague or a phone written as 06 99 does not keep the edit from counting as done.
  test.each<[string, boolean, Values, number]>([
    ["is saved once it was done", false, done, 1],
    ["is saved once it was done, and a colleague went on", false, { ...done, note: "Rappeler" }, 1],
    ["is saved once it was done, in the server's writing", false, { ...done, phone: "06 99" }, 1],
    ["is saved once it was done with the whole record", true, done, 1],
    ["goes out again as it was if it was not done", false, record, 2],
  ])("%s", async (_what, isWhole, after, times) => {
    const { result, press } = await lose(isWhole, after);
    expect(result.current).toMatchObject({ repeats: "submit", told: { isLost: true } });
    await press();
    expect(patch).toHaveBeenCalledTimes(times);
    expect(patch.mock.lastCall).toEqual(patch.mock.calls[0]);
    expect(mockBack).toHaveBeenCalledTimes(1);
    // This form has no `notice`, so an ordinary success shows none. The one notice comes when the
    // work turns out to be done already.
    expect(showNotice).toHaveBeenCalledTimes(times === 1 ? 1 : 0);
  });

  test("is another one once it was changed, or would put a colleague's change back", async () => {
    const { change, press } = await lose(false, record);
    // With the phone back at 0612 only the name still differs, so the body shrinks to that one
    // field and is no longer the lost one.
    await change({ phone: record.phone });
    await press();
    expect(patch.mock.lastCall?.[0]).toEqual({ name: "El Alami" });

    const whole = await lose(true, { ...record, note: "Rappeler" });
    await whole.press();
    const [[, first] = [], [body, second] = []] = patch.mock.calls;
    // The note was not touched, so the draft took over the colleague's text. Repeating the lost
    // body would have emptied the note again, so the whole record goes out with the new note and,
    // being another body, a new key.
    expect(body).toEqual({ ...done, note: "Rappeler" });
    expect(second).not.toBe(first);
  });

  test("is no news any more when nothing is left to save", async () => {
    const { result, change } = await lose(false, done);
    await change({ name: "Alaoui" });
    // The space at the end keeps the draft different from the record, but the body trims it and
    // `changesOf` finds nothing. With nothing to send, the foot no longer speaks of the lost
    // answer.
    await change({ name: "El Alami " });
    expect(summaryOf(result.current.told, [], {})).toBeNull();
  });

  test("may be recorded, also once the user has put everything back, until the record was read again", async () => {
    const { result, change, press } = await lose(false, record);
    await change(record);
    // The draft equals the record as last read, yet the lost request may still have changed it on
    // the server. The press reads the record again, finds it as it was, and settles both: nothing
    // is unanswered and nothing has changed.
    expect(result.current).toMatchObject({ dirty: false, unanswered: true });
    await press();
    expect(result.current).toMatchObject({ unanswered: false, told: { unchanged: "Rien." } });
  });
});

describe("an edit reads its record before it sends: it", () => {
  const record = { rights: ["a", "b", "c"], note: "" };
  const put = jest.fn<Promise<unknown>, [Member, string]>();

  async function open(ask?: Question) {
    readMember.mockReset().mockResolvedValue(record);
    put.mockReset().mockResolvedValue({});
    const form = await renderHook(
      () => {
        // Data counts as stale at once by default, so without the endless `staleTime` drawing the
        // form would itself start a second reading. Picking `rights` and `note` keeps `seen` out
        // of the draft.
        const { rights, note } = useQuery({ ...member, staleTime: Number.POSITIVE_INFINITY }).data ?? record;
        const edit = useDraft<Member>({ rights, note }, { edits: true });
        return useForm(edit, { body: () => edit.draft, send: put, refresh, ask });
      },
      {
        wrapper: ({ children }) => (
          <Cache>
            <MemberGate>{children}</MemberGate>
          </Cache>
        ),
      },
    );
    // Until the gate has its first reading the hook has not run, and `result.current` holds no
    // form to work with.
    await settled();
    return {
      ...form,
      change: (fields: Partial<Member>) => act(async () => form.result.current.change(fields)),
      lines: () => summaryOf(form.result.current.told, [], {})?.lines,
      press: async () => {
        await act(async () => form.result.current.submit());
        for (let turn = 0; turn < 4; turn++) await settled();
      },
    };
  }

  test("gives nothing back that a colleague took away while it was open", async () => {
    const { press, change } = await open();
    await change({ note: "Vu" });
    readMember.mockResolvedValue({ rights: ["a"], note: "" });
    await press();
    // The rights were not touched, so they follow the record from a, b, c down to a, while the
    // typed note stays. As the two changes don't meet, one press is enough.
    expect(put.mock.calls).toEqual([[{ rights: ["a"], note: "Vu" }, expect.any(String)]]);
    expect(mockBack).toHaveBeenCalledTimes(1);
  });

  test("says what a colleague has put where the user is at work, and waits for another press", async () => {
    const { press, change, lines, result } = await open();
    await change({ note: "Vu" });
    readMember.mockResolvedValue({ ...record, note: "Rappeler" });
    await press();
    expect(put).not.toHaveBeenCalled();
    expect(lines()).toEqual([expect.stringContaining("ont changé")]);
    // The note was empty when the user began. The draft keeps what they typed, and the field
    // carries the colleague's text beside it as `theirs`. Having been shown it, the user sends
    // their own note with the next press.
    const { value, theirs } = result.current.field("note");
    expect([value, theirs?.value]).toEqual(["Vu", "Rappeler"]);
    expect(result.current.sending).toBe(false);
    await press();
    expect(put.mock.calls).toEqual([[{ ...record, note: "Vu" }, expect.any(String)]]);
  });

  test("is done once the user has typed what a colleague had put there", async () => {
    const { press, change, result } = await open();
    await change({ note: "Vu" });
    readMember.mockResolvedValue({ ...record, note: "Rappeler" });
    await press();
    await change({ note: "Rappeler" });
    // Its button can be pressed, though nothing is left to change.
    expect(result.current.recorded).toBe(true);
    await press();
    expect(put).not.toHaveBeenCalled();
    expect(mockBack).toHaveBeenCalledTimes(1);
  });

  test("asks again before a colleague's text goes out with a lost request", async () => {
    const { press, change } = await open({ title: "Publier ?", keep: "Non", submit: "Oui" });
    await change({ note: "Vu" });
    // The record changes inside `put`, after the reading that comes before it, so the first
    // request still goes out with all three rights. The refetch in `refresh` then brings the
    // shorter list into the form.
    put.mockImplementationOnce(async () => {
      readMember.mockResolvedValue({ ...record, rights: ["a"] });
      throw lost;
    });
    refresh.mockImplementationOnce((client) => client.refetchQueries());
    await press();
    await confirm();
    await press();
    // The second press would send `{ rights: ["a"], note: "Vu" }`, which is not what the user
    // agreed to, so the count stays at one until the question is answered again.
    expect(put).toHaveBeenCalledTimes(1);
    await confirm();
    expect(put).toHaveBeenCalledTimes(2);
  });

  test("says what was put there while its question was open", async () => {
    const { press, change, lines } = await open({ title: "Publier ?", keep: "Non", submit: "Oui" });
    await change({ note: "Vu" });
    await press();
    // The record changes after the press but before the answer to the question, so a reading made
    // at the press alone would miss it. The first confirmation therefore sends nothing, and `put`
    // is called once, after the second.
    readMember.mockResolvedValue({ ...record, note: "Rappeler" });
    await confirm();
    expect(lines()).toEqual([expect.stringContaining("ont changé")]);
    await press();
    await confirm();
    expect(put).toHaveBeenCalledTimes(1);
  });

  test("sends nothing without a change, but shows that of a colleague", async () => {
    const { press, lines, result } = await open();
    await press();
    expect(lines()).toEqual(["Rien n’a changé."]);
    readMember.mockResolvedValue({ rights: ["a"], note: "" });
    await press();
    // Even with nothing to save the press reads the record, and the draft takes over the shorter
    // list. There is still no change of the user's own, so nothing goes out.
    expect(result.current.draft.rights).toEqual(["a"]);
    expect(put).not.toHaveBeenCalled();
  });

  test("goes out at once where only something else has changed", async () => {
    const { press, change } = await open();
    await change({ note: "Vu" });
    readMember.mockResolvedValue({ ...record, seen: 2 });
    await press();
    expect(put).toHaveBeenCalledTimes(1);
  });

  test("stays as it was typed when the record can't be read, and may then not have been saved", async () => {
    const { press, change, lines, result } = await open();
    await change({ note: "Vu" });
    readMember.mockRejectedValueOnce(lost);
    await press();
    expect(put).not.toHaveBeenCalled();
    expect(lines()).toEqual([expect.stringContaining("Rien n’est enregistré")]);
    // The reading failed, not the request. As nothing was sent, nothing can have been recorded,
    // and the next press is an ordinary one and no repetition.
    expect(result.current).toMatchObject({ draft: { note: "Vu" }, unanswered: false, repeats: undefined });
  });

  test("whose answer was lost brings no right back that a colleague took away", async () => {
    const { press, change } = await open();
    await change({ note: "Vu" });
    put.mockRejectedValueOnce(lost);
    await press();
    readMember.mockResolvedValue({ rights: ["a"], note: "" });
    await press();
    const [[, first] = [], [body, second] = []] = put.mock.calls;
    // The lost body held three rights and this one holds one. With the old key it would pass for a
    // repetition of a request that said something else.
    expect(body).toEqual({ rights: ["a"], note: "Vu" });
    expect(second).not.toBe(first);
    expect(mockBack).toHaveBeenCalledTimes(1);
  });

  test("whose answer was lost says what a colleague has put there since, and is new work then", async () => {
    const { press, change, lines } = await open();
    await change({ note: "Vu" });
    put.mockRejectedValueOnce(lost);
    await press();
    readMember.mockResolvedValue({ ...record, note: "Rappeler" });
    await press();
    expect(put).toHaveBeenCalledTimes(1);
    expect(lines()).toEqual([expect.stringContaining("ont changé")]);
    await press();
    const [[before, first] = [], [after, second] = []] = put.mock.calls;
    // Both bodies are the same here, so the key alone tells them apart. The user has seen the
    // colleague's note and writes over it on purpose, which the lost request can't have meant.
    expect(after).toEqual(before);
    expect(second).not.toBe(first);
  });

  test("whose answer was lost isn't told as saved once a colleague has taken it back", async () => {
    const { press, change, lines } = await open();
    await change({ note: "Vu" });
    put.mockRejectedValueOnce(lost);
    // Three readings follow: the one before sending gives the old record, the one in `refresh`
    // shows the note saved, and the one of the second press falls back to the answer set in
    // `open`, where the note is empty again. Going by the second reading, the form would close as
    // saved although the note is gone.
    readMember.mockResolvedValueOnce(record).mockResolvedValueOnce({ ...record, note: "Vu" });
    refresh.mockImplementationOnce((client) => client.refetchQueries());
    await press();
    await press();
    expect(put).toHaveBeenCalledTimes(1);
    expect(lines()).toEqual([expect.stringContaining("ont changé")]);
    expect(mockBack).not.toHaveBeenCalled();
  });

  test("is sent or told of when its sheet was closed meanwhile", async () => {
    for (const now of [record, { rights: ["a"], note: "" }]) {
      const { press, change, unmount } = await open();
      await change({ note: "Vu" });
      const answer = Promise.withResolvers<Member>();
      // The answer is held back so that the form can be closed between the press and the end of
      // the reading.
      readMember.mockReturnValueOnce(answer.promise);
      await press();
      await unmount();
      await act(async () => answer.resolve(now));
      await settled();
      // An unchanged record lets the request go out without its form. With shorter rights nothing
      // is sent, although an open form would have taken them over and sent at once; a notice tells
      // of it instead.
      expect(put).toHaveBeenCalledTimes(now === record ? 1 : 0);
    }
    expect(jest.mocked(showNotice).mock.lastCall?.[0]).toContain("ont changé");
  });
});

test("figures that a form goes by are read again, and looked at again where they have changed", async () => {
  // False means that the figures are no longer those on the screen. The first press gets it and
  // sends nothing, the second gets true and is lost, the third gets false again and the fourth
  // goes through.
  const restsOn = jest.fn(async () => true).mockResolvedValueOnce(false);
  const { result, press, lines } = await open({ restsOn });
  send.mockRejectedValueOnce(lost);
  await press();
  expect(send).not.toHaveBeenCalled();
  expect(lines()).toEqual([expect.stringContaining("les voici à jour")]);
  // What would be done now is worked out from them.
  expect(refresh).toHaveBeenCalledTimes(1);
  await press();
  // They have changed again while the answer was awaited: by a colleague, or by this very request.
  restsOn.mockResolvedValueOnce(false);
  await press();
  expect(send).toHaveBeenCalledTimes(1);
  expect(lines()).toEqual([expect.stringContaining("les voici à jour")]);
  expect(result.current.unanswered).toBe(true);
  // Whoever goes on means it: the answer to the first request would say nothing of what a colleague did after it.
  await press();
  expect(keysSent()[1]).not.toBe(keysSent()[0]);
});

test("what is sent after another look never gets the answer to a request from before it", async () => {
  const restsOn = jest.fn(async () => true);
  const { press } = await open({ restsOn });
  send.mockRejectedValueOnce(lost).mockRejectedValueOnce(refusal(409));
  await press();
  restsOn.mockResolvedValueOnce(false);
  // The first of these presses stops at the changed figures, the second is refused with 409 and
  // the third succeeds. A plain 409 after a loss would normally lead back to the lost key; the
  // look in between has ended that.
  for (let count = 0; count < 3; count++) await press();
  const [before, ...after] = keysSent();
  expect(after).toHaveLength(2);
  expect(after).not.toContain(before);
});

test("a button of the form overrules a refusal, but not the draft's own issues", async () => {
  const { result, press, type } = await open();
  send.mockRejectedValueOnce(refusal(409));
  await press();
  // `insist` adds the confirmation without a dialog: this refusal is not `duplicate`, so
  // `overrule` had no question to ask.
  await act(async () => result.current.insist());
  await settled();
  expect(sent()).toEqual([{ amount: "5" }, { amount: "5", confirmed: true }]);
  await type("");
  await act(async () => result.current.insist());
  expect(send).toHaveBeenCalledTimes(2);
});

test("two ways to send share the form's lock, and each keeps its key", async () => {
  const { result, press, type, underAmount } = await open();
  const publish = async () => {
    await act(async () => result.current.submit("publish"));
    await settled();
  };
  send.mockRejectedValueOnce(lost);
  publishIt.mockRejectedValue(refusal(409));
  await press();
  await publish();
  // The main way takes the lock and repeats its lost request; the second way is dropped, not
  // queued, which is why `publishIt` stays at one call. Its refusal in between has not touched the
  // key of the main way.
  await act(async () => {
    result.current.submit();
    result.current.submit("publish");
  });
  await settled();
  expect(publishIt).toHaveBeenCalledTimes(1);
  expect(keysSent()[1]).toBe(keysSent()[0]);
  expect(publishIt.mock.lastCall?.[1]).not.toBe(keysSent()[0]);

  // What one way lacks keeps the other from nothing.
  await type("6");
  await publish();
  // The field shows the issue of the way that was pressed last. The main way has nothing against
  // 6.
  expect(underAmount()).toBe("Jamais six.");
  expect(publishIt).toHaveBeenCalledTimes(1);
});

test("pressing twice sends once", async () => {
  const { result } = await open();
  // Both calls come from the same drawing of the form, before any new state can reach it. The lock
  // has to hold at once and not from the next drawing on.
  await act(async () => {
    result.current.submit();
    result.current.submit();
  });
  await settled();
  expect(send).toHaveBeenCalledTimes(1);
  expect(mockBack).toHaveBeenCalledTimes(1);
});

test("a draft with issues stays on the phone, and says so from the first press on", async () => {
  const { press, type, underAmount, lines } = await open();
  await type("");
  // An empty field is no reproach before the first press. After it, the words stand under the
  // field, and the foot stays silent as long as that field is drawn.
  expect(underAmount()).toBeUndefined();
  await press();
  expect(send).not.toHaveBeenCalled();
  expect(underAmount()).toBe("Écrivez un montant.");
  expect(lines()).toEqual([]);
  // A field that isn't drawn can't say it.
  expect(lines([])).toEqual(["Écrivez un montant."]);
});

// After the error come the lines of the foot and the words under `amount`. The general message is
// left out once a field on screen tells the reason, and what belongs to a field that isn't drawn
// goes to the foot. Without a message the line names the request, r1; a `TypeError` has no such
// id, and its line holds a dash.
test.each([
  ["of a field on screen", refusal(422, { errors: { amount: [{ message: "Trop." }] } }), [], "Trop."],
  [
    "of a field that the form doesn't show",
    refusal(422, { errors: { unit: [{ message: "Vendu." }] } }),
    ["Refusé.", "Vendu."],
    undefined,
  ],
  [
    "of both",
    refusal(422, { errors: { amount: [{ message: "Trop." }], unit: [{ message: "Vendu." }] } }),
    ["Vendu."],
    "Trop.",
  ],
  ["of anything else", refusal(403), ["Refusé."], undefined],
  ["without a word", refusal(500, { message: "" }), [expect.stringContaining("r1")], undefined],
  ["that no server gave", new TypeError("broken"), [expect.stringContaining("—")], undefined],
])("a refusal %s is told", async (_what, error, lines, underAmount) => {
  send.mockRejectedValue(error);
  const form = await open();
  await form.press();
  expect(form.lines()).toEqual(lines);
  expect(form.underAmount()).toBe(underAmount);
  expect(mockBack).not.toHaveBeenCalled();
});

test.each([
  ["success", (answer: PromiseWithResolvers<{ id: string }>) => answer.resolve({ id: "1" }), "Enregistré"],
  ["refusal", (answer: PromiseWithResolvers<{ id: string }>) => answer.reject(refusal(403)), "Refusé."],
  [
    "loss",
    (answer: PromiseWithResolvers<{ id: string }>) => answer.reject(lost),
    expect.stringContaining("peut-être fait"),
  ],
])("a form that was left meanwhile still tells its %s", async (_outcome, end, notice) => {
  const answer = Promise.withResolvers<{ id: string }>();
  send.mockReturnValue(answer.promise);
  const { press, unmount } = await open();
  await press();
  await unmount();
  await act(async () => end(answer));
  expect(jest.mocked(showNotice).mock.lastCall?.[0]).toEqual(notice);
  // The form is gone already, so going back now would close whatever the user has opened since.
  expect(mockBack).not.toHaveBeenCalled();
});

test("what is answered after the session ended is no news for the next user", async () => {
  const answer = Promise.withResolvers<{ id: string }>();
  send.mockReturnValue(answer.promise);
  const { press, unmount } = await open();
  await press();
  await unmount();
  // The resets run after the form has closed and before the answer comes. Without them this
  // success would be told by a notice, as in the test before.
  runResets();
  await act(async () => answer.resolve({ id: "1" }));
  expect(showNotice).not.toHaveBeenCalled();
});

test("a form that stays after a success does the same work anew", async () => {
  const { result, press } = await open({ stays: true });
  await press();
  await press();
  // The body is the same, but the first request succeeded. With its key the second press would
  // pass for a repetition of finished work. `saved` is false again, as it would keep the button
  // disabled.
  expect(keysSent()[1]).not.toBe(keysSent()[0]);
  expect(result.current.saved).toBe(false);
  expect(mockBack).not.toHaveBeenCalled();
});

// `TOO_MUCH` names just a field, so the server's message moves under it. `CLOSED` brings words as
// well, which take the message's place.
test.each([
  ["the server's words", "TOO_MUCH", "Refusé."],
  ["the app's", "CLOSED", "L’année est close."],
])(
  "a refusal that is about one field stands under it, in %s, and the foot does not repeat it",
  async (_whose, code, words) => {
    send.mockRejectedValue(refusal(409, { code }));
    const { press, underAmount, lines } = await open();
    await press();
    expect(underAmount()).toBe(words);
    expect(lines()).toEqual([]);
    expect(lines([])).toEqual([words]);
  },
);

test("a refusal of a field goes with the value that it was about", async () => {
  const amount = [{ message: "Trop." }];
  send.mockRejectedValue(refusal(422, { errors: { amount } }));
  const { press, type, underAmount, lines } = await open();
  await press();
  await type("4");
  // With the amount changed nothing is left of the refusal, not even its general message in the
  // foot.
  expect([underAmount(), lines(), lines([])]).toEqual([undefined, [], []]);
  await press();
  expect(underAmount()).toBe("Trop.");

  // The other value still stands as it was refused.
  send.mockRejectedValue(refusal(422, { errors: { amount, unit: [{ message: "Vendu." }] } }));
  await press();
  await type("3");
  // While the amount was refused the field spoke for it and the foot held "Vendu." alone. Now that
  // no field on screen tells why, the general message comes back before it.
  expect([underAmount(), lines()]).toEqual([undefined, ["Refusé.", "Vendu."]]);

  send.mockRejectedValue(refusal(409, { code: "CLOSED" }));
  await press();
  expect(underAmount()).toBe("L’année est close.");
  await type("2");
  expect([underAmount(), lines([])]).toEqual([undefined, []]);
});

test("a refusal that the app words better is told in its words", async () => {
  send.mockRejectedValue(refusal(409, { code: "TAKEN" }));
  const { press, underAmount, lines } = await open();
  await press();
  expect(underAmount()).toBeUndefined();
  // `TAKEN` has words but no field, so they stand in the foot in place of the server's message.
  expect(lines()).toEqual(["Déjà pris."]);
});
