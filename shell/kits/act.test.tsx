/*
 * Calls useWrite through a rendered hook and checks who is asked, what is written, what is read
 * again and what is told. Navigation, dialogs, haptics and notices are mocks, so a test decides
 * whether the screen is in front and presses the buttons of a question itself. A press goes
 * through `ask`, the reading of `restsOn`, the dialog, a second reading and `send`; many tests
 * stop it at one of these steps. The hook renders anew with its state, so tests go through
 * `write.current` each time.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { loadMessages } from "@/core/messages";
import { runResets } from "@/core/session/resets";
import { showNotice } from "@/ui";
import { useWrite } from "./act";

/**
 * Clearing the mocks doesn't undo mockReturnValue, so a test that sets false for longer than one
 * call has to set true again.
 */
const mockIsFocused = jest.fn(() => true);
/**
 * Holds the blur listener that was added last: calling it is how a test leaves the screen. Taking
 * the listener off does nothing here.
 */
let mockLeave = () => {};
const mockAddListener = (_type: "blur", listener: () => void) => {
  mockLeave = listener;
  return () => {};
};
jest.mock("expo-router", () => ({
  useNavigation: () => ({ isFocused: () => mockIsFocused(), addListener: mockAddListener }),
}));
jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));
jest.mock("@/core/device/haptics", () => ({ haptic: { success: jest.fn(), error: jest.fn() } }));
jest.mock("@/ui", () => ({ showNotice: jest.fn() }));

const refresh = jest.fn(async () => {});
const next = jest.fn();
const refusal = new ApiError({ status: 409, code: "IN_USE", message: "Encore utilisé." });
/**
 * The status of a form's refusal, but without field errors: like the 409, it is expected to bring
 * a new read.
 */
const unfit = new ApiError({ status: 422, code: "IN_USE", message: "Encore utilisé." });
const wrong = new ApiError({
  status: 422,
  code: "VALIDATION_ERROR",
  message: "À corriger.",
  errors: { file: [{ message: "Image trop lourde." }] },
});
const lost = new ApiError({ status: 0, code: "NETWORK_ERROR" });

/**
 * By default the words are their own keys, so a failure's dialog has the title "failedTitle".
 */
async function open(telling: Parameters<typeof useWrite>[1] = (key) => key) {
  // With an infinite gcTime the client sets no timer to drop a finished write, and none outlives
  // its test.
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  return (await renderHook(() => useWrite(refresh, telling), { wrapper })).result;
}

/** The answer is shown one turn of the event loop after it came. */
const run = (work: () => Promise<unknown>) =>
  act(async () => {
    await work();
    // The yes of a question starts `send` without waiting for it, so the work may be over before
    // the write is. This turn lets the rest happen inside act.
    await new Promise((resolve) => setTimeout(resolve));
  });

beforeAll(() => loadMessages("fr"));
beforeEach(() => jest.clearAllMocks());

test("a write is told once its reads are done, and a second press meanwhile does nothing", async () => {
  const write = await open();
  const call = jest.fn().mockResolvedValue({ name: "A1" });
  const done = ({ name }: { name: string }) => `${name} supprimé`;
  // Neither write names a record, so both need the same lock. The first takes it before its first
  // await; the second finds it taken and returns false without a call.
  await act(() =>
    Promise.all([write.current.send({ call, done, next }), write.current.send({ call, done })]),
  );
  expect(call).toHaveBeenCalledTimes(1);
  expect(next).toHaveBeenCalledTimes(1);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showNotice).mock.calls).toEqual([["A1 supprimé"]]);
});

test("nobody is asked for a yes that would do nothing", async () => {
  const write = await open();
  const first = Promise.withResolvers<void>();
  const question = { title: "Supprimer ?", submit: "Supprimer", call: () => first.promise };
  const questions = () => jest.mocked(showDialog).mock.calls.length;
  let sent: Promise<unknown> = Promise.resolve();
  await run(async () => {
    // Not awaited, since it can't end before `first` does: the lock is held while the question is
    // tried.
    sent = write.current.send({ call: () => first.promise });
    write.current.ask(question);
  });
  expect(questions()).toBe(0);
  // Another record has another lock. Without `restsOn` there is nothing to await either, so the
  // dialog is there as soon as `ask` returns.
  write.current.ask({ ...question, of: "another" });
  expect(questions()).toBe(1);
  await run(async () => {
    first.resolve();
    await sent;
  });
  write.current.ask(question);
  expect(questions()).toBe(2);
});

