/*
 * Runs the reason sheet against a faked router and API, with the real messages, forms and query
 * client. Each test sets the address, waits for the submit button that appears once the record is
 * read, types a reason and looks at what was posted. The cases cover the title and path of each
 * kind listed, the wait for the record, an unknown kind, a short reason and a refusal by the
 * server.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { useLocalSearchParams } from "expo-router";
import { ApiError, api } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { ReasonSheet } from "./ReasonSheet";

/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if their
 * names begin with "mock".
 */
const mockBack = jest.fn();
jest.mock("expo-router", () => ({
  Stack: { Screen: () => null },
  useIsFocused: () => true,
  useLocalSearchParams: jest.fn(),
  useRouter: () => ({ back: mockBack, canGoBack: () => true }),
}));
/**
 * The factory below reaches this through an arrow function, so it is looked up when a read happens
 * and not while the module is being set up.
 */
const mockGet = jest.fn();
jest.mock("@/core/api", () => ({
  ...jest.requireActual("@/core/api"),
  api: { post: jest.fn(), get: (...asked: unknown[]) => mockGet(...asked) },
}));
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/core/device/network", () => ({ watchNetwork: () => () => undefined }));
const post = jest.mocked(api.post);

// The titles and messages expected below are the French ones.
beforeAll(() => loadMessages("fr"));
// Clearing the mocks forgets their calls but keeps their implementations. The reads are therefore
// set again, as one test replaces them with a pending promise, and the post is reset so that no
// one-time refusal is left over. Emptying the client keeps a record read in one test from
// answering in the next.
beforeEach(() => {
  jest.clearAllMocks();
  client.clear();
  mockGet.mockImplementation(async (path: string) => READ[path]);
  post.mockReset().mockResolvedValue(undefined);
});

/**
 * Without retries a failed read shows at once, and unused entries don't outlive the sheet that
 * read them.
 */
const client = new QueryClient({
  defaultOptions: { mutations: { gcTime: 0 }, queries: { gcTime: 0, retry: false } },
});

/** An expense has the id of the withdrawal, which is on the second page. */
const row = { id: "r1", amount: "150.00", unit: { reference: "B12" } };
/**
 * Wraps rows as a list answer whose one page holds them all: two rows give a count of 2 and 1
 * page.
 */
const page = (...results: object[]) => ({ results, count: results.length, page: 1, total_pages: 1 });
/**
 * Answers are found by the path with its placeholders, so the id asked for makes no difference
 * here. Two lists hold a trap: both cash movements have the id "r1" and differ in type and date,
 * and the first refund is "r2" of unit A1. A sheet that took the wrong row would show the wrong
 * date or unit in its title.
 */
const READ: Record<string, unknown> = {
  "/me/": {},
  "/repairs/{repair_id}/": { id: "r1", title: "Porte du garage" },
  "/expenses/{expense_id}/": { ...row, payee: { name: "Karim" } },
  "/small-cash/movements/": page(
    { ...row, type: "EXPENSE", date: "2026-01-02" },
    { ...row, type: "WITHDRAWAL", date: "2026-03-04" },
  ),
  "/refunds/": page({ ...row, id: "r2", unit: { reference: "A1" } }, row),
  "/payee-refunds/{refund_id}/": { ...row, payee: { name: "Otis" } },
  "/cash-deposits/{deposit_id}/": { ...row, deposited_on: "2026-03-04" },
  "/contributions/": page(row),
};

/**
 * The address is set before rendering, because the sheet reads it on its first render.
 */
async function open(params: Record<string, string>) {
  jest.mocked(useLocalSearchParams).mockReturnValue(params);
  await render(
    <QueryClientProvider client={client}>
      <ReasonSheet />
    </QueryClientProvider>,
  );
}

/** Without the marks that keep amounts and references in their own direction. */
const plain = (text: string) => text.replace(/[\u2066-\u2069]/g, "").replace(/\s/g, " ");
/**
 * The label is matched by its beginning only, so anything after "Raison" doesn't matter.
 */
const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Raison/), text);
const submit = () => fireEvent.press(screen.getByTestId("submit"));

