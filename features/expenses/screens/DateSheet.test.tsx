/*
 * Checks the date sheet through its real form, with the router, the API and the user replaced by
 * mocks. `submit` renders the sheet for a kind of date and presses the button without touching the
 * field, so each test sees what the prefilled day leads to. The cases cover the body that is sent
 * for each kind, and where a refusal by the server is shown.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { useLocalSearchParams } from "expo-router";
import { ApiError, api } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { DateSheet } from "./DateSheet";

/**
 * Jest lifts `jest.mock` above the other code and lets a factory refer to outer variables only if
 * their names start with "mock". Keep that prefix when renaming.
 */
const mockBack = jest.fn();
jest.mock("expo-router", () => ({
  Stack: { Screen: () => null },
  useIsFocused: () => true,
  useLocalSearchParams: jest.fn(),
  useRouter: () => ({ back: mockBack, canGoBack: () => true }),
}));
const mockGet = jest.fn();
// The rest of the module stays real, because the refusal test needs the true `ApiError` class.
// `get` is wrapped in a function so that `mockGet` is looked up at the call, not while the factory
// runs.
jest.mock("@/core/api", () => ({
  ...jest.requireActual("@/core/api"),
  api: { post: jest.fn(), get: (...asked: unknown[]) => mockGet(...asked) },
}));
// Fixing today makes the expected bodies constant: "2026-03-05" is the day that the untouched
// field holds.
jest.mock("@/shell/me", () => ({ useToday: () => "2026-03-05", useMe: () => ({ data: {} }) }));
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/core/device/network", () => ({ watchNetwork: jest.fn() }));
const post = jest.mocked(api.post);

beforeAll(() => loadMessages("fr"));
beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps implementations, so without this reset a rejection set
  // by one test would carry over to the next.
  post.mockReset().mockResolvedValue(undefined);
});

/**
 * With no time to keep unused entries, no clean-up timer is left that could hold Jest open after
 * the tests.
 */
const client = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 }, queries: { gcTime: 0 } } });

/**
 * The reference has to be filled in: the sheet falls back on amount and unit for its title, and
 * this record has neither.
 */
const cheque = { id: "r1", reference: "778", received_on: "2026-03-01", receipt: null };

async function submit(kind: string, record: object) {
  jest.mocked(useLocalSearchParams).mockReturnValue({ kind, id: "r1", collection: "c1" });
  // A contribution is looked for in a list, so its path answers with a page of one. Any other path
  // gets the bare record.
  mockGet.mockImplementation(async (path: string) =>
    path === "/contributions/" ? { results: [record], count: 1, page: 1, total_pages: 1 } : record,
  );
  // Every case uses the id "r1". A cached cheque with a receipt would otherwise be served to the
  // case without one.
  client.clear();
  await render(
    <QueryClientProvider client={client}>
      <DateSheet />
    </QueryClientProvider>,
  );
  await fireEvent.press(await screen.findByTestId("submit"));
}

const WORKER = "/workers/{worker_id}/end/";
const CHEQUE = "/contributions/{contribution_id}/mark-cashed/";

test.each([
  ["worker-end", { id: "r1", name: "Karim", started_on: null }, WORKER, { ended_on: "2026-03-05" }],
  [
    "contribution-cashed",
    { ...cheque, receipt: { id: "1", number: "2026-1" } },
    CHEQUE,
    { cashed_on: "2026-03-05" },
  ],
  // The receipt that is made now is in the language of the app.
  ["contribution-cashed", cheque, CHEQUE, { cashed_on: "2026-03-05", receipt_language: "fr" }],
])("%s of %j sends today's day", async (kind, record, path, body) => {
  await submit(kind, record);
  await waitFor(() => expect(mockBack).toHaveBeenCalledTimes(1));
  expect(post).toHaveBeenCalledWith(path, expect.objectContaining({ path: expect.anything(), body }));
});

test("a refused day is told once, under the date", async () => {
  // The error names the field of the API, `ended_on`, while the form calls it `date`. The message
  // appears under the field only if the form translates between the two.
  const errors = { ended_on: [{ message: "Avant son premier jour." }] };
  post.mockRejectedValue(
    new ApiError({ status: 422, code: "VALIDATION_ERROR", message: "À corriger.", errors }),
  );
  await submit("worker-end", { id: "r1", name: "Karim", started_on: null });
  expect(await screen.findByText("Avant son premier jour.")).toBeOnTheScreen();
  expect(screen.queryByText("À corriger.")).toBeNull();
  expect(mockBack).not.toHaveBeenCalled();
});