test("a question about something that has changed is asked once that was seen", async () => {
  const write = await open();
  // The readings come in this order: changed, no answer, then unchanged from the third on. The
  // first two end in a notice without a dialog.
  const restsOn = jest
    .fn(async () => true)
    .mockResolvedValueOnce(false)
    .mockRejectedValueOnce(lost);
  const call = jest.fn(async () => undefined);
  const question = { title: "Publier ?", submit: "Publier", call, restsOn };
  const told = () => jest.mocked(showNotice).mock.lastCall?.[0];
  await run(() => write.current.ask(question));
  expect(told()).toContain("les voici à jour");
  await run(() => write.current.ask(question));
  expect(told()).toContain("Rien n’est enregistré");
  expect(showDialog).not.toHaveBeenCalled();
  await run(() => write.current.ask(question));
  expect(showDialog).toHaveBeenCalledTimes(1);

  // The last button of the latest dialog is the yes. Pressing it reads `restsOn` once more before
  // anything is written.
  const yes = () => run(async () => jest.mocked(showDialog).mock.lastCall?.[0].buttons?.at(-1)?.run?.());
  restsOn.mockResolvedValueOnce(false);
  await yes();
  expect(call).not.toHaveBeenCalled();
  // The same dialog is pressed again: the one false is used up, this reading says unchanged, and
  // the write goes out.
  await yes();
  expect(call).toHaveBeenCalledTimes(1);
});

test("a yes holds for whoever goes on while its record is read again, and they hear of it if that has changed", async () => {
  const write = await open();
  const call = jest.fn(async () => undefined);
  const restsOn = jest.fn(async () => true);
  await run(() => write.current.ask({ title: "Supprimer ?", submit: "Supprimer", call, restsOn }));
  const yes = () => run(async () => jest.mocked(showDialog).mock.lastCall?.[0].buttons?.at(-1)?.run?.());
  // After a yes, `stands` is given the question's title and no longer minds that the user has
  // left, so the write is made.
  mockIsFocused.mockReturnValue(false);
  await yes();
  expect(call).toHaveBeenCalledTimes(1);
  // The second yes meets a changed record: the count of calls stays at 1, and the notice starts
  // with the title, as its reader is on another screen.
  restsOn.mockResolvedValueOnce(false);
  await yes();
  mockIsFocused.mockReturnValue(true);
  expect(call).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showNotice).mock.lastCall?.[0]).toMatch(/^Supprimer \?\n.*n’est pas enregistré/);
});

test.each([
  ["is elsewhere", false, () => Promise.reject(lost)],
  ["is back", true, () => Promise.reject(lost)],
  ["is back, and nothing has changed", true, async () => true],
])("whoever left before the question came and %s has asked for nothing", async (_where, isBack, read) => {
  const write = await open();
  // `stands` listens for blur before it reads, so leaving in the middle of the reading is noticed.
  // The record stays marked as left even if the screen is in front again, as in the last two rows.
  const restsOn = jest.fn(() => {
    mockLeave();
    return read();
  });
  mockIsFocused.mockReturnValue(isBack);
  // `restsOn` is the call as well, so one call in all proves one reading and no write.
  await run(() => write.current.ask({ title: "Supprimer ?", submit: "Supprimer", call: restsOn, restsOn }));
  mockIsFocused.mockReturnValue(true);
  expect(restsOn).toHaveBeenCalledTimes(1);
  expect(showNotice).not.toHaveBeenCalled();
  expect(showDialog).not.toHaveBeenCalled();
});

test.each([
  [true, []],
  [false, [["Importer ?\nEncore utilisé."]]],
])("a refusal stays in place; in front: %s, notices: %j", async (isFocused, notices) => {
  const write = await open("inPlace");
  await run(() =>
    write.current.ask({ title: "Importer ?", submit: "Importer", call: () => Promise.reject(refusal) }),
  );
  // `tell` looks at the focus when the failure arrives, so it is set only after the question is
  // open. The refusal is kept for the screen in both rows; the notice is added for whoever is
  // elsewhere.
  mockIsFocused.mockReturnValue(isFocused);
  await run(async () => jest.mocked(showDialog).mock.lastCall?.[0].buttons?.at(-1)?.run?.());
  mockIsFocused.mockReturnValue(true);
  expect(write.current.refusal).toBe("Encore utilisé.");
  expect(jest.mocked(showNotice).mock.calls).toEqual(notices);
});