test.each([
  ["repair-cancel", "Annuler « Porte du garage »", "/repairs/{repair_id}/cancel/"],
  ["repair-reopen", "Rouvrir « Porte du garage »", "/repairs/{repair_id}/reopen/"],
  ["expense-cancel", "Annuler la dépense de 150,00 DH · Karim", "/expenses/{expense_id}/cancel/"],
  [
    "withdrawal-cancel",
    "Annuler le retrait de 150,00 DH · 4 mars 2026",
    "/small-cash/withdrawals/{withdrawal_id}/cancel/",
  ],
  ["refund-cancel", "Annuler l’argent rendu : 150,00 DH · B12", "/refunds/{refund_id}/cancel/"],
  [
    "payee-refund-cancel",
    "Annuler le remboursement : 150,00 DH · Otis",
    "/payee-refunds/{refund_id}/cancel/",
  ],
  ["deposit-cancel", "Annuler le dépôt : 150,00 DH · 4 mars 2026", "/cash-deposits/{deposit_id}/cancel/"],
  [
    "contribution-cancel",
    "Annuler la contribution : 150,00 DH · B12",
    "/contributions/{contribution_id}/cancel/",
  ],
])("%s names what the server knows, whatever the address says", async (kind, title, path) => {
  // The label is a decoy: "Autre chose" must not turn up in the title, which comes from the record
  // read.
  await open({ kind, id: "r1", collection: "c1", label: "Autre chose" });
  await screen.findByTestId("submit");
  expect(plain(screen.getByRole("header").props.children)).toBe(title);
  await type("  saisie en double ");
  await submit();
  await waitFor(() => expect(mockBack).toHaveBeenCalledTimes(1));
  const [called, options] = post.mock.calls[0] ?? [];
  expect(called).toBe(path);
  // The name of the parameter differs by kind, such as repair_id or deposit_id, so only the values
  // are compared.
  expect(Object.values(options?.path ?? {})).toEqual(["r1"]);
  // The spaces typed around the reason are gone from the request.
  expect(options?.body).toEqual({ reason: "saisie en double" });
});

test("nothing can be sent before the record is named; of a kind that isn't known, the usual sheet opens", async () => {
  // A promise runs its executor at once, so this already holds the real resolver when the sheet
  // opens.
  let answer = (_read: unknown) => {};
  mockGet.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await open({ kind: "repair-cancel", id: "r1" });
  expect(screen.queryByTestId("submit")).toBeNull();
  await act(async () => answer(READ["/repairs/{repair_id}/"]));
  expect(await screen.findByTestId("submit")).toBeOnTheScreen();

  // Every plain object inherits "toString", so a careless lookup would take it for a known kind.
  // The sheet must fall back to cancelling a repair.
  await open({ kind: "toString", id: "r1" });
  expect(await screen.findByText("Annuler « Porte du garage »")).toBeOnTheScreen();
});

test("a reason that is too short is asked for again, and a refused one stays as it was typed", async () => {
  await open({ kind: "expense-cancel", id: "r1" });
  await screen.findByTestId("submit");
  // Four characters as typed but two once trimmed, so it is below the minimum of 3. Nothing is
  // said about it until submit is pressed.
  await type(" no ");
  expect(screen.queryByText(/caractères au moins/)).toBeNull();
  await submit();
  expect(screen.getByText("Donnez la raison (3 caractères au moins).")).toBeOnTheScreen();
  expect(post).not.toHaveBeenCalled();

  // Only the next post is refused; the one after it gets the default answer and succeeds.
  post.mockRejectedValueOnce(new ApiError({ status: 409, code: "PAID", message: "Déjà remboursée." }));
  await type("non");
  await submit();
  expect(await screen.findByText("Déjà remboursée.")).toBeOnTheScreen();
  expect(screen.getByLabelText(/^Raison/)).toHaveProp("value", "non");
  await submit();
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  // What it was refused for may have been put right elsewhere: it is a new request.
  const [refused, taken] = post.mock.calls.map(([, options]) => options?.idempotencyKey);
  expect(taken).not.toBe(refused);
});