test("each record has a lock of its own, and the screen is busy until all are done", async () => {
  const write = await open();
  const first = Promise.withResolvers<void>();
  const call = jest.fn(() => first.promise);
  const other = jest.fn().mockResolvedValue(undefined);
  let sent: Promise<unknown> = Promise.resolve();
  await run(async () => {
    // This write holds the lock of "phone" until `first` resolves. The next one on "phone" is
    // dropped, while "stranger" runs to its end.
    sent = write.current.send({ of: "phone", call });
    await write.current.send({ of: "phone", call });
    await write.current.send({ of: "stranger", call: other, done: "Déconnecté" });
  });
  expect([call, other].map((each) => each.mock.calls.length)).toEqual([1, 1]);
  expect(showNotice).toHaveBeenCalledWith("Déconnecté");
  // `busy` is a count inside the hook: it went to 2, fell to 1 with "stranger", and reaches 0 only
  // with "phone".
  expect(write.current.busy).toBe(true);
  await run(async () => {
    first.resolve();
    await sent;
  });
  expect(write.current.busy).toBe(false);
});

// The last column is how often `refresh` has to run. A refusal for a field says nothing new about
// the records, hence 0; its field messages follow the main one, a line each.
test.each([
  // Somebody else was faster: the screen must not offer it again.
  ["refused by the record's state", refusal, "failedTitle", "Encore utilisé.", 1],
  ["refused, but for no field", unfit, "failedTitle", "Encore utilisé.", 1],
  ["refused for a field", wrong, "failedTitle", "À corriger.\nImage trop lourde.", 0],
  // The server may have done the work: what is read again tells.
  ["lost", lost, "Pas de réponse", expect.stringContaining("peut-être fait"), 1],
])("a write that is %s says so, and leads nowhere", async (_what, error, title, message, reads) => {
  const write = await open();
  await run(() => write.current.send({ call: () => Promise.reject(error), done: "Supprimé", next }));
  expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ title, message }));
  expect(refresh).toHaveBeenCalledTimes(reads);
  expect(next).not.toHaveBeenCalled();
  expect(showNotice).not.toHaveBeenCalled();
});

test("reads that fail after a write don't make it a failure", async () => {
  // As the failure of the write itself, this error would open a dialog. From the reads after it,
  // it is swallowed, and the notice still comes.
  refresh.mockRejectedValueOnce(lost);
  const write = await open();
  await run(() => write.current.send({ call: async () => undefined, done: "Supprimé" }));
  expect(showDialog).not.toHaveBeenCalled();
  expect(showNotice).toHaveBeenCalledWith("Supprimé");
});

test("whoever went on before the answer came stays there", async () => {
  const write = await open();
  // A write that succeeds asks for the focus once, just before `next`, so a single false is
  // enough. The notice doesn't depend on it.
  mockIsFocused.mockReturnValueOnce(false);
  await run(() => write.current.send({ call: async () => undefined, done: "Supprimé", next }));
  expect(next).not.toHaveBeenCalled();
  expect(showNotice).toHaveBeenCalledWith("Supprimé");
});

test.each([
  ["done", (answer: PromiseWithResolvers<void>) => answer.resolve()],
  ["refused", (answer: PromiseWithResolvers<void>) => answer.reject(refusal)],
])("a write that is %s after the session ended says nothing to the next user", async (_outcome, end) => {
  const write = await open();
  const answer = Promise.withResolvers<void>();
  await run(async () => {
    const sent = write.current.send({ call: () => answer.promise, done: "Supprimé", next });
    // `send` has marked its session before its first await, so this reset falls between the mark
    // and the answer. Both outcomes then return before any haptic, notice, dialog or `next`.
    runResets();
    end(answer);
    await sent;
  });
  expect(showNotice).not.toHaveBeenCalled();
  expect(showDialog).not.toHaveBeenCalled();
  expect(next).not.toHaveBeenCalled();
});
